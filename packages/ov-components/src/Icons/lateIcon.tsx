import { IconBase } from "ov-components/IconBase";
import { LateModule, useLateModule } from "ov-components/utils/useLateModule";
import type { Icon } from "./icon";

type LateIcons = typeof import("./lateIcons");

type Name = { [Key in keyof LateIcons]: LateIcons[Key] extends Icon ? Key : never }[keyof LateIcons];

const lateIcons = new LateModule(() => import("./lateIcons"));

/** One of `lateIcons`. Until their code has come it is empty, but takes its room. */
export function lateIcon(name: Name): Icon {
  return (props) => {
    const Drawing = useLateModule(lateIcons)?.[name] ?? IconBase;
    return <Drawing {...props} />;
  };
}
