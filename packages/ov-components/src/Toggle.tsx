import { type ColorSet, useColors } from "ov-components/ColorsProvider";
import { Switch, type SwitchProps } from "ov-components/internal/Switch";
import { ACTIVE_DARKEN_AMOUNT } from "ov-components/Tappable";
import { UserAgent } from "ov-components/UserAgent";
import { lighten } from "ov-components/utils/colors";

interface ToggleProps {
  checked?: boolean;
  onChange?: (checked: boolean) => void;
  /**
   * Whether a tap switches the toggle. Set this to false if a tap on the whole row already does so. The handle can
   * still be dragged.
   */
  changeOnTap?: boolean;
  disabled?: boolean;
  "aria-label"?: string;
  /** Shows the toggle in the style of this platform, on any phone. */
  forceType?: "iOS" | "Android";
}

/** The on/off control of settings and forms. */
export function Toggle(props: ToggleProps) {
  const { checked = false, onChange = () => {}, changeOnTap, disabled, forceType } = props;
  const colors = useColors();
  const isIOS = forceType ? forceType === "iOS" : UserAgent.isIOS();
  return (
    <Switch
      {...(isIOS ? getIOSLook(colors) : getAndroidLook(colors))}
      checked={checked}
      onChange={onChange}
      changeOnTap={changeOnTap}
      disabled={disabled}
      aria-label={props["aria-label"] || undefined}
    />
  );
}

type Look = Partial<SwitchProps>;

function getIOSLook({ PRIMARY }: ColorSet): Look {
  return {
    handleDiameter: 22,
    height: 24,
    width: 40,
    activeBoxShadow: `0 0 2px 2px ${PRIMARY}`,
  };
}

function getAndroidLook({ PRIMARY }: ColorSet): Look {
  const shade = `rgba(0, 0, 0, ${ACTIVE_DARKEN_AMOUNT})`;
  return {
    handleDiameter: 20,
    height: 14,
    width: 36,
    onColor: lighten(PRIMARY, 0.275),
    onHandleColor: PRIMARY,
    boxShadow: `0 1px 2px 2px ${shade}`,
    activeBoxShadow: `0 0 0 5px ${shade}`,
  };
}
