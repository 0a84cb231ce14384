import { useDarkMode } from "orvela_mobile/components/DarkModeInverter";
import orvelaLogo from "orvela_mobile/styl/images/orvela_logo.svg";

export function MainMenuBrandLogo() {
  const { maybeInvert } = useDarkMode();
  return (
    <div style={{ textAlign: "center" }}>
      <div
        data-component-name="MainMenuBrandLogo"
        style={{
          display: "inline-block",
          width: "8em",
          height: "3.5em",
          background: `url("${orvelaLogo}") center / 100% no-repeat`,
          ...maybeInvert,
        }}
      />
    </div>
  );
}
