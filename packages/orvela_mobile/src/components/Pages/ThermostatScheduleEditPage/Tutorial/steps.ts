/** The steps of the tutorial, one for each gesture. The clips are recorded by `scripts/record_tutorial.mjs`. */
import type { ScheduleTutorial } from "ov-components/Locales/sections/orvela_mobile/pages/ScheduleTutorial";
import dragAlignedHandle from "./clips/drag-aligned-handle.mp4";
import dragArea from "./clips/drag-area.mp4";
import dragSinglePeriod from "./clips/drag-single-period.mp4";
import editPeriod from "./clips/edit-period.mp4";

export interface Step {
  caption: keyof typeof ScheduleTutorial;
  /** The video of the step. Without a video, a turning tablet is shown. */
  clip?: string;
  /** The aspect ratio of the video, to reserve its space while it is loading. */
  aspectRatio?: string;
}

const WEEK = "13 / 12";
const WEEK_AND_DIALOG = "5 / 6";

export const steps: Step[] = [
  { caption: "scroll", clip: dragArea, aspectRatio: WEEK },
  { caption: "dragAligned", clip: dragAlignedHandle, aspectRatio: WEEK },
  { caption: "dragSingle", clip: dragSinglePeriod, aspectRatio: WEEK },
  { caption: "rotate" },
  { caption: "editPeriod", clip: editPeriod, aspectRatio: WEEK_AND_DIALOG },
];
