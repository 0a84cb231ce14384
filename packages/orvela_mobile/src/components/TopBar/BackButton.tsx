import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { AppBarIconWrapper } from "ov-components/AppBar";
import { BackButtonResponder } from "ov-components/BackButtonResponder";
import { IconThinChevronLeft } from "ov-components/Icons";
import { TopBar as texts } from "ov-components/Locales/sections/orvela_mobile/TopBar";
import { useTexts } from "ov-components/Locales/useTexts";
import { type Ref, useRef } from "react";

interface DumbBackButtonProps {
  onTap?: () => void;
  innerRef?: Ref<HTMLButtonElement>;
}

/** A back button in the app bar, for pages that handle the phone's own Back button themselves. */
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
 * A back button in the app bar that also handles the phone's own Back button. Presses of the phone's button are ignored
 * while something covers the app bar, such as a dialog. While a page is only loading its data, they still work.
 */
export function BackButton({ onTap = () => history.goBack() }: { onTap?: () => void }) {
  const button = useRef<HTMLButtonElement>(null);
  const answerBackPress = () => {
    const canLeave = Store.spinnerShown && Store.canLeaveSpinner;
    if (button.current && (canLeave || isTopmost(button.current))) onTap();
    return { handled: true };
  };
  return (
    <>
      <BackButtonResponder onPressed={answerBackPress} />
      <DumbBackButton onTap={onTap} innerRef={button} />
    </>
  );
}

function isTopmost(element: HTMLElement) {
  const { left, top, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(left + width / 2, top + height / 2));
}
