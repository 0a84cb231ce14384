import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { showOptionsOnceRead } from "orvela_mobile/components/Dialogs/OptionsOverlay";
import { EditPageFrame } from "orvela_mobile/components/PageFrame/EditPageFrame";
import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import type { ServerIcon } from "orvela_mobile/models/device";
import type { Schema } from "orvela_mobile/models/schema";
import type { ScratchPad } from "orvela_mobile/models/scratch_pad";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { useColors } from "ov-components/ColorsProvider";
import { IconMinusSign, IconPlusSign } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { AutomationEditPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/AutomationEditPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";
import { Theme } from "ov-components/Theme";

interface AutomationEditPageProps {
  model: ScratchPad;
  /** Called after the server has accepted the changes. The spinner stays until the returned promise has settled. */
  onCommit: () => Promise<unknown>;
}

/** The page on which an automation is created or changed. */
export function AutomationEditPage({ model, onCommit }: AutomationEditPageProps) {
  return (
    <EditPageFrame name="AutomationEditPage" schema={model} onCommitted={onCommit}>
      {(form) => (
        <>
          <SchemaForm ref={form} schema={model} isDirty={() => model.update()} />
          <div style={{ padding: `0 ${Theme.Padding.CONTENT}px` }}>
            <PartList draft={model} />
            <OptionList draft={model} />
          </div>
        </>
      )}
    </EditPageFrame>
  );
}

/** Lists the parts of the automation, such as "Turn on Desk Lamp". A tap on a part removes it after a confirmation. */
function PartList({ draft }: { draft: ScratchPad }) {
  const { deletePart } = useTexts(texts);
  const { RED } = useColors();

  async function remove(id: string) {
    const isStillHere = rememberPlace();
    await draft.removeChild(id);
    if (isStillHere()) Dispatch("RUN_PROMISE_WITH_SPINNER", () => draft.reread());
  }
  const askToRemove = (id: string) =>
    showConfirmationDialog({
      message: deletePart,
      // Ignores a failure, since a message has already been shown.
      onConfirm: () => void remove(id).catch(() => {}),
    });

  const items = [...draft.getChildren()].flatMap((part) => {
    const id = part.id ?? part.cid;
    const [icon] = parseIconsFromServer(part.get("icon") as ServerIcon | undefined);
    const description = part.get("description") as string | undefined;
    const row = {
      id,
      label: <RichLabel icon={icon?.element} label={part.get("label") as string} />,
      children: <IconMinusSign style={{ color: RED }} />,
      onTap: () => askToRemove(id),
    };
    return description ? [{ id: `${id}_description`, label: <RichLabel label={description} /> }, row] : [row];
  });
  return <ItemList id="guided-fields" showDividers items={items} />;
}

/** Lists the kinds of parts that can be added to the automation, such as "Turn on". */
function OptionList({ draft }: { draft: ScratchPad }) {
  const { chooseOption, addMoreOptions } = useTexts(texts);
  const { PRIMARY } = useColors();

  const add = (option: Schema) =>
    Dispatch("RUN_PROMISE_WITH_SPINNER", () =>
      showOptionsOnceRead(
        async () => (await option.getNextStep()).nextSchema,
        () => draft.reread(),
      ),
    );

  return (
    <ItemList
      id="chooseable-options"
      title={draft.hasChildren() ? addMoreOptions : chooseOption}
      showDividers
      items={[...draft.getChildSchemas()].map((option) => {
        const label = option.get("label") as string;
        return {
          id: option.id ?? label,
          label: <RichLabel label={label} />,
          children: <IconPlusSign style={{ color: PRIMARY }} />,
          onTap: () => add(option),
        };
      })}
    />
  );
}
