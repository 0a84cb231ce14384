import { removeDevice } from "../account";
import { feature } from "./device";

/** The feature that lets the user remove a device from its building. */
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
