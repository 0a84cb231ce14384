import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import { simpleActiveBackgroundColor, useTappable } from "ov-components/Tappable";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import type { ComponentPropsWithoutRef, Ref } from "react";

const CLASS_NAME = "ov-components_NoStyleButton";

GlobalStyleSheet.preload(
  CLASS_NAME,
  `.${CLASS_NAME} {
    box-sizing: border-box;
    background: none;
    border: 0;
    color: inherit;
    font: inherit;
    line-height: normal;
    overflow: visible;
    padding: 0;
    margin: 0;
    -webkit-user-select: none;
    user-select: none;
  }
  .${CLASS_NAME}::-moz-focus-inner {
    border: 0;
    padding: 0;
  }`,
);

export interface NoStyleButtonProps extends ComponentPropsWithoutRef<"button"> {
  innerRef?: Ref<HTMLButtonElement>;
  onTap?: () => void;
  style?: StylesObject;
}

/** A native button without the browser's look. */
export function NoStyleButton(props: NoStyleButtonProps) {
  const { className, innerRef, onTap, style = {}, type = "button", ...attributes } = props;
  if (style.display === "flex") {
    throw new Error(
      "A button cannot be a flex container in Safari. Consider putting a div inside the NoStyleButton.",
    );
  }
  const { active, tapTargetRefHandler } = useTappable({ onTap });
  const ref = useMergedRefs(onTap ? tapTargetRefHandler : undefined, innerRef);
  const background = onTap && { background: undefined, backgroundColor: simpleActiveBackgroundColor(active) };

  return (
    <button
      {...attributes}
      ref={ref}
      type={type}
      className={className ? `${className} ${CLASS_NAME}` : CLASS_NAME}
      style={prefixStyles({ ...style, ...background })}
    />
  );
}
