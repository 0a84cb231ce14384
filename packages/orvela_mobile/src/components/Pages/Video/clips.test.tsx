import { history } from "orvela_mobile/history";
import { RecordedVideo } from "orvela_mobile/models/recorded_video";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { recordClip } from "ov-components/testing/recordClip";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const getVideo = () => document.querySelector("video");
const isPlaying = () => document.querySelector<HTMLElement>("[data-is-playing]")?.dataset.isPlaying;

async function openClip(url: string) {
  server.misbehave("hd_url", { body: JSON.stringify({ url }) });
  await open();
  const record = {
    name: "Delivery",
    media_type: "video/mp4; codecs=avc1",
    _links: { self: { href: `${server.address}/mobile/videos/1` } },
  };
  history.push("/app/video-feed", { model: new RecordedVideo(record, { parse: true }) });
}

test("the page of a recorded video stays open at the end, and the video can be played again", async () => {
  await openClip(await recordClip());
  await expect.poll(() => getVideo()?.ended).toBe(true);
  const video = getVideo();
  await expect.poll(isPlaying).toBe("false");
  expect(history.location.pathname).toBe("/app/video-feed");

  await tap(page.getByLabelText("Play"));
  await expect.poll(isPlaying).toBe("true");
  await tap(page.getByLabelText("Pause"));
  await expect.poll(() => video?.paused).toBe(true);
  expect(getVideo()).toBe(video);
  expect(server.requests.some(({ path }) => /stop/i.test(path))).toBe(false);
});

test("if a recorded video can't be played, its page closes and a message is shown", async () => {
  await openClip("data:video/mp4,nothing");
  await expect.element(page.getByText("There was an error opening the video feed.").first()).toBeVisible();
  expect(history.location.pathname).toBe("/app/home");
});
