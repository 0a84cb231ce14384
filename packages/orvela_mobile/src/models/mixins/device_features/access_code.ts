import { flag, link, number } from "orvela_mobile/models/fields";
import { UserCodeCollection } from "orvela_mobile/models/user_code_collection";
import { defineFeature } from "./defineFeature";

/** A lock that can be opened with a code. */
export const AccessCode = defineFeature("access_code", {
  fields: {
    has_temporary: flag,
    code_length: number,
    /** The link to the list of the lock's user codes. */
    resource: link,
  },
  operations(_device, feature) {
    let codes: UserCodeCollection | undefined;
    return {
      /** Returns the lock's user codes, or undefined for older locks, which only have a temporary code. */
      getAccessCodes(): UserCodeCollection | undefined {
        const { href } = feature.record.actions.resource ?? feature.record.resource ?? {};
        if (!codes && href) {
          codes = new UserCodeCollection();
          codes.setUrl(href);
        }
        return codes;
      },
      getAccessCodeLength: () => feature.record.code_length,
      hasTemporaryAccessCode: () => Boolean(feature.record.has_temporary),
      /** Sets the lock's temporary code. The code is a string, since it may begin with zeros. */
      setTemporaryAccessCode: (code: string) => feature.perform("set_temporary", { code }),
      removeTemporaryAccessCode: () => feature.perform("remove_temporary"),
    };
  },
});
