import { IconBase } from "ov-components/IconBase";
import { useEffect, useReducer } from "react";
import type { Icon } from "./icon";

type LateIcons = typeof import("./lateIcons");

type Name = { [Key in keyof LateIcons]: LateIcons[Key] extends Icon ? Key : never }[keyof LateIcons];

let icons: LateIcons | undefined;

async function loadIcons() {
  icons ??= await import("./lateIcons");
}

/** One of `lateIcons`. Until their code has come it is empty, but takes its room. */
export function lateIcon(name: Name): Icon {
  return (props) => {
    const [, redraw] = useReducer((count: number) => count + 1, 0);
    const isWaiting = !icons;
    useEffect(() => {
      if (isWaiting) loadIcons().then(redraw);
    }, [isWaiting]);

    const Drawing = icons?.[name] ?? IconBase;
    return <Drawing {...props} />;
  };
}
