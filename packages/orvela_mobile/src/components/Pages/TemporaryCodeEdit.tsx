import { PageFrame } from "orvela_mobile/components/PageFrame";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { AccessCode } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Form } from "ov-components/Form";
import { TemporaryCodeEdit as texts } from "ov-components/Locales/sections/orvela_mobile/pages/TemporaryCodeEdit";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { useState } from "react";

/** The page for the temporary code of a lock. */
export function TemporaryCodeEdit({ model }: { model: DeviceWith<typeof AccessCode> }) {
  const words = useTexts(texts);
  const [code, setCode] = usePageState("code", () => "");
  const [error, setError] = useState<string>();
  const runOnce = useRunOnce();

  function findError(): string | undefined {
    const length = model.getAccessCodeLength();
    if (code === "") return words.codeRequired;
    if (length && code.length !== length) return template(words.codeLengthTemplate, { length });
    return /^[0-9]+$/.test(code) ? undefined : words.onlyDigits;
  }

  async function send() {
    const isStillHere = rememberPlace();
    await model.setTemporaryAccessCode(code);
    if (isStillHere()) history.goBack();
  }

  function save() {
    const found = findError();
    setError(found);
    if (!found) runOnce(send, words.settingTemporaryCode);
  }

  function change(_name: string, value: unknown) {
    setCode(String(value));
    setError(undefined);
  }

  return (
    <PageFrame name="TemporaryCodeEdit" title={words.title} buttons={{ onSave: save }}>
      <div style={{ ...Theme.Styles.column, margin: "0.5em auto" }}>
        <Form
          fields={[{ name: "code", type: "number", label: words.code, required: true, value: code, error }]}
          onChange={change}
        />
      </div>
    </PageFrame>
  );
}
