import "orvela_mobile/flux_like/action_handlers/demo_mode";
import { VantorWelcomePageBrandLogo } from "orvela_mobile/components/BrandLogo/VantorWelcomePageBrandLogo";
import { WelcomePageBrandLogo } from "orvela_mobile/components/BrandLogo/WelcomePageBrandLogo";
import { useInternetRequired } from "orvela_mobile/components/Dialogs/useInternetRequired";
import { Page } from "orvela_mobile/components/Page";
import { signedOutBackground } from "orvela_mobile/components/PageFrame/signedOutBackground";
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { WelcomePage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/WelcomePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

const COMMERCIAL_GREEN = "#0b9444";

/** The first page for users who aren't signed in. */
export function WelcomePage() {
  const { logIn, exploreDemo, signUpNow } = useTexts(texts);
  const colors = useColors();
  const { requireInternet, internetRequiredDialog } = useInternetRequired();

  function signUp() {
    if (requireInternet()) history.push("/signup");
  }

  const buttons = [
    {
      label: logIn,
      color: Environment.isCommercial() ? COMMERCIAL_GREEN : colors.PRIMARY_GRADIENT_LIGHT,
      onTap: () => history.push("/signin"),
    },
    { label: exploreDemo, color: colors.PRIMARY, onTap: () => Dispatch("APP_ENTER_DEMO_MODE") },
    { label: signUpNow, color: colors.PRIMARY_GRADIENT_DARK, onTap: signUp },
  ];

  return (
    <Page name="WelcomePage" fullyLoaded backgroundImageStyles={signedOutBackground}>
      <ScrollableDiv style={styles.areas}>
        <div style={styles.logo}>
          {Environment.isCommercial() ? <VantorWelcomePageBrandLogo /> : <WelcomePageBrandLogo />}
        </div>
        <div style={styles.buttons}>
          {buttons.map(({ label, color, onTap }) => (
            <Button key={label} onTap={onTap} style={{ ...styles.button, backgroundColor: color }}>
              {label}
            </Button>
          ))}
        </div>
      </ScrollableDiv>
      {internetRequiredDialog}
    </Page>
  );
}

const styles = prefixStyles({
  areas: {
    flex: "1 1 auto",
    display: "flex",
    flexDirection: "column",
    gap: "min(1em, 2vh)",
    paddingTop: Theme.Padding.SAFE_AREA_TOP,
    paddingBottom: Theme.Padding.SAFE_AREA_BOTTOM,
  },
  // The logo gets as much height as the buttons together, except on low screens.
  logo: { flex: "1 0 0px", display: "flex", alignItems: "center", justifyContent: "center" },
  buttons: {
    flex: "1 0 0px",
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    gap: "min(1em, 2vh)",
  },
  // The text is bold, since thinner letters are hard to read on the green background.
  button: { width: "12em", padding: "0.75em", fontWeight: Theme.Font.WEIGHT_BOLD },
});
