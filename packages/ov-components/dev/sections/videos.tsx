import { VideoControls } from "ov-components/Video/VideoControls";
import type { ReactNode } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Videos";

const nothing = () => {};

export function Samples() {
  return (
    <SampleRow>
      <Sample name="A recorded video that plays" wide>
        <Picture>
          <VideoControls
            play={{ disabled: true, onTap: nothing }}
            pause={{ onTap: nothing }}
            stop={{ onTap: nothing }}
          />
        </Picture>
      </Sample>
      <Sample name="A camera that records" wide>
        <Picture>
          <VideoControls
            stop={{ onTap: nothing }}
            record={{ active: true, onTap: nothing }}
            screenshot={{ onTap: nothing }}
          />
        </Picture>
      </Sample>
    </SampleRow>
  );
}

function Picture({ children }: { children: ReactNode }) {
  return <div style={{ position: "relative", height: 120, backgroundColor: "slategray" }}>{children}</div>;
}
