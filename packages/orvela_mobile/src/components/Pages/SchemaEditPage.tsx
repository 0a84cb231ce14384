import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { EditPageFrame, type EditPageFrameProps } from "orvela_mobile/components/PageFrame/EditPageFrame";
import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { SchemaEditPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SchemaEditPage";
import { useTexts } from "ov-components/Locales/useTexts";

interface SchemaEditPageProps extends Pick<EditPageFrameProps, "schema" | "list"> {
  /**
   * Called after the resource was saved. If this function or `onDeleted` returns a promise, the spinner stays until
   * the promise has settled.
   */
  onCommitted: () => unknown;
  onDeleted?: () => unknown;
}

/** A page on which a resource is edited or deleted. The server defines the fields of the form. */
export function SchemaEditPage({ schema, list, onCommitted, onDeleted }: SchemaEditPageProps) {
  const { savingMessage, deletingMessage, deleteConfirmationMessage, deleteConfirmationButton } =
    useTexts(texts);

  async function destroy() {
    const isStillHere = rememberPlace();
    await schema.destroy();
    if (isStillHere()) await onDeleted?.();
  }
  const askToDelete = () =>
    showConfirmationDialog({
      message: deleteConfirmationMessage,
      confirmButtonText: deleteConfirmationButton,
      onConfirm: () => Dispatch("RUN_PROMISE_WITH_SPINNER", destroy, deletingMessage),
    });

  return (
    <EditPageFrame
      name="SchemaEditPage"
      schema={schema}
      list={list}
      savingMessage={savingMessage}
      onCommitted={onCommitted}
      onDelete={schema.canDestroy() ? askToDelete : undefined}
    >
      {(form) => <SchemaForm ref={form} schema={schema} />}
    </EditPageFrame>
  );
}
