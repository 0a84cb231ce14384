import { IconDropDownArrow } from "ov-components/Icons";
import { PinEntry as texts } from "ov-components/Locales/sections/orvela_mobile/PinEntry";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { SelectDialog } from "ov-components/Select/SelectDialog";
import { useState } from "react";

interface PinLengthChoiceProps {
  length: number;
  choices: readonly number[];
  onChosen: (length: number) => void;
}

/** A button that shows how many digits the new PIN has and lets the user change this number. */
export function PinLengthChoice({ length, choices, onChosen }: PinLengthChoiceProps) {
  const { digitCount } = useTexts(texts);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <NoStyleButton onTap={() => setIsOpen(true)} style={{ padding: "0.5em" }}>
        {template(digitCount, { count: length })} <IconDropDownArrow />
      </NoStyleButton>
      <SelectDialog
        open={isOpen}
        value={length}
        options={choices.map((choice) => ({
          value: choice,
          label: template(digitCount, { count: choice }),
        }))}
        onOptionTapped={({ value }) => {
          close();
          onChosen(Number(value));
        }}
        onBackgroundTapped={close}
        onRequestClose={close}
      />
    </>
  );
}
