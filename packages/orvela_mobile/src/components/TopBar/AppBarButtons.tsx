import { AppBarButtonWrapper } from "ov-components/AppBar";
import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { AppBarButtons as texts } from "ov-components/Locales/sections/orvela_mobile/AppBarButtons";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

export interface AppBarButtonsProps {
  onCustomAction?: () => void;
  /** The text of the button for `onCustomAction`. */
  customActionTitle?: string;
  onDelete?: () => void;
  onEdit?: () => void;
  onSave?: () => void;
  onSaveAs?: () => void;
  onLoad?: () => void;
}

/** The text buttons at the right of the app bar, one for each given callback. */
export function AppBarButtons(props: AppBarButtonsProps) {
  const { deleteButton, editButton, saveButton, saveAsButton, loadButton } = useTexts(texts);
  const { PRIMARY, RED } = useColors();
  const buttons = [
    { id: "custom", text: props.customActionTitle, onTap: props.onCustomAction },
    { id: "delete", text: deleteButton, onTap: props.onDelete, color: RED },
    { id: "edit", text: editButton, onTap: props.onEdit },
    { id: "save", text: saveButton, onTap: props.onSave },
    { id: "saveAs", text: saveAsButton, onTap: props.onSaveAs },
    { id: "load", text: loadButton, onTap: props.onLoad },
  ];
  return (
    <AppBarButtonWrapper>
      {buttons.map(
        ({ id, text, onTap, color = PRIMARY }) =>
          onTap && (
            <AppBarButton key={id} onTap={() => onTap()} color={color}>
              {text}
            </AppBarButton>
          ),
      )}
    </AppBarButtonWrapper>
  );
}

interface AppBarButtonProps {
  onTap: () => void;
  color: string;
  children: ReactNode;
}

/** A text button that can be tapped over the whole height of the bar. */
function AppBarButton({ onTap, color, children }: AppBarButtonProps) {
  const { active, tapTargetRefHandler } = useTappable({ onTap, noDelay: true });
  const { PRIMARY_TEXT } = useColors();

  return (
    <NoStyleButton innerRef={tapTargetRefHandler} style={styles.button}>
      <Button forceActiveStyling={active} style={{ display: "block", backgroundColor: PRIMARY_TEXT, color }}>
        {children}
      </Button>
      <TouchArea beside={`-12px -${APP_BAR_BUTTON}px`} />
    </NoStyleButton>
  );
}

const { APP_BAR_BUTTON } = Theme.Padding;

const styles = prefixStyles({
  button: { position: "relative", margin: `0 ${APP_BAR_BUTTON}px`, verticalAlign: "middle" },
});
