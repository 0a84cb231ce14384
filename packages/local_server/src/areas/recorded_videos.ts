/** The recorded videos of a building, newest first. They nearly fill the account's storage. */
import { type Account, find, findBuilding } from "../account";
import { defineArea } from "../area";
import type { Device } from "../devices/device";
import { collectionLink } from "../links";
import { pictures } from "../media";
import { offerForm } from "../offer_form";
import { pageOfDays } from "../page_of_days";
import { MediaFile } from "../reply";
import { type Call, on } from "../router";

declare module "../account" {
  interface Building {
    videos: RecordedVideo[];
  }
}

interface RecordedVideo {
  id: number;
  name: string;
  created_at: string;
  /** The size of the video in megabytes. */
  size: number;
  quality: "hd" | "sd";
  trigger: string;
  /** Protects the video from being deleted when the storage is full. */
  write_protected: boolean;
}

const MEGABYTE = 1e6;
const VIDEO_COUNT = 45;
const HOURS_BETWEEN = 5;
const triggers = ["Motion", "Door opened", "Schedule"];

defineArea({
  startBuilding({ devices }) {
    const cameras = findCameras(devices);
    return { videos: cameras.length > 0 ? Array.from({ length: VIDEO_COUNT }, (_, i) => record(i)) : [] };

    function record(i: number): RecordedVideo {
      const camera = cameras[i % cameras.length];
      const number = VIDEO_COUNT - i;
      return {
        id: camera.id * 1000 + number,
        name: `${camera.name} ${number}`,
        created_at: new Date(Date.now() - i * HOURS_BETWEEN * 3_600_000).toISOString(),
        ...(i % 2 ? { quality: "sd", size: 84 } : { quality: "hd", size: 150 }),
        trigger: triggers[i % triggers.length],
        write_protected: i % 5 === 2,
      };
    }
  },
  links: {
    building({ id, devices, videos }) {
      const href = `/mobile/houses/${id}/videos`;
      const list = { ...collectionLink("video", href, []), data: listPage(href, videos) };
      return { child: findCameras(devices).length > 0 ? [list] : [] };
    },
  },
});

const findCameras = (devices: Device[]) => devices.filter(({ type }) => type === "camera");

const listPage = (href: string, videos: RecordedVideo[], query?: URLSearchParams) =>
  pageOfDays("video", href, videos.map(describe), ({ created_at }) => created_at, query);

const describe = ({ id, size, ...video }: RecordedVideo) => ({
  ...video,
  size: `${size} MB`,
  resolution: video.quality === "hd" ? "1280 × 720" : "640 × 360",
  media_type: "video/mp4",
  aspect_ratio: 16 / 9,
  thumbnail: `/feeds/thumbnails/${id % pictures.length}`,
  _links: { self: { href: `/mobile/videos/${id}` }, edit: editForm({ video: id }) },
});

/** Returns how much storage all videos use, and how much of it protected videos use, in bytes. */
export function measureVideos({ buildings }: Account) {
  const all = buildings.flatMap(({ videos }) => videos);
  const sum = (videos: RecordedVideo[]) => videos.reduce((total, { size }) => total + size * MEGABYTE, 0);
  return { used: sum(all), saved: sum(all.filter(({ write_protected }) => write_protected)) };
}

const findVideo = ({ account, params }: Call) =>
  find(
    account.buildings.flatMap(({ videos }) => videos),
    ({ id }) => id === Number(params.video),
    "video",
  );

const editForm = offerForm({
  path: "/mobile/videos/:video/edit",
  commitTo: "PUT /mobile/videos/:video",
  title: "Edit Video",
  fields(call) {
    const { name, write_protected } = findVideo(call);
    return [
      { name: "name", label: "Name", type: "text", value: name, required: true, maxLength: 40 },
      { name: "write_protected", label: "Protected", type: "boolean", value: write_protected },
    ];
  },
  commit: (values, call) => void Object.assign(findVideo(call), values),
});

on("GET /mobile/houses/:building/videos", (call) =>
  listPage(call.path, findBuilding(call).videos, call.query),
);

on("GET /mobile/videos/:video", (call) => describe(findVideo(call)));

on("DELETE /mobile/videos/:video", (call) => {
  const video = findVideo(call);
  for (const building of call.account.buildings) {
    building.videos = building.videos.filter((other) => other !== video);
  }
  return {};
});

on(
  "GET /feeds/thumbnails/:picture",
  ({ params }) => new MediaFile("image/jpeg", pictures[Number(params.picture)]),
);
