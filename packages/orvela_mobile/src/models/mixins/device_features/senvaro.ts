import { http } from "orvela_mobile/http/client";
import { text } from "orvela_mobile/models/fields";
import { Schema } from "orvela_mobile/models/schema";
import { defineFeature } from "./defineFeature";

export const Senvaro = defineFeature("senvaro", {
  fields: { href: text },
  operations: (_device, feature) => ({
    /** Loads the form in which the user sets up the room sensor. */
    async createSenvaroSchema(): Promise<Schema> {
      const { href } = feature.record;
      if (!href)
        throw new Error("Attempted to open the form of a device whose senvaro feature had no address");
      const reply = await http.send<{ success?: boolean; result?: object }>({ url: href });
      if (!reply?.success) throw new Error("Server error.");
      return new Schema(reply.result, { parse: true });
    },
  }),
});
