import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { Form } from "ov-components/Form";
import { Item } from "ov-components/ItemList";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { UserAgent } from "ov-components/UserAgent";
import { useState } from "react";
import { applySupportCode } from "./applySupportCode";

/** Opens a dialog for codes that the support gives to users. */
export function SupportCodeItem() {
  const { supportCodeLabel, apply, cancel } = useTexts(texts).SupportCodeItem;
  const [code, setCode] = useState<string>();
  const close = () => setCode(undefined);

  function submit() {
    if (!code) return;
    close();
    Dispatch("SHOW_TOAST", applySupportCode(code));
  }

  const form = (
    <Form
      fields={[{ name: "support_code", type: "text", label: supportCodeLabel, value: code }]}
      onChange={(_, typed) => setCode(String(typed))}
      onSubmit={submit}
      onEnterPressed={submit}
      autoFocusField="support_code"
      shouldScrollIntoView={UserAgent.isAndroid()}
    />
  );
  return (
    <>
      <Item id="support-code" label={supportCodeLabel} onTap={() => setCode("")} />
      <Dialog open={code !== undefined} onTapBackground={close} onRequestClose={close} noFocusOnOpen>
        <DialogMessage message={form}>
          <DialogButton theme="ghost" onTap={close}>
            {cancel}
          </DialogButton>
          <DialogButton onTap={submit}>{apply}</DialogButton>
        </DialogMessage>
      </Dialog>
    </>
  );
}
