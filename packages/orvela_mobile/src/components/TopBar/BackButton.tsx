import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { history } from "orvela_mobile/history";
import { AppBarIconWrapper } from "ov-components/AppBar";
import { BackButtonResponder } from "ov-components/BackButtonResponder";
import { IconThinChevronLeft } from "ov-components/Icons";
import { TopBar as texts } from "ov-components/Locales/sections/orvela_mobile/TopBar";
import { useTexts } from "ov-components/Locales/useTexts";
import { useRef } from "react";

interface DumbBackButtonProps {
  onTap?: () => void;
  innerRef?: (element: HTMLElement | null) => void;
}

/** A back button that ignores the phone's own Back button, for pages that handle that themselves. */
export function DumbBackButton({ onTap, innerRef }: DumbBackButtonProps) {
  const { back } = useTexts(texts);
  return (
    <AppBarIconWrapper
      aria-label={back}
      onTap={onTap}
      innerRef={innerRef}
      holdActiveUntil={getTransitionPromise}
    >
      <IconThinChevronLeft />
    </AppBarIconWrapper>
  );
}

/**
 * A back button that also handles the phone's Back button. While something covers it, such as a spinner, a press is
 * ignored.
 */
export function BackButton({ onTap = () => history.goBack() }: { onTap?: () => void }) {
  const button = useRef<HTMLElement>(null);
  const answerBackPress = () => {
    if (button.current && isTopmost(button.current)) onTap();
    return { handled: true };
  };
  return (
    <>
      <BackButtonResponder onPressed={answerBackPress} />
      <DumbBackButton
        onTap={onTap}
        innerRef={(element) => {
          button.current = element;
        }}
      />
    </>
  );
}

function isTopmost(element: HTMLElement) {
  const { left, top, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(left + width / 2, top + height / 2));
}
