import { Gifv } from "ov-components/Gifv";

/**
 * A short video in a loop that shows what to do at the device. Its height is limited, so that text and buttons fit on
 * a phone in landscape.
 */
export function InstructionalVideo({ src }: { src: string }) {
  return <Gifv src={src} style={{ width: "100%", maxHeight: "45vh", marginTop: "0.5em" }} />;
}
