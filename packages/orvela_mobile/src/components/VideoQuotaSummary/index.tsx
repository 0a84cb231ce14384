import { showAlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { Account } from "orvela_mobile/models/account";
import { useColors } from "ov-components/ColorsProvider";
import { IconInfo } from "ov-components/Icons";
import { VideoQuotaSummary as texts } from "ov-components/Locales/sections/orvela_mobile/VideoQuotaSummary";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { Section } from "ov-components/Section";
import { StackedBars } from "ov-components/StackedBars";
import { Theme } from "ov-components/Theme";
import { TouchArea } from "ov-components/TouchArea";
import { lighten } from "ov-components/utils/colors";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { convertToStorageSizeString } from "./convertToStorageSizeString";
import { VideoQuotaWarning } from "./VideoQuotaWarning";

/** Shows the used storage for videos. Renders nothing if the account has no such data. */
export function VideoQuotaSummary({ account }: { account: Account }) {
  useChanges(account, "change");
  const words = useTexts(texts);
  const { PRIMARY, SECONDARY, TEXT_SECONDARY } = useColors();
  const {
    video_storage_quota: totalStorage,
    video_storage_used: allUsedVideoStorage,
    video_storage_saved: protectedVideoStorage,
  } = account.attributes;
  if (!isNumber(totalStorage) || !isNumber(allUsedVideoStorage) || !isNumber(protectedVideoStorage))
    return null;

  const total = convertToStorageSizeString(totalStorage);
  const explain = () =>
    showAlertDialog({
      message: (
        <ul style={styles.explanation}>
          <li>{template(words.totalStorage, { size: total.replace(" ", "\u00a0") })}</li>
          <li>{words.qualityAdvice}</li>
          <li>{words.deletionRule}</li>
        </ul>
      ),
    });
  const segment = (id: string, label: string, size: number, color: string) => ({
    id,
    label,
    value: convertToStorageSizeString(size),
    relativeSize: size,
    color,
  });

  return (
    <Section>
      <div data-component-name="VideoQuotaSummary">
        <div style={styles.heading}>
          {words.title}
          <NoStyleButton aria-label={words.explanation} onTap={explain} style={styles.info}>
            <TouchArea beside="-12px" />
            <IconInfo size="1.2em" />
          </NoStyleButton>
        </div>
        <StackedBars
          label={total}
          data={[
            segment("protected-storage", words.protected, protectedVideoStorage, PRIMARY),
            segment("used-storage", words.used, allUsedVideoStorage - protectedVideoStorage, SECONDARY),
            segment(
              "free-storage",
              words.free,
              totalStorage - allUsedVideoStorage,
              lighten(TEXT_SECONDARY, 0.25),
            ),
          ]}
        />
      </div>
      <VideoQuotaWarning {...{ totalStorage, allUsedVideoStorage, protectedVideoStorage }} />
    </Section>
  );
}

const isNumber = (value: unknown): value is number => typeof value === "number";

const styles = prefixStyles({
  heading: { ...Theme.Styles.flexLayout, justifyContent: "space-between", marginBottom: "0.5em" },
  info: { position: "relative", borderRadius: "50%", lineHeight: 0 },
  explanation: { listStyle: "disc", margin: 0, paddingLeft: "1.2em", fontSize: "0.9em", textAlign: "left" },
});
