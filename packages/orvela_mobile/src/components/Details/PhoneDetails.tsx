import { ActivateUser } from "orvela_mobile/components/Controls/ActivateUser";
import { blockingSpinner } from "orvela_mobile/components/Controls/blockingSpinner";
import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Phone } from "orvela_mobile/models/phone";
import type { Schema } from "orvela_mobile/models/schema";
import { ItemList } from "ov-components/ItemList";
import type { TextsIn } from "ov-components/Locales/getTexts";
import { PhoneDetails as texts } from "ov-components/Locales/sections/orvela_mobile/details/PhoneDetails";
import { useTexts } from "ov-components/Locales/useTexts";
import { Section } from "ov-components/Section";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { DetailsHeaderContainer } from "./DetailsHeaders/DetailsHeaderContainer";

interface PhoneDetailsProps {
  model: Phone;
  openPhoneEdit: (editSchema: Schema) => void;
  /** Called after the user was deleted. The spinner stays until the returned promise has settled. */
  onDelete: () => Promise<unknown>;
}

/** The details of a user, with a button to request an activation code. */
export function PhoneDetails({ model, openPhoneEdit, onDelete }: PhoneDetailsProps) {
  useChanges(model, "change", "sync");
  const words = useTexts(texts);
  const { name, is_activated, can_activate, activationKey } = model.attributes;
  const isCurrentPhone = String(model.get("phone_id")) === String(LocalSettings.getMobileId());

  const edit = () => openOnceRead(() => model.createEditSchema(), openPhoneEdit);

  async function destroy() {
    const isStillHere = rememberPlace();
    await model.destroy({ wait: true });
    if (isStillHere()) await onDelete();
  }
  const askToDelete = () =>
    showConfirmationDialog({
      message: words.deleteUserConfirmation,
      confirmButtonText: words.delete,
      cancelOnBackgroundClick: false,
      cancelOnRequestClose: false,
      onConfirm: () => Dispatch("RUN_PROMISE_WITH_SPINNER", destroy),
    });

  return (
    <PageFrame
      name="UserDetails"
      title={name}
      buttons={{
        onDelete: isCurrentPhone ? undefined : askToDelete,
        onEdit: edit,
      }}
    >
      <DetailsHeaderContainer model={model} />
      <div style={Theme.Styles.column}>
        {!isCurrentPhone && can_activate && (
          <ActivateUser
            model={model}
            label={is_activated === true ? words.newActivationCode : words.getActivationCode}
            {...blockingSpinner}
          />
        )}
        {is_activated !== true && activationKey && (
          <div style={styles.activation}>
            {words.activationCode}
            <div style={styles.code}>{groupDigits(activationKey)}</div>
          </div>
        )}
        <Section label={words.deviceDetailsLabel}>
          <ItemList
            id="access-codes"
            showDividers
            items={listFacts(model, words).map(([label, value]) => ({ id: label, label, children: value }))}
          />
        </Section>
      </div>
    </PageFrame>
  );
}

/** Formats an activation code as on the page where the code is entered: "1234 5678 9012". */
const groupDigits = (code: string) => [code.slice(0, 4), code.slice(4, 8), code.slice(8, 12)].join("\u00a0");

function listFacts(phone: Phone, words: TextsIn<typeof texts>) {
  const { name, platform, manufacturer, os_version, app_version, is_activated_by_activation_code } =
    phone.attributes;
  const facts: [string, string | undefined][] = [[words.nameLabel, name]];
  if (platform) {
    facts.push(
      [words.platformLabel, platform],
      [words.manufacturerLabel, manufacturer],
      [words.osVersionLabel, os_version],
    );
  }
  facts.push([words.vantorAppVersionLabel, app_version]);
  if (is_activated_by_activation_code != null) {
    const type = is_activated_by_activation_code ? words.activationCodeType : words.usernamePasswordType;
    facts.push([words.authTypeLabel, type]);
  }
  return facts;
}

const styles = prefixStyles({
  activation: { margin: "1em", textAlign: "center" },
  code: {
    width: "max-content",
    margin: "0.25em auto",
    padding: "0.5em 1em",
    borderRadius: "0.5em",
    backgroundColor: "#eeeeee",
    fontSize: "1.25em",
    userSelect: "text",
  },
});
