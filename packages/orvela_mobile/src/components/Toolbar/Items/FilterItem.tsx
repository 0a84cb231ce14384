import type { Schema } from "orvela_mobile/models/schema";
import { useTexts } from "ov-components/ContextWrappers/UserLanguageContext";
import { IconFilter } from "ov-components/Icons";
import { ToolbarItem } from "ov-components/Toolbar";
import { useState } from "react";
import { FilterDialog } from "./FilterDialog";

interface FilterItemProps {
  filterSchema: Schema;
  /** Reads the list anew with the values of the schema. */
  onApplyFilter: () => void;
  /** Puts the values back to their defaults; the list stays until they are applied. */
  onClearFilter: () => void;
}

/** A toolbar item that opens the filter of a list. */
export function FilterItem({ filterSchema, onApplyFilter, onClearFilter }: FilterItemProps) {
  const texts = useTexts().orvela_mobile.Toolbar.FilterItem;
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <ToolbarItem icon={<IconFilter />} label={texts.filterLabel} onTap={() => setIsOpen(true)} />
      <FilterDialog
        texts={texts}
        open={isOpen}
        filterSchema={filterSchema}
        onApplyFilter={() => {
          onApplyFilter();
          setIsOpen(false);
        }}
        onClearFilter={onClearFilter}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}
