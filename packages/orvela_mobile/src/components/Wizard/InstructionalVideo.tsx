import { Gifv } from "ov-components/Gifv";

/** A short clip that shows what to do at the device, over and over. Dark mode turns its light background dark too. */
export function InstructionalVideo({ src }: { src: string }) {
  return <Gifv src={src} style={{ width: "100%", marginTop: "0.5em" }} />;
}
