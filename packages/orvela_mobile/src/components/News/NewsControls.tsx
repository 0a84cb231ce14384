import { useColors } from "ov-components/ColorsProvider";
import { IconThinChevronLeft, IconThinChevronRight } from "ov-components/Icons";
import { News as texts } from "ov-components/Locales/sections/orvela_mobile/News";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { Toggle } from "ov-components/Toggle";
import { prefixStyles } from "ov-components/utils/prefixStyles";

export interface NewsControlsProps {
  isShowNewsChecked: boolean;
  onShowNewsClicked: () => void;
  /** Opens the previous news item. Without this callback, the back arrow is disabled. */
  onBackArrowClicked?: () => void;
  onForwardArrowClicked?: () => void;
}

export function NewsControls(props: NewsControlsProps) {
  const { isShowNewsChecked, onShowNewsClicked, onBackArrowClicked, onForwardArrowClicked } = props;
  const { PRIMARY, TEXT_DISABLED } = useColors();
  const { showAtStartup, previousPage, nextPage } = useTexts(texts);
  const arrow = (onTap?: () => void) => ({
    disabled: !onTap,
    onTap,
    style: { ...styles.arrow, color: onTap ? PRIMARY : TEXT_DISABLED },
  });

  return (
    <div data-component-name="NewsControls" style={styles.row}>
      <div data-component-section="show-at-startup" style={styles.setting}>
        <Toggle checked={isShowNewsChecked} onChange={onShowNewsClicked} aria-label={showAtStartup} />
        <NoStyleButton data-component-section="label" onTap={onShowNewsClicked} style={styles.label}>
          {showAtStartup}
        </NoStyleButton>
      </div>
      <NoStyleButton aria-label={previousPage} {...arrow(onBackArrowClicked)}>
        <IconThinChevronLeft />
      </NoStyleButton>
      <NoStyleButton aria-label={nextPage} {...arrow(onForwardArrowClicked)}>
        <IconThinChevronRight />
      </NoStyleButton>
    </div>
  );
}

const styles = prefixStyles({
  row: { flex: "none", display: "flex", alignItems: "center", padding: "0.5em" },
  setting: { flex: "1 1 auto", display: "flex", alignItems: "center", minWidth: 0, paddingLeft: "0.25em" },
  label: { marginLeft: "0.5em", padding: "0.75em 0", fontSize: "0.8em", textAlign: "left" },
  arrow: { flex: "none", width: 44, height: 44, fontSize: "1.25em" },
});
