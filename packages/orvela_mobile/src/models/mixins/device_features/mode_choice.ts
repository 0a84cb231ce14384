/** A feature that offers a choice of modes. */
export interface ModeRecord {
  label?: string;
  options?: ModeOption[];
  value?: string;
  display_value?: string;
}

interface ModeOption {
  label: string;
  value: string;
  /** A heading above the options that follow, not a choice. */
  header?: boolean;
}

export function readModeChoice(record: ModeRecord & { name: string }) {
  const { name, label, options, value } = record;
  return { name, label, options, value, displayValue: record.display_value };
}
