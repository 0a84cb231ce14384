import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { type AttributesOf, type Fields, type Kind, readFields, text } from "./fields";

/** Reads an option of a setting from a server record. Without a label, the option's value is used as the label. */
export const option = <Value, More extends Fields>(
  kind: Kind<Value>,
  more: More,
): Kind<AttributesOf<More> & { value: Value; label: string }> => ({
  read(sent) {
    if (!isPlainMap(sent)) return undefined;
    const value = kind.read(sent.value);
    if (value === undefined) return undefined;
    return { ...readFields(sent, more), value, label: text.read(sent.label) ?? String(value) };
  },
});
