import { ThermostatEditPageFrame } from "orvela_mobile/components/PageFrame/ThermostatEditPageFrame";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { Device } from "orvela_mobile/models/device";
import { AccessRestrictionPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/AccessRestrictionPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { CollapsableSection } from "ov-components/Vantor/CollapsableSection";
import { type CommercialThermostat, VantorRecordLoader } from "./VantorRecordLoader";

/** The page that restricts which settings can be changed at the thermostat itself. */
export function AccessRestrictionPage({ model }: { model: Device }) {
  return (
    <VantorRecordLoader model={model} record="access_level">
      {(thermostat) => <AccessLevelChoice thermostat={thermostat} />}
    </VantorRecordLoader>
  );
}

function AccessLevelChoice({ thermostat }: { thermostat: CommercialThermostat }) {
  const words = useTexts(texts);
  const [selected, setSelected] = usePageState(
    "level",
    () => thermostat.get("access_level")?.access_level_type || "NONE",
  );
  const levels = [
    { value: "NONE", name: words.arNoneLabel, description: words.arNoneText },
    { value: "LOW", name: words.arLowLabel, description: words.arLowText },
    { value: "MED", name: words.arMediumLabel, description: words.arMediumText },
    { value: "HIGH", name: words.arHighLabel, description: words.arHighText },
  ] as const;

  return (
    <ThermostatEditPageFrame
      name="AccessRestriction"
      title={words.title}
      thermostat={thermostat}
      question={words.applyToAdditional}
      savingMessage={words.saving}
      savedMessage={words.saveSuccessful}
      tellsOwnFailuresOnly
      save={(identifiers) =>
        identifiers
          ? thermostat.setGroupAccessLevel(identifiers, selected)
          : thermostat.setAccessLevel(selected)
      }
    >
      <div style={styles.column}>
        <p>{words.description}</p>
        {levels.map(({ value, ...level }) => (
          <div key={value} data-is-selected={value === selected}>
            <CollapsableSection
              open
              child={level}
              value={value}
              checked={value === selected}
              onClick={() => setSelected(value)}
            />
          </div>
        ))}
      </div>
    </ThermostatEditPageFrame>
  );
}

const styles = prefixStyles({
  column: { ...Theme.Styles.column, padding: `0 ${Theme.Padding.CONTENT}px` },
});
