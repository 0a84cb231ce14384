import { GestureComponent, type GestureEvent } from "ov-components/GestureComponent";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { NO_ZOOM, zoomBy } from "./zoom";

/** Lets the user zoom the content with two fingers and move it with one. */
export function PanZoom({ children }: { children: ReactNode }) {
  const [zoom, setZoom] = useState(NO_ZOOM);
  const start = useRef(NO_ZOOM);
  const content = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const reset = () => {
      start.current = NO_ZOOM;
      setZoom(NO_ZOOM);
    };
    window.addEventListener("orientationchange", reset);
    return () => window.removeEventListener("orientationchange", reset);
  }, []);

  const follow = (gesture: GestureEvent) => {
    if (!content.current) return;
    const { offsetWidth: width, offsetHeight: height } = content.current;
    setZoom(zoomBy(start.current, gesture, { width, height }));
  };
  const settle = () => {
    start.current = zoom;
  };

  return (
    <GestureComponent
      direction="DIRECTION_ALL"
      options={{ recognizers: { pinch: { enable: true } } }}
      onPan={follow}
      onPinch={follow}
      onPanEnd={settle}
      onPinchEnd={settle}
    >
      {({ refHandler }) => (
        <div ref={refHandler} style={styles.box}>
          <div
            ref={content}
            style={{
              ...styles.box,
              transform: `translate(${zoom.deltaX}px, ${zoom.deltaY}px) scale(${zoom.scale})`,
            }}
          >
            {children}
          </div>
        </div>
      )}
    </GestureComponent>
  );
}

const styles = prefixStyles({ box: { width: "100%", height: "100%" } });
