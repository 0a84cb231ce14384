import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { EmptyPageMessage } from "orvela_mobile/components/EmptyPageMessage";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useListChanges } from "orvela_mobile/flux_like/hooks";
import { Icons } from "orvela_mobile/icons";
import type { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { Divider } from "ov-components/ItemList";
import { LabelWithButton } from "ov-components/LabelWithButton";
import { addColon } from "ov-components/Locales/addColon";
import { AlertContactsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/AlertContactsPage";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { Fragment, useEffect, useEffectEvent, useState } from "react";

interface AlertContactsPageProps {
  contacts: BaseCollection;
  /** Loads the contacts. Resolves with false if that has failed. */
  reload: () => Promise<boolean>;
  /** Called with the contact's index, or with the length of the list for a new contact. */
  onEdit: (index: number) => void;
  onDelete: (contact: BaseModel) => void;
  /** Opens the settings for push notifications. Undefined if push notifications aren't available. */
  onEditPushNotifications?: () => void;
}

/** The page with the people who are notified of alerts. */
export function AlertContactsPage({
  contacts,
  reload,
  onEdit,
  onDelete,
  onEditPushNotifications,
}: AlertContactsPageProps) {
  const words = useTexts(texts);
  const [reading, setReading] = useState<"running" | "done" | "failed">("running");
  useListChanges(contacts);
  const read = useEffectEvent(async () => setReading((await reload()) ? "done" : "failed"));
  // Loads the contacts again, since another phone may have changed them.
  useEffect(() => void read(), []);
  useEffect(() => {
    if (reading !== "failed") return;
    Dispatch.on("LOCATION_POLL_TIMER", read);
    return () => void Dispatch.off("LOCATION_POLL_TIMER", read);
  }, [reading]);
  // Whether the list is only empty because it hasn't been loaded. The page then doesn't say that there are no
  // contacts.
  const isUnknown = contacts.length === 0 && reading !== "done";

  const buttons = {
    iconEdit: Icons.getEventDescriptionIcon("/editcontact/"),
    editButtonLabel: words.editButton,
    iconDelete: Icons.getEventDescriptionIcon("/deletecontact/"),
    deleteButtonLabel: words.deleteButton,
  };
  function askToDelete(contact: BaseModel) {
    const { name, email, phone } = contact.attributes;
    showConfirmationDialog({
      message: template(words.deleteConfirmationTemplate, { name: String(name || email || phone || "") }),
      confirmButtonText: words.deleteButton,
      onConfirm: () => onDelete(contact),
    });
  }
  function describe(contact: BaseModel): string {
    const { email, phone } = contact.attributes;
    if (email) return `${addColon(words.emailCaption)} ${email}`;
    return phone ? `${addColon(words.phoneCaption)} ${phone}` : "";
  }

  return (
    <PageFrame
      name="AlertContactsPage"
      title={words.title}
      buttons={{ customActionTitle: words.newContact, onCustomAction: () => onEdit(contacts.length) }}
      trackingKey="AlertContactsPage"
      progressShown={isUnknown && reading === "running"}
    >
      {isUnknown && reading === "failed" && <EmptyPageMessage>{words.notLoaded}</EmptyPageMessage>}
      {onEditPushNotifications && (
        <>
          <LabelWithButton
            {...buttons}
            label={words.pushNotifications}
            isPushNotifications
            handleEditClick={onEditPushNotifications}
          />
          <Divider />
        </>
      )}
      {contacts.map((contact, index) => (
        <Fragment key={contact.cid}>
          <LabelWithButton
            {...buttons}
            label={contact.get("name") as string}
            description={describe(contact)}
            handleEditClick={() => onEdit(index)}
            handleDeleteContact={() => askToDelete(contact)}
          />
          <Divider />
        </Fragment>
      ))}
    </PageFrame>
  );
}
