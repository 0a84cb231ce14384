import { operate } from "orvela_mobile/components/Controls/operate";
import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { showOptionsOnceRead } from "orvela_mobile/components/Dialogs/OptionsOverlay";
import type { ButtonPad } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { Schema } from "orvela_mobile/models/schema";
import { useColors } from "ov-components/ColorsProvider";
import { IconDisclosureArrowRight } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { HomeControllerExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/HomeControllerExtra";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useCallback, useEffect, useReducer } from "react";
import type { ExtraProps } from "./ExtraProps";

interface ButtonOption {
  value: string;
  /** The current action of the button. */
  label?: string;
  /** The engraved text of the button, which may have several lines. */
  display_text?: string;
}

/** The server's label for a button without an action. */
const UNASSIGNED = "<Please select an action>";

/** The section for the buttons of a wall controller and their actions. */
export function HomeControllerExtra(props: ExtraProps<DeviceWith<typeof ButtonPad>>) {
  const { controllerButtons } = useTexts(texts);
  const { TEXT_SECONDARY } = useColors();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const schema = props.model.getButtonSchema();
  const refresh = useCallback(async () => {
    // If the request fails, the user has already been told, and the list of the wall controller's buttons stays as it
    // was.
    if (schema?.hasUrl()) await schema.fetch().catch(() => {});
    redraw();
  }, [schema]);
  useEffect(() => {
    refresh();
  }, [refresh]);

  const options = schema && findButtons(schema);
  if (!options?.length) return null;

  async function assign(button: string) {
    schema?.set({ button });
    await showOptionsOnceRead(async () => (await schema?.getNextStep())?.nextSchema, refresh);
  }

  const messageStyle = { ...styles.message, color: TEXT_SECONDARY };
  const items = options.map(({ value, label, display_text }) => ({
    id: value,
    label: display_text?.replace(/[\r\n]+/g, "") || value,
    labelWrapperStyle: styles.label,
    childWrapperStyle: messageStyle,
    style: { alignItems: "baseline" },
    children: (
      <>
        <span style={{ fontSize: label === UNASSIGNED ? "0.75em" : "0.9em" }}>{label}</span>{" "}
        <IconDisclosureArrowRight />
      </>
    ),
    onTap: () => operate(props, "", () => assign(value)),
  }));
  return (
    <DetailsSection label={controllerButtons}>
      <ItemList id="controller-buttons" items={items} showDividers />
    </DetailsSection>
  );
}

function findButtons(schema: Schema): ButtonOption[] | undefined {
  return schema.getSchemaFields().find(({ type }) => type === "select")?.options as
    | ButtonOption[]
    | undefined;
}

const styles = prefixStyles({
  label: { fontSize: "0.85em" },
  message: { flex: "0 1 auto", minWidth: "50%", fontSize: "0.85em", textAlign: "right" },
});
