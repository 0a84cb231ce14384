import {
  SchemaFieldsFormManager,
  type SubmitHandlerArgument,
} from "orvela_mobile/components/SchemaFieldsFormManager";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { Schema } from "orvela_mobile/models/schema";
import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { getTexts } from "ov-components/Locales/getTexts";
import { LoginConfirmationDialog as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/LoginConfirmationDialog";
import { useTexts } from "ov-components/Locales/useTexts";
import { type ReactNode, useState } from "react";
import { renderInDestroyableRoot } from "./renderInDestroyableRoot";

interface LoginConfirmationOptions {
  /**
   * The URL to which the password is sent. If the password is right, the server performs the action that `message`
   * describes.
   */
  targetUrl: string;
  message: ReactNode;
  /** By default "OK" in the user's language. */
  confirmButtonText?: string;
  /** By default "Cancel" in the user's language. */
  cancelButtonText?: string;
  cancelOnBackgroundClick?: boolean;
  cancelOnRequestClose?: boolean;
  /** Emphasises the cancel button instead of the confirm button. */
  cancelByDefault?: boolean;
  /** Called for a tap on the backdrop. */
  onClickBackground?: () => void;
  /** Called for a press of Back. */
  onRequestClose?: () => void;
  onCancel?: () => void;
}

interface LoginConfirmationDialogProps extends LoginConfirmationOptions {
  onCancel: () => void;
  onCompleted: () => void;
}

/** Asks for the account's password, for actions that only the owner may do. */
export function LoginConfirmationDialog(props: LoginConfirmationDialogProps) {
  const { message, targetUrl, confirmButtonText, cancelButtonText, cancelByDefault = false } = props;
  const { cancelOnBackgroundClick = true, cancelOnRequestClose = true } = props;
  const { onClickBackground, onRequestClose, onCancel, onCompleted } = props;
  const { defaultConfirmText, defaultCancelText } = useTexts(texts);
  const [schema] = useState(() => createSchema(targetUrl));
  const runOnce = useRunOnce();

  function confirm({ validateBeforeSubmit, getFieldValues }: SubmitHandlerArgument) {
    if (validateBeforeSubmit().hasErrors) return;
    runOnce(async () => {
      const sent = schema.save(getFieldValues());
      if (!sent) return;
      const reply = (await sent) as { result?: { message?: string } } | undefined;
      const answer = reply?.result?.message;
      if (answer) Dispatch("SHOW_TOAST", answer);
      onCompleted();
    });
  }

  const thenCancel = (handler?: () => void) => () => {
    handler?.();
    onCancel();
  };

  return (
    <Dialog
      open
      onTapBackground={cancelOnBackgroundClick ? thenCancel(onClickBackground) : onClickBackground}
      onRequestClose={cancelOnRequestClose ? thenCancel(onRequestClose) : onRequestClose}
    >
      <SchemaFieldsFormManager schema={schema} onSubmitRequested={confirm}>
        {({ schemaFieldsForm, ...form }) => {
          const confirmButton = (
            <DialogButton key="confirm" theme="ghost" onTap={() => confirm(form)}>
              {confirmButtonText || defaultConfirmText}
            </DialogButton>
          );
          const cancelButton = (
            <DialogButton key="cancel" theme={cancelByDefault ? undefined : "ghost"} onTap={onCancel}>
              {cancelButtonText || defaultCancelText}
            </DialogButton>
          );
          return (
            <DialogMessage
              keepLineBreaks
              message={
                <>
                  {message}
                  {schemaFieldsForm}
                </>
              }
            >
              {cancelByDefault ? [confirmButton, cancelButton] : [cancelButton, confirmButton]}
            </DialogMessage>
          );
        }}
      </SchemaFieldsFormManager>
    </Dialog>
  );
}

/** Opens the dialog from any code, not only from components. */
export function showLoginConfirmationDialog(options: LoginConfirmationOptions, key?: string) {
  renderInDestroyableRoot((destroy) => {
    const cancel = () => {
      destroy();
      options.onCancel?.();
    };
    return <LoginConfirmationDialog {...options} onCancel={cancel} onCompleted={destroy} />;
  }, key);
}

function createSchema(targetUrl: string): Schema {
  const password = {
    name: "current_password",
    type: "password",
    label: getTexts(texts).passwordLabel,
    maxLength: 32,
    required: true,
    autoComplete: "current-password",
  };
  const schema = new Schema({ fields: [password] }, { parse: true });
  schema.setUrl(targetUrl);
  return schema;
}
