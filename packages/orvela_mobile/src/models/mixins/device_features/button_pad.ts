import { MediaType } from "orvela_mobile/framework/media_type";
import { Schema } from "orvela_mobile/models/schema";
import { defineFeature } from "./defineFeature";

/** A wall controller. The user assigns actions to its buttons. */
export const ButtonPad = defineFeature("button_pad", {
  operations(_device, feature) {
    let schema: Schema | undefined;
    return {
      /** The form in which actions are assigned to the buttons. */
      getButtonSchema(): Schema | undefined {
        const { assign } = feature.record.actions;
        if (assign) schema ??= new Schema(assign.data as object, { parse: true });
        if (schema && assign?.href && assign.type === MediaType.SCHEMA) schema.setUrl(assign.href);
        return schema;
      },
    };
  },
});
