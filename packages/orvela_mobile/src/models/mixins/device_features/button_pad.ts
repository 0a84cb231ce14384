import { MediaType } from "orvela_mobile/framework/media_type";
import { Schema } from "orvela_mobile/models/schema";
import { defineFeature } from "./defineFeature";

/** A wall controller whose buttons the person assigns. */
export const ButtonPad = defineFeature("button_pad", {
  operations(_device, feature) {
    let schema: Schema | undefined;
    return {
      /** The form that assigns the buttons. */
      getButtonSchema(): Schema | undefined {
        const { assign } = feature.record.actions;
        if (assign) schema ??= new Schema(assign.data as object, { parse: true });
        if (schema && assign?.href && assign.type === MediaType.SCHEMA) schema.setUrl(assign.href);
        return schema;
      },
    };
  },
});
