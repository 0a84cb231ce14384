import { useDarkMode } from "orvela_mobile/components/useDarkMode";
import { Environment } from "orvela_mobile/environment";
import marlekLogo from "orvela_mobile/styl/images/marlek_commercial_logo.svg";
import quorvLogo from "orvela_mobile/styl/images/quorv_commercial_logo.svg";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface SilhouetteProps {
  logo: string;
  width: string;
  height: string;
  /** The value of `data-component-name`, such as "VantorLockScreenBrandLogo". */
  name?: string;
}

/** A logo in the brand's green. Only the shape of the picture is used. */
export function Silhouette({ logo, width, height, name }: SilhouetteProps) {
  const { maybeInvert } = useDarkMode();
  return (
    <div
      data-component-name={name}
      style={prefixStyles({
        width,
        maxWidth: "100%",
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

const makerLogo = Environment.isMarlekCommercial()
  ? { logo: marlekLogo, width: "13em", height: "4.5em" }
  : { logo: quorvLogo, width: "14em", height: "3.5em" };

/** The logo of the brand for which this build of the app is made. */
export function MakerSilhouette({ name }: { name?: string }) {
  return <Silhouette name={name} {...makerLogo} />;
}
