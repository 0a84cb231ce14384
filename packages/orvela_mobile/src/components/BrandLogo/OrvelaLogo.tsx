import { useDarkMode } from "orvela_mobile/components/useDarkMode";
import orvelaLogo from "orvela_mobile/styl/images/orvela_logo.svg";

interface OrvelaLogoProps {
  /** The value of `data-component-name`, such as "MainMenuBrandLogo". */
  name: string;
  width: string;
  height: string;
}

/** The logo of the residential edition. It keeps its colours in dark mode. */
export function OrvelaLogo({ name, width, height }: OrvelaLogoProps) {
  const { maybeInvert } = useDarkMode();
  const background = `url("${orvelaLogo}") center / 100% no-repeat`;
  return (
    <div
      data-component-name={name}
      style={{ display: "inline-block", width, maxWidth: "100%", height, background, ...maybeInvert }}
    />
  );
}
