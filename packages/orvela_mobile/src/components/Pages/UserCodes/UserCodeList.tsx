import { PageFrame } from "orvela_mobile/components/PageFrame";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { useListChanges } from "orvela_mobile/flux_like/hooks";
import type { UserCode } from "orvela_mobile/models/user_code";
import type { UserCodeCollection } from "orvela_mobile/models/user_code_collection";
import type { UserCodeSchema } from "orvela_mobile/models/user_code_schema";
import { IconDisclosureArrowRight } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { UserCodeList as texts } from "ov-components/Locales/sections/orvela_mobile/pages/UserCodeList";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";

interface UserCodeListProps {
  /** The codes of the lock. Undefined for older locks, which only have a temporary code. */
  collection: UserCodeCollection | undefined;
  onCodeSelected: (schema: UserCodeSchema) => void;
}

/** The list of people who have a code for the lock. */
export function UserCodeList({ collection, onCodeSelected }: UserCodeListProps) {
  const { title, addUserCode } = useTexts(texts);
  useListChanges(collection);

  const openForm = (source: UserCode | UserCodeCollection) =>
    openOnceRead(
      () => source.createEditSchema(),
      (schema) => onCodeSelected(schema as UserCodeSchema),
    );

  return (
    <PageFrame
      name="UserCodeList"
      title={title}
      buttons={
        collection?.isEditable()
          ? { customActionTitle: addUserCode, onCustomAction: () => openForm(collection) }
          : null
      }
    >
      <div style={Theme.Styles.column}>
        <ItemList
          id="user-codes"
          showDividers
          items={[...(collection ?? [])].map((code) => ({
            id: code.get("id") ?? code.cid,
            label: code.get("name"),
            children: <IconDisclosureArrowRight />,
            onTap: () => openForm(code),
            style: { margin: "0 1em" },
          }))}
        />
      </div>
    </PageFrame>
  );
}
