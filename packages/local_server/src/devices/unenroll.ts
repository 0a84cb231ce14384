import { removeDevice } from "../account";
import { feature } from "./device";

/** The feature of devices that can be removed from their building. */
export const unenroll = () =>
  feature(
    "unenroll",
    {},
    {
      unenroll: {
        run: ({ account, device }) => {
          removeDevice(account, device);
          return {};
        },
      },
    },
  );
