import { useDarkMode } from "orvela_mobile/components/useDarkMode";
import { Environment } from "orvela_mobile/environment";
import marlekLogo from "orvela_mobile/styl/images/marlek_commercial_logo.svg";
import quorvLogo from "orvela_mobile/styl/images/quorv_commercial_zoom_logo.svg";
import vantorLogo from "orvela_mobile/styl/images/vantor_logo.svg";
import { prefixStyles } from "ov-components/utils/prefixStyles";

const makerLogo = Environment.isMarlekCommercial()
  ? { width: "6em", backgroundImage: `url("${marlekLogo}")` }
  : { width: "12em", backgroundImage: `url("${quorvLogo}")` };

/** The logos of the manufacturer and of the product line, one above the other. */
export function VantorMainMenuBrandLogo() {
  const { maybeInvert } = useDarkMode();
  return (
    <div data-component-name="VantorMainMenuBrandLogo" style={{ ...styles.column, ...maybeInvert }}>
      <div style={{ ...styles.bar, height: "3.2em", backgroundColor: "#60ae33" }}>
        <div style={{ ...styles.logo, height: "100%", ...makerLogo }} />
      </div>
      <div style={{ ...styles.bar, height: "3em", backgroundColor: "#34505f" }}>
        <span style={{ color: "white", marginRight: "0.5em" }}>VANTOR</span>
        <div
          style={{ ...styles.logo, width: "2em", height: "2em", backgroundImage: `url("${vantorLogo}")` }}
        />
      </div>
    </div>
  );
}

const styles = prefixStyles({
  column: {
    flex: "1 1 auto",
    display: "flex",
    flexDirection: "column",
    justifyContent: "center",
    width: "100%",
  },
  bar: { display: "flex", alignItems: "center", justifyContent: "center", width: "100%" },
  logo: { backgroundSize: "100%", backgroundPosition: "center", backgroundRepeat: "no-repeat" },
});
