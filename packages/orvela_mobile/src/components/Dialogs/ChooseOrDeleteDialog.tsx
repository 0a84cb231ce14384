import { useColors } from "ov-components/ColorsProvider";
import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { IconMinusSign } from "ov-components/Icons";
import { ChooseOrDeleteDialog as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/ChooseOrDeleteDialog";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { Theme } from "ov-components/Theme";
import { ThemedRadio } from "ov-components/ThemedComponents";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useId, useState } from "react";
import { showConfirmationDialog } from "./ConfirmationDialog";

interface ChooseOrDeleteDialogProps {
  items: readonly string[];
  title: string;
  emptyMessage?: string;
  confirmButtonText?: string;
  /** Called with the index of the chosen item. */
  onChoose: (index: number) => void;
  /** Without this callback, the items can't be deleted. */
  onDelete?: (index: number) => void;
  onCancel: () => void;
}

/**
 * A dialog in which an item of a list is chosen or deleted. To close the dialog, the parent has to unmount this
 * component.
 */
export function ChooseOrDeleteDialog(props: ChooseOrDeleteDialogProps) {
  const { items, title, onChoose, onDelete, onCancel } = props;
  const { deleteConfirmationTemplate, deleteButton, emptyMessage, cancelButton, confirmButton } =
    useTexts(texts);
  const { RED } = useColors();
  const id = useId();
  const [selectedIndex, setSelectedIndex] = useState(-1);

  function askToDelete(index: number) {
    setSelectedIndex(-1);
    showConfirmationDialog({
      message: template(deleteConfirmationTemplate, { name: items[index] }),
      confirmButtonText: deleteButton,
      onConfirm: () => onDelete?.(index),
    });
  }

  const rows = items.map((item, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a name may occur twice, and a row keeps no state
    <div key={index} data-is-selected={index === selectedIndex} style={styles.row}>
      {onDelete && (
        <NoStyleButton
          aria-label={`${deleteButton}: ${item}`}
          onTap={() => askToDelete(index)}
          style={{ ...styles.delete, color: RED }}
        >
          <IconMinusSign />
        </NoStyleButton>
      )}
      <label htmlFor={`${id}${index}`} style={styles.name}>
        {item}
      </label>
      <ThemedRadio
        id={`${id}${index}`}
        name={id}
        checked={index === selectedIndex}
        onClick={() => setSelectedIndex(index)}
      />
    </div>
  ));

  return (
    <Dialog open onTapBackground={onCancel} onRequestClose={onCancel}>
      <DialogMessage
        message={
          <>
            <div id={id} style={styles.title}>
              {title}
            </div>
            {items.length === 0 && (props.emptyMessage ?? emptyMessage)}
            <ScrollableDiv role="radiogroup" aria-labelledby={id} style={styles.list}>
              {rows}
            </ScrollableDiv>
          </>
        }
      >
        <DialogButton theme="ghost" onTap={onCancel}>
          {cancelButton}
        </DialogButton>
        <DialogButton disabled={!(selectedIndex in items)} onTap={() => onChoose(selectedIndex)}>
          {props.confirmButtonText ?? confirmButton}
        </DialogButton>
      </DialogMessage>
    </Dialog>
  );
}

const styles = prefixStyles({
  title: { marginBottom: "0.5em", fontWeight: Theme.Font.WEIGHT_BOLD },
  list: { width: "17em", maxWidth: "100%", maxHeight: "30vh" },
  row: { display: "flex", alignItems: "center", minHeight: 44 },
  delete: { flex: "0 0 auto", width: 44, height: 44, borderRadius: "50%" },
  name: { ...Theme.Styles.textEllipsis, flex: "1 1 0", padding: "0.5em 0" },
});
