import type { ServerIcon } from "orvela_mobile/models/device";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { Fragment } from "react";

/** Shows the icons that the server has named. Icons that the app doesn't know are omitted. */
export function IconFromServer({ value }: { value: ServerIcon }) {
  return (
    <span>
      {parseIconsFromServer(value).map(({ key, element }) => (
        <Fragment key={key}>{element}</Fragment>
      ))}
    </span>
  );
}
