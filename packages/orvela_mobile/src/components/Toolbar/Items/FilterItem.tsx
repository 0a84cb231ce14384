import type { Schema } from "orvela_mobile/models/schema";
import { IconFilter } from "ov-components/Icons";
import { FilterItem as texts } from "ov-components/Locales/sections/orvela_mobile/Toolbar/FilterItem";
import { useTexts } from "ov-components/Locales/useTexts";
import { ToolbarItem } from "ov-components/Toolbar";
import { useState } from "react";
import { FilterDialog } from "./FilterDialog";

interface FilterItemProps {
  filterSchema: Schema;
  /** Loads the list with the entered filter values. */
  onApplyFilter: () => void;
  /** Resets the filter values. The list only changes when the user applies the filter. */
  onClearFilter: () => void;
}

/** A toolbar item that opens the filter of a list. */
export function FilterItem({ filterSchema, onApplyFilter, onClearFilter }: FilterItemProps) {
  const { filterLabel } = useTexts(texts);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <ToolbarItem icon={<IconFilter />} label={filterLabel} onTap={() => setIsOpen(true)} />
      <FilterDialog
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
