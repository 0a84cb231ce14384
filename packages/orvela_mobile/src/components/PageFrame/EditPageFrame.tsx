import { commitForm } from "orvela_mobile/components/commitForm";
import { commitOnce } from "orvela_mobile/components/commitOnce";
import { PageFrame, type PageFrameProps } from "orvela_mobile/components/PageFrame";
import type { SubmittableForm } from "orvela_mobile/components/SubmittableForm";
import { usePageForm } from "orvela_mobile/components/usePageForm";
import { useListChanges } from "orvela_mobile/flux_like/hooks";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import type { BaseModel } from "orvela_mobile/models/base_model";
import type { Schema } from "orvela_mobile/models/schema";
import { Theme } from "ov-components/Theme";
import type { ReactNode, RefObject } from "react";

export interface EditPageFrameProps extends Omit<PageFrameProps, "title" | "buttons" | "children"> {
  schema: Schema;
  /** Renders the form and further content. The form must get the argument as its `ref`. */
  children: (form: RefObject<SubmittableForm | null>) => ReactNode;
  savingMessage?: string;
  /**
   * The list to which a new item will belong. If the reply is lost and the user saves again, this list shows whether
   * the item already exists, so that it isn't created twice.
   */
  list?: Iterable<BaseModel<{ name?: string }>>;
  /** Loads the list again. By default, the whole account is loaded. */
  reloadList?: () => Promise<unknown>;
  /** Called after the server has accepted the changes. The spinner stays until the returned promise has settled. */
  onCommitted: () => unknown;
  /** Called if the request has failed. If only the reply was lost, the change may have been saved. */
  onFailed?: () => void;
  /** If given, the page has a button to delete the resource. */
  onDelete?: () => void;
}

/**
 * The frame of a page on which a resource is edited with a form that the server has defined:
 *
 *     <EditPageFrame name="BuildingEditPage" schema={editSchema} onCommitted={history.goBack}>
 *       {(form) => <SchemaFieldsFormManager ref={form} schema={editSchema} />}
 *     </EditPageFrame>
 */
export function EditPageFrame({
  schema,
  children,
  savingMessage,
  list,
  reloadList,
  onCommitted,
  onFailed,
  onDelete,
  ...page
}: EditPageFrameProps) {
  const { form, showRefusal } = usePageForm();
  const runOnce = useRunOnce();
  useListChanges(schema.getChildren());

  function save() {
    if (!form.current?.prepareSubmit()) return;
    runOnce(commit, savingMessage);
  }

  async function commit() {
    const isStillHere = rememberPlace();
    const sent = list ? commitOnce(schema, list, showRefusal, reloadList) : commitForm(schema, showRefusal);
    const reply = await sent.catch((failure) => {
      onFailed?.();
      throw failure;
    });
    if (reply && isStillHere()) await onCommitted();
  }

  return (
    <PageFrame {...page} title={schema.get("title") as string} buttons={{ onDelete, onSave: save }}>
      <div style={{ ...Theme.Styles.column, margin: "1em auto" }}>{children(form)}</div>
    </PageFrame>
  );
}
