/** The colours of an edition of the app, named by their use. */
export interface ColorSet {
  colorSetName: "orvela" | "vantor";
  /** The brand colour, for the app bar, selections and default buttons. */
  PRIMARY: string;
  PRIMARY_GRADIENT_DARK: string;
  PRIMARY_GRADIENT_LIGHT: string;
  /** The colour of text and icons on a background of `PRIMARY`. */
  PRIMARY_TEXT: string;
  SECONDARY: string;
  /** The colour of alerts, errors and buttons that delete something. */
  RED: string;
  LABEL: string;
  /** The colour of the most important button on a page, as a background for white text or as text on white. */
  IMPORTANT: string;
  WARNING: string;
  COOL: string;
  /** The colour of cooling where it is a background for white text. `COOL` is too light for that. */
  NEW_COOL: string;
  HEAT: string;
  COOL_GRADIENT_TOP: string;
  COOL_GRADIENT_BOTTOM: string;
  HEAT_GRADIENT_TOP: string;
  HEAT_GRADIENT_BOTTOM: string;
  HEADER_BACKGROUND: string;
  /** An empty string if the edition has no special colour for the header of details pages. */
  DETAILS_HEADER_BACKGROUND: string;
  FOOTER_BACKGROUND: string;
  FOOTER_TEXT: string;
  SUCCESS: string;
  ACCEPT: string;
  REJECT: string;
  TEXT: string;
  TITLE: string;
  TEXT_SECONDARY: string;
  TEXT_DISABLED: string;
  /** The colour of the lines between rows. */
  DIVIDER: string;
  OVERLAY_BACKGROUND: string;
  /** The colour of links. */
  ANCHOR: string;
}

const common = {
  PRIMARY_TEXT: "#ffffff",
  RED: "#E2231A",
  LABEL: "#5b5b5b",
  WARNING: "#fbcd36",
  COOL: "#188FCB",
  NEW_COOL: "#1478ab",
  HEAT: "#E2231A",
  COOL_GRADIENT_TOP: "#005eb2",
  COOL_GRADIENT_BOTTOM: "#a6d2d3",
  HEAT_GRADIENT_TOP: "#d00000",
  HEAT_GRADIENT_BOTTOM: "#ffb55c",
  SUCCESS: "#0a833c",
  ACCEPT: "#0a833c",
  REJECT: "#E2231A",
  TEXT_SECONDARY: "#808080",
  TEXT_DISABLED: "#bdbdbd",
  DIVIDER: "#e3e3e3",
  OVERLAY_BACKGROUND: "rgba(0,0,0,0.6)",
};

export const ColorSets = {
  orvela: {
    colorSetName: "orvela",
    ...common,
    PRIMARY: "#1685C4",
    PRIMARY_GRADIENT_DARK: "#106db1",
    PRIMARY_GRADIENT_LIGHT: "#1da2da",
    SECONDARY: "#1f729d",
    IMPORTANT: "#106db1",
    HEADER_BACKGROUND: "#f7f5f3",
    DETAILS_HEADER_BACKGROUND: "",
    FOOTER_BACKGROUND: "#1685C4",
    FOOTER_TEXT: "#ffffff",
    TEXT: "#333333",
    TITLE: "#106db1",
    ANCHOR: "#106db1",
  },
  vantor: {
    colorSetName: "vantor",
    ...common,
    PRIMARY: "#526c7f",
    PRIMARY_GRADIENT_DARK: "#3e515f",
    PRIMARY_GRADIENT_LIGHT: "#758999",
    SECONDARY: "#d7d7da",
    IMPORTANT: "#0a833c",
    HEADER_BACKGROUND: "#e2f3ff",
    DETAILS_HEADER_BACKGROUND: "#e2f3ff",
    FOOTER_BACKGROUND: "#e4f2d2",
    FOOTER_TEXT: "#526c7f",
    TEXT: "#34505f",
    TITLE: "#526c7f",
    ANCHOR: "#526c7f",
  },
} as const satisfies Record<ColorSet["colorSetName"], ColorSet>;
