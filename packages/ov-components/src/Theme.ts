import { prefixStyles } from "ov-components/utils/prefixStyles";

/** Measures that the kit and the screens share. Numbers are CSS pixels. */
export const Theme = {
  Breakpoint: {
    THERMOSTAT_DETAILS_HEADER: 490,
    IPAD_WIDTH: 768,
  },
  Button: {
    RADIUS: "4px",
  },
  /** Laid half transparent over what a drawer or a dialog covers. White where a filter inverts the whole screen. */
  DIMMING: "var(--dimming, black)",
  /** A filter for what keeps its own colours where another filter inverts the whole screen. */
  TRUE_COLORS: "var(--true-colors, none)",
  Font: {
    WEIGHT_BOLD: 700,
  },
  Padding: {
    CONTENT: 14.25,
    APP_BAR_BUTTON: 4,
    SAFE_AREA_TOP: safeAreaInset("top"),
    SAFE_AREA_RIGHT: safeAreaInset("right"),
    SAFE_AREA_BOTTOM: safeAreaInset("bottom"),
    SAFE_AREA_LEFT: safeAreaInset("left"),
  },
  /** In milliseconds: how often an element that follows its own size measures it, at most. */
  RESPONSIVE_REFRESH_RATE: 250,
  Styles: prefixStyles({
    flexLayout: { display: "flex", flexDirection: "row", alignItems: "center" },
    flexStretch: { flex: "1 1 auto" },
    flexStretchEqual: { flex: "1 1 100%" },
    flexShrink: { flex: "0 1 auto", minWidth: 0 },
    flexFixed: { flex: "0 0 auto" },
    /** Fills what it stands in. The oldest web views don't know `inset`. */
    cover: { position: "absolute", top: 0, right: 0, bottom: 0, left: 0 },
    /** Controls on a wide screen: what belongs together stays within one glance. */
    column: { maxWidth: "30em", margin: "0 auto" },
    textEllipsis: { overflow: "hidden", textOverflow: "ellipsis", whiteSpace: "nowrap" },
  }),
  zIndexLayers: {
    BASE: 0,
    CONTENTS: 1000,
    /** Dialogs and their backdrops. */
    MODAL: 2000,
    /** Popovers, tooltips, toasts. */
    POPUP: 3000,
  },
} as const;

/** A CSS length, also for use inside calc(). Older iOS web views know the inset as constant(). */
function safeAreaInset(side: "top" | "right" | "bottom" | "left") {
  const forms = [`constant(safe-area-inset-${side})`, `env(safe-area-inset-${side})`];
  const isSupported = (form: string) => typeof CSS !== "undefined" && CSS.supports("padding-top", form);
  return forms.find(isSupported) ?? "0px";
}
