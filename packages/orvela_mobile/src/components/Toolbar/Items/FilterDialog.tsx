import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import type { SubmittableForm } from "orvela_mobile/components/SubmittableForm";
import type { Schema } from "orvela_mobile/models/schema";
import { Button } from "ov-components/Button";
import { Dialog } from "ov-components/Dialog";
import { FilterItem as texts } from "ov-components/Locales/sections/orvela_mobile/Toolbar/FilterItem";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { bottomBarRef } from "ov-components/utils/bottomBar";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useRef } from "react";

interface FilterDialogProps {
  open: boolean;
  filterSchema: Schema;
  onApplyFilter: () => void;
  onClearFilter: () => void;
  onClose: () => void;
}

/** The filter form of a list, at the bottom of the screen. */
export function FilterDialog({
  open,
  filterSchema,
  onApplyFilter,
  onClearFilter,
  onClose,
}: FilterDialogProps) {
  const { clearButton, applyButton } = useTexts(texts);
  const form = useRef<SubmittableForm>(null);
  const apply = () => {
    if (form.current?.prepareSubmit()) onApplyFilter();
  };
  return (
    <Dialog open={open} docked onTapBackground={onClose} onRequestClose={onClose}>
      <div style={styles.content}>
        <div style={styles.form}>
          <SchemaForm ref={form} schema={filterSchema} />
        </div>
        <div ref={bottomBarRef} style={styles.buttons}>
          <Button theme="flat" onTap={onClearFilter}>
            {clearButton}
          </Button>
          <Button theme="flat" onTap={apply}>
            {applyButton}
          </Button>
        </div>
      </div>
    </Dialog>
  );
}

const styles = prefixStyles({
  content: { maxWidth: "23em", margin: "0 auto" },
  form: {
    maxHeight: "75vh",
    overflowY: "auto",
    fontSize: 16,
    paddingLeft: Theme.Padding.SAFE_AREA_LEFT,
    paddingRight: Theme.Padding.SAFE_AREA_RIGHT,
  },
  buttons: {
    display: "flex",
    justifyContent: "space-around",
    padding: `0.5em 0 calc(0.5em + ${Theme.Padding.SAFE_AREA_BOTTOM})`,
  },
});
