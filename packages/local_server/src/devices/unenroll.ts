import { removeDevice } from "../account";
import { feature } from "./device";

/** A device that people can take out of its building. */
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
