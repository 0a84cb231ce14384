import { AppBarButtonWrapper } from "ov-components/AppBar";
import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { useTexts } from "ov-components/ContextWrappers/UserLanguageContext";
import { Theme } from "ov-components/Theme";

interface AppBarButtonsProps {
  onCustomAction?: () => void;
  /** The text of the button for `onCustomAction`. */
  customActionTitle?: string;
  onDelete?: () => void;
  onEdit?: () => void;
  onSave?: () => void;
  onSaveAs?: () => void;
  onLoad?: () => void;
}

/** The text buttons at the right of the top bar, one for each handler. Only for pages of the signed-in app. */
export function AppBarButtons(props: AppBarButtonsProps) {
  const texts = useTexts().orvela_mobile.AppBarButtons;
  const { PRIMARY, PRIMARY_TEXT, RED } = useColors();
  const buttons = [
    { id: "custom", text: props.customActionTitle, onTap: props.onCustomAction },
    { id: "delete", text: texts.deleteButton, onTap: props.onDelete, color: RED },
    { id: "edit", text: texts.editButton, onTap: props.onEdit },
    { id: "save", text: texts.saveButton, onTap: props.onSave },
    { id: "saveAs", text: texts.saveAsButton, onTap: props.onSaveAs },
    { id: "load", text: texts.loadButton, onTap: props.onLoad },
  ];
  return (
    <AppBarButtonWrapper>
      {buttons.map(
        ({ id, text, onTap, color = PRIMARY }) =>
          onTap && (
            <Button
              key={id}
              onTap={() => onTap()}
              style={{ margin: `0 ${Theme.Padding.APP_BAR_BUTTON}px`, backgroundColor: PRIMARY_TEXT, color }}
            >
              {text}
            </Button>
          ),
      )}
    </AppBarButtonWrapper>
  );
}
