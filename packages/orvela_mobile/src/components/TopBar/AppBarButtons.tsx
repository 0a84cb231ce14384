import { AppBarButtonWrapper } from "ov-components/AppBar";
import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { AppBarButtons as texts } from "ov-components/Locales/sections/orvela_mobile/AppBarButtons";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";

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

/** The text buttons at the right of the top bar, one for each handler. Only for pages of the signed-in app. */
export function AppBarButtons(props: AppBarButtonsProps) {
  const { deleteButton, editButton, saveButton, saveAsButton, loadButton } = useTexts(texts);
  const { PRIMARY, PRIMARY_TEXT, RED } = useColors();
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
