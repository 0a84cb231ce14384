import { useDarkMode } from "orvela_mobile/components/DarkModeInverter";
import { Environment } from "orvela_mobile/environment";
import marlekLogo from "orvela_mobile/styl/images/marlek_commercial_logo.svg";
import quorvLogo from "orvela_mobile/styl/images/quorv_commercial_logo.svg";
import vantorLogo from "orvela_mobile/styl/images/vantor_logo.svg";
import { VantorWelcomePageBrandLogo as texts } from "ov-components/Locales/sections/orvela_mobile/VantorWelcomePageBrandLogo";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ElementSize, useElementSize } from "ov-components/utils/useElementSize";

const makerLogo = Environment.isMarlekCommercial()
  ? { logo: marlekLogo, width: "13em", height: "4.5em" }
  : { logo: quorvLogo, width: "14em", height: "3.5em" };

/** The maker above the product line; on a wide, low box the last two parts stand side by side. */
export function VantorWelcomePageBrandLogo() {
  const { welcomeToVantor } = useTexts(texts);
  const [ref, size] = useElementSize();
  const direction = size && !isPortrait(size) ? "row" : "column";
  return (
    <div ref={ref} data-component-name="VantorWelcomePageBrandLogo" style={styles.column}>
      <Silhouette {...makerLogo} />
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

/** A logo in the brand's green, whatever colours its picture has. */
function Silhouette({ logo, width, height }: { logo: string; width: string; height: string }) {
  const { maybeInvert } = useDarkMode();
  return (
    <div
      style={prefixStyles({
        width,
        height,
        backgroundColor: "#60ae33",
        maskImage: `url("${logo}")`,
        maskSize: "contain",
        maskPosition: "center",
        maskRepeat: "no-repeat",
        ...maybeInvert,
      })}
    />
  );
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
