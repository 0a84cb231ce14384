import { IconIpad, IconRotateArrow } from "ov-components/Icons";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useEffect, useState } from "react";

/** An animated tablet that turns to landscape and back. */
export function TurningTablet() {
  const [isRotated, setIsRotated] = useState(false);
  useEffect(() => {
    const turn = enqueueIn(() => setIsRotated(!isRotated), 1000);
    return () => cancelEnqueued(turn);
  }, [isRotated]);

  return (
    <div data-component-name="TurningTablet" style={styles.picture}>
      <div style={styles.arrow}>
        <IconRotateArrow style={styles.arrowIcon} />
      </div>
      <IconIpad style={{ ...styles.tablet, transform: `rotate(${isRotated ? 180 : 270}deg)` }} />
    </div>
  );
}

const styles = prefixStyles({
  picture: { display: "flex", flexDirection: "column", alignItems: "center", pointerEvents: "none" },
  arrow: { marginBottom: "-1.5em", marginRight: "7.5em" },
  arrowIcon: { fontSize: "3em", transform: "scaleY(-1)" },
  // The curve makes the tablet turn slightly too far and back.
  tablet: { fontSize: "6em", transition: "transform 500ms cubic-bezier(0.79, -0.11, 0.40, 1.57)" },
});
