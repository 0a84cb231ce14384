import vantorLogo from "orvela_mobile/styl/images/vantor_logo.svg";
import { VantorWelcomePageBrandLogo as texts } from "ov-components/Locales/sections/orvela_mobile/VantorWelcomePageBrandLogo";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ElementSize, useElementSize } from "ov-components/utils/useElementSize";
import { MakerSilhouette, Silhouette } from "./Silhouette";

/**
 * The manufacturer's logo above a greeting with the logo of the product line. The logo of the product line is beside
 * the greeting on a phone in landscape, otherwise below the greeting.
 */
export function VantorWelcomePageBrandLogo() {
  const { welcomeToVantor } = useTexts(texts);
  const [ref, size] = useElementSize();
  const direction = size && !isPortrait(size) ? "row" : "column";
  return (
    <div ref={ref} data-component-name="VantorWelcomePageBrandLogo" style={styles.column}>
      <MakerSilhouette />
      <div style={{ ...styles.productLine, flexDirection: direction }}>
        {welcomeToVantor}
        <Silhouette logo={vantorLogo} width="6em" height="6em" />
      </div>
    </div>
  );
}

function isPortrait({ width, height }: ElementSize): boolean {
  return width >= Theme.Breakpoint.IPAD_WIDTH || width / 2 < height;
}

const styles = prefixStyles({
  column: {
    alignSelf: "stretch",
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    width: "100%",
  },
  productLine: { display: "flex", alignItems: "center", gap: "0.5em" },
});
