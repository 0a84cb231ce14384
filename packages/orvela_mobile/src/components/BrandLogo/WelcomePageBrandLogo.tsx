import { useDarkMode } from "orvela_mobile/components/DarkModeInverter";
import orvelaLogo from "orvela_mobile/styl/images/orvela_logo.svg";

export function WelcomePageBrandLogo() {
  const { maybeInvert } = useDarkMode();
  return (
    <div
      data-component-name="WelcomePageBrandLogo"
      style={{
        display: "inline-block",
        width: "12em",
        height: "5em",
        background: `url("${orvelaLogo}") center / 100% no-repeat`,
        ...maybeInvert,
      }}
    />
  );
}
