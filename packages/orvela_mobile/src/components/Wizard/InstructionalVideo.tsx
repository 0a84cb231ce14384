import { Gifv } from "ov-components/Gifv";

/**
 * A short clip that shows what to do at the device, over and over. Dark mode turns its light background dark too. On a
 * phone held sideways it leaves room for the text and the button.
 */
export function InstructionalVideo({ src }: { src: string }) {
  return <Gifv src={src} style={{ width: "100%", maxHeight: "45vh", marginTop: "0.5em" }} />;
}
