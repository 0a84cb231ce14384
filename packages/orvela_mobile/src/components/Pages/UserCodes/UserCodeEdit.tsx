import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { EditPageFrame } from "orvela_mobile/components/PageFrame/EditPageFrame";
import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { getBackstagePollingPath } from "orvela_mobile/models/followLink";
import type { UserCodeCollection } from "orvela_mobile/models/user_code_collection";
import type { UserCodeSchema } from "orvela_mobile/models/user_code_schema";
import { UserCodeEdit as texts } from "ov-components/Locales/sections/orvela_mobile/pages/UserCodeEdit";
import { useTexts } from "ov-components/Locales/useTexts";

interface UserCodeEditProps {
  schema: UserCodeSchema;
  /** The codes of the lock. */
  codes: UserCodeCollection | undefined;
  /** Called after the server has accepted the change. The lock still has to apply it. */
  onSave: () => void;
  onDelete: () => void;
  /**
   * Called after a failed request. The list of codes may then be outdated: the change may have been made anyway, or
   * another user may have deleted the code.
   */
  onFailed: () => void;
}

/** The form for a new or existing code of a lock. */
export function UserCodeEdit({ schema, codes, onSave, onDelete, onFailed }: UserCodeEditProps) {
  const words = useTexts(texts);

  function finishSave() {
    schema.set("message", words.savingUserCode);
    onSave();
  }

  async function destroy() {
    const isStillHere = rememberPlace();
    const reply = await schema.destroy()?.catch((failure) => {
      onFailed();
      throw failure;
    });
    schema.set({ statusUrl: getBackstagePollingPath(reply), message: words.removingUserCode });
    if (isStillHere()) onDelete();
  }
  const askToDelete = () =>
    showConfirmationDialog({
      message: words.deleteConfirmation,
      confirmButtonText: words.yesDelete,
      onConfirm: () => Dispatch("RUN_PROMISE_WITH_SPINNER", destroy),
    });

  return (
    <EditPageFrame
      name="UserCodeEdit"
      schema={schema}
      list={codes}
      reloadList={async () => codes?.fetch()}
      onCommitted={finishSave}
      onFailed={onFailed}
      onDelete={schema.canDestroy() ? askToDelete : undefined}
    >
      {(form) => <SchemaForm ref={form} schema={schema} />}
    </EditPageFrame>
  );
}
