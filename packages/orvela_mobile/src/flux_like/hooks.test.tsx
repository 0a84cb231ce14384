import { ModelListener } from "orvela_mobile/components/ModelListener";
import { Emitter } from "orvela_mobile/framework/emitter";
import { sleep } from "ov-components/utils/sleep";
import { type ReactNode, useLayoutEffect } from "react";
import { flushSync } from "react-dom";
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeEach, expect, test } from "vitest";
import { useChanges, useStore } from "./hooks";
import { resetStore, setValueAtPath } from "./store";
import { connect } from "./store/connect";

class Lamp extends Emitter {
  state = "off";

  switchTo(state: string) {
    this.state = state;
    this.trigger("change");
  }
}

function LampView({ lamp }: { lamp: Lamp }) {
  useChanges(lamp, "change");
  return lamp.state;
}

/** Switches the lamp on in a layout effect, before `LampView` has subscribed to the lamp's events. */
function EarlySwitch({ lamp }: { lamp: Lamp }) {
  useLayoutEffect(() => lamp.switchTo("on"), [lamp]);
  return null;
}

const HookedMessage = () => useStore("spinnerMessage") ?? "none";

let root: Root;
let element: HTMLElement;
const draw = (view: ReactNode) => flushSync(() => root.render(view));

beforeEach(() => {
  resetStore();
  element = document.body.appendChild(document.createElement("div"));
  root = createRoot(element);
});
afterEach(() => {
  root.unmount();
  element.remove();
});

test("`useChanges` also notices a change from before it has subscribed to the model", async () => {
  const lamp = new Lamp();
  draw(
    <>
      <LampView lamp={lamp} />
      <EarlySwitch lamp={lamp} />
    </>,
  );
  await expect.poll(() => element.textContent).toBe("on");

  const other = new Lamp();
  draw(<LampView lamp={other} />);
  expect(element.textContent).toBe("off");
  other.switchTo("dimmed");
  await expect.poll(() => element.textContent).toBe("dimmed");
});

test("`ModelListener` with `debounceRender` renders once for several events", async () => {
  const lamp = new Lamp();
  let draws = 0;
  draw(
    <ModelListener listenTo={lamp} events={["change"]} debounceRender>
      {() => {
        draws += 1;
        return lamp.state;
      }}
    </ModelListener>,
  );
  draws = 0;
  for (const state of ["a", "b", "c"]) {
    lamp.switchTo(state);
    await Promise.resolve();
  }
  await expect.poll(() => element.textContent).toBe("c");
  await sleep(20);
  expect(draws).toBe(1);
});

test("`useStore` and `connect` follow a path of the store, and a prop from the parent overrides `connect`", async () => {
  const Message = connect(
    { text: "spinnerMessage" },
    ({ text }: { text: string | undefined }) => text ?? "none",
  );
  draw(
    <>
      <Message /> <HookedMessage /> <Message text="fixed" />
    </>,
  );
  expect(element.textContent).toBe("none none fixed");
  setValueAtPath("spinnerMessage", "Saving");
  await expect.poll(() => element.textContent).toBe("Saving Saving fixed");
});
