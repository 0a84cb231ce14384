import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { NoStyleButton, type NoStyleButtonProps } from "ov-components/NoStyleButton";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface TileBodyProps extends Pick<NoStyleButtonProps, "innerRef" | "onMouseDown" | "onTouchStart"> {
  children?: ReactNode;
  /** An element at the top of the tile, which must have an absolute position. */
  header?: ReactNode;
  /** Whether there is a control below the body. */
  hasControls?: boolean;
  backgroundStyle?: StylesObject;
}

/** The part of a tile that can be tapped. If it can't be rendered, the tile's control still works. */
export function TileBody({
  children,
  header,
  hasControls = false,
  backgroundStyle,
  ...props
}: TileBodyProps) {
  return (
    <ErrorHandler>
      <NoStyleButton
        {...props}
        style={{ ...styles.body, height: hasControls ? "calc(100% - 3em)" : "100%", ...backgroundStyle }}
      >
        {header}
        <div style={styles.content}>{children}</div>
      </NoStyleButton>
    </ErrorHandler>
  );
}

const styles = prefixStyles({
  body: { position: "absolute", top: 0, left: 0, width: "100%", cursor: "pointer" },
  content: { position: "absolute", top: "50%", left: 0, width: "100%", transform: "translateY(-50%)" },
});
