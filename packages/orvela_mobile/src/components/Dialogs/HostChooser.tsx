import { buildSettings } from "orvela_mobile/build_settings";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { useColors } from "ov-components/ColorsProvider";
import { Dialog } from "ov-components/Dialog";
import { Form } from "ov-components/Form";
import { HostChooser as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/HostChooser";
import { useTexts } from "ov-components/Locales/useTexts";
import { useState } from "react";
import { renderInDestroyableRoot } from "./renderInDestroyableRoot";

/** A dialog in which developers choose the app's server. Closing the dialog stores the choice. */
export function HostChooser({ onCloseDialog }: { onCloseDialog: () => void }) {
  const { title, placeholder } = useTexts(texts);
  const { TITLE } = useColors();
  const [hostName, setHostName] = useState(() => LocalSettings.getHost());
  const [selectedName, setSelectedName] = useState("");

  function change(field: string, value: unknown) {
    setHostName(value as string);
    if (field === "host-name") setSelectedName(value as string);
  }
  const store = () => LocalSettings.setHost(hostName || undefined);
  const close = () => {
    store();
    onCloseDialog();
    return { handled: true };
  };

  const options = [{ label: placeholder, value: "" }, ...buildSettings.hostChoices];
  return (
    <Dialog open onTapBackground={close} onRequestClose={close}>
      <div style={{ width: "16em", maxWidth: "90vw", padding: "1em" }}>
        <h1 style={{ margin: "0 0 0.5em", fontSize: "1.15em", color: TITLE }}>{title}</h1>
        <Form
          fields={[
            { type: "text", name: "manual-host-name", label: title, value: hostName },
            { type: "select", name: "host-name", label: "", options, value: selectedName },
          ]}
          onChange={change}
          onSubmit={store}
          onBlur={store}
        />
      </div>
    </Dialog>
  );
}

export function showHostChooser() {
  renderInDestroyableRoot((destroy) => <HostChooser onCloseDialog={destroy} />);
}
