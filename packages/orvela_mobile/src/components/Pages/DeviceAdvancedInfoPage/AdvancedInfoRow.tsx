import dayjs from "dayjs";
import advancedFormat from "dayjs/plugin/advancedFormat";
import type { AdvancedInfoItem, LoadedInfo } from "orvela_mobile/models/mixins/device_features/advanced_info";
import { useColors } from "ov-components/ColorsProvider";
import { DateTime } from "ov-components/DateTime";
import { DeviceAdvancedInfoPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/DeviceAdvancedInfoPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { Spinner } from "ov-components/Spinner";
import { prefixStyles } from "ov-components/utils/prefixStyles";

// Adds the format of ordinal numbers, such as "5th".
dayjs.extend(advancedFormat);

interface AdvancedInfoRowProps {
  item: AdvancedInfoItem;
  loaded: LoadedInfo;
  isLoading: boolean;
  /** Loads the item's value. Undefined while any item is loading. */
  onTap?: () => void;
}

/** A row with a value, a heading, or a value that is loaded with a tap. */
export function AdvancedInfoRow({ item, loaded, isLoading, onTap }: AdvancedInfoRowProps) {
  const { DIVIDER, LABEL, PRIMARY, TEXT } = useColors();
  const rowStyle = { ...styles.row, color: TEXT, borderBottom: `1px solid ${DIVIDER}` };
  const valueStyle = { ...styles.value, color: LABEL };

  if (item.load_link) {
    const isRead = loaded.value !== undefined;
    return (
      <NoStyleButton disabled={!onTap} onTap={onTap} style={{ ...styles.button, ...rowStyle }}>
        {isLoading && (
          <div style={styles.spinner}>
            <Spinner diameter={20} />
          </div>
        )}
        <div style={{ ...styles.heading, color: onTap ? PRIMARY : TEXT }}>{item.label}</div>
        <div style={valueStyle}>
          {isRead ? loaded.value : <i style={styles.invitation}>{item.load_link_label}</i>}
        </div>
        {loaded.value && loaded.time && (
          <div style={{ ...valueStyle, textAlign: "right" }}>
            <LastUpdated time={loaded.time} />
          </div>
        )}
      </NoStyleButton>
    );
  }
  return (
    <div style={rowStyle}>
      <div style={styles.heading}>{item.label ?? item.value}</div>
      {item.label && <div style={valueStyle}>{item.value}</div>}
    </div>
  );
}

function LastUpdated({ time }: { time: number }) {
  const { today, yesterday, earlier } = useTexts(texts).lastUpdated;
  const isFromDay = (day: dayjs.Dayjs) => day.isSame(time, "day");
  const isFromYesterday = isFromDay(dayjs().subtract(1, "day"));
  return (
    <DateTime value={time} format={isFromDay(dayjs()) ? today : isFromYesterday ? yesterday : earlier} />
  );
}

const styles = prefixStyles({
  row: { padding: "0.5em 0.1em" },
  button: { display: "block", width: "100%", textAlign: "left" },
  spinner: { float: "right" },
  heading: { margin: "0.25em 0.1em" },
  invitation: { fontStyle: "italic" },
  value: { fontSize: 15, whiteSpace: "pre-line" },
});
