import { prefixStyles } from "ov-components/utils/prefixStyles";

/** Sizes and styles that components share. Numbers are CSS pixels. */
export const Theme = {
  Breakpoint: {
    THERMOSTAT_DETAILS_HEADER: 490,
    IPAD_WIDTH: 768,
  },
  Button: {
    RADIUS: "4px",
  },
  /**
   * The colour of the half-transparent backdrop behind drawers and dialogs. It is white in dark mode, which inverts
   * the whole screen with a filter.
   */
  DIMMING: "var(--dimming, black)",
  /** A CSS filter for elements that keep their colours in dark mode, which inverts the whole screen with a filter. */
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
  /** The shortest time between two measurements of an element's size, in milliseconds. */
  RESPONSIVE_REFRESH_RATE: 250,
  Styles: prefixStyles({
    flexLayout: { display: "flex", flexDirection: "row", alignItems: "center" },
    flexStretch: { flex: "1 1 auto" },
    flexStretchEqual: { flex: "1 1 100%" },
    flexShrink: { flex: "0 1 auto", minWidth: 0 },
    flexFixed: { flex: "0 0 auto" },
    /** Makes an element cover its parent. Doesn't use `inset`, which the oldest web views don't know. */
    cover: { position: "absolute", top: 0, right: 0, bottom: 0, left: 0 },
    /** Limits the width of controls on a wide screen. */
    column: { maxWidth: "30em", margin: "0 auto" },
    textEllipsis: { overflow: "hidden", textOverflow: "ellipsis", whiteSpace: "nowrap" },
  }),
  zIndexLayers: {
    BASE: 0,
    CONTENTS: 1000,
    /** The `z-index` of dialogs and their backdrops. */
    MODAL: 2000,
    /** The `z-index` of popovers, tooltips and toasts. */
    POPUP: 3000,
  },
} as const;

/**
 * The space that a notch or home bar needs at one side of the screen, as a CSS length. Older iOS web views use
 * `constant()` instead of `env()`.
 */
function safeAreaInset(side: "top" | "right" | "bottom" | "left") {
  const forms = [`constant(safe-area-inset-${side})`, `env(safe-area-inset-${side})`];
  const isSupported = (form: string) => typeof CSS !== "undefined" && CSS.supports("padding-top", form);
  return forms.find(isSupported) ?? "0px";
}
