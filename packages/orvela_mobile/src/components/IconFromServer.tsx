import type { ServerIcon } from "orvela_mobile/models/device";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { Fragment } from "react";

/** Shows the icons that the server has named. Unknown ones are left out. */
export function IconFromServer({ value }: { value: ServerIcon }) {
  return (
    <span>
      {parseIconsFromServer(value).map(({ key, element }) => (
        <Fragment key={key}>{element}</Fragment>
      ))}
    </span>
  );
}
