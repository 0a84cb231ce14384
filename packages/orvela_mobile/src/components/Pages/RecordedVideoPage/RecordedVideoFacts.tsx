import type { RecordedVideo } from "orvela_mobile/models/recorded_video";
import { DateTime } from "ov-components/DateTime";
import { IconHD, IconLocked } from "ov-components/Icons";
import { RecordedVideoPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/RecordedVideoPage";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";

/** The name, time, trigger and size of a recorded video. */
export function RecordedVideoFacts({ video }: { video: RecordedVideo }) {
  const words = useTexts(texts);
  const { name, recordedAt, trigger, size } = video.attributes;
  const resolution = video.getResolution() ?? "";
  return (
    <RichLabel
      label={name}
      description={
        <>
          {recordedAt && <DateTime value={recordedAt} format={words.recordedAtPattern} />}
          <div style={{ marginTop: "0.5em" }}>
            {trigger && <div>{template(words.trigger, { trigger })}</div>}
            {size && <div>{template(words.size, { size })}</div>}
            {(resolution || video.isHD()) && (
              <div>
                {template(words.resolution, { resolution })} {video.isHD() && <IconHD size="1.5em" />}
              </div>
            )}
            {video.get("protected") && (
              <div>
                <IconLocked /> {words.protected}
              </div>
            )}
          </div>
        </>
      }
    />
  );
}
