import { USER_KEY_LENGTH } from "orvela_mobile/api/kv508";
import { Key } from "orvela_mobile/components/PinEntry/Keyboard";
import { Digits } from "orvela_mobile/components/PinEntry/Prompt";
import { usePinValue } from "orvela_mobile/components/PinEntry/usePinValue";
import { WizardStepWrapper } from "orvela_mobile/components/Wizard/WizardStepWrapper";
import { IconDeletePinpad } from "ov-components/Icons";
import { PinEntry } from "ov-components/Locales/sections/orvela_mobile/PinEntry";
import { KV508Shared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface StepEnterUserKeyProps {
  /** Called when the user has entered the last character of the key. */
  onKeyEntered: (userKey: string) => void;
}

/** The step in which the user enters the key that the thermostat shows. */
export function StepEnterUserKey({ onKeyEntered }: StepEnterUserKeyProps) {
  const { enterKey } = useTexts(texts);
  const { deleteDigit } = useTexts(PinEntry);
  const { value, addDigit, removeDigit } = usePinValue({ length: USER_KEY_LENGTH, onDone: onKeyEntered });
  return (
    <WizardStepWrapper>
      <h2 style={styles.heading}>{enterKey}</h2>
      <Digits length={USER_KEY_LENGTH} value={value} />
      <div data-component-name="HexKeyboard" style={styles.keyboard}>
        {[..."0123456789ABCDEF"].map((character) => (
          <Key key={character} onTap={() => addDigit(character)}>
            {character}
          </Key>
        ))}
        <div style={styles.lastKey}>
          <Key label={deleteDigit} onTap={removeDigit}>
            <IconDeletePinpad />
          </Key>
        </div>
      </div>
    </WizardStepWrapper>
  );
}

const styles = prefixStyles({
  heading: { margin: "0.25em 0", fontSize: "1.25em", fontWeight: "inherit", textAlign: "center" },
  keyboard: {
    display: "grid",
    // Puts four keys of the keypad in a row, or up to six on a phone in landscape, where five rows wouldn't fit.
    gridTemplateColumns: "repeat(auto-fill, max(16.6%, min(25%, 20vh)))",
    justifyItems: "center",
    rowGap: "min(0.75rem, 2vh)",
    marginTop: "1em",
  },
  lastKey: { gridColumn: -2 },
});
