import { useDarkMode } from "orvela_mobile/components/useDarkMode";
import { Gifv } from "ov-components/Gifv";

/** A short clip that shows what to do at the device, over and over. */
export function InstructionalVideo({ src }: { src: string }) {
  const { maybeInvert } = useDarkMode();
  return (
    <div style={{ paddingTop: "0.5em", ...maybeInvert }}>
      <Gifv src={src} style={{ width: "100%" }} />
    </div>
  );
}
