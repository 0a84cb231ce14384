import { sleep } from "ov-components/utils/sleep";

/** Records a video of a blinking square, which lasts half a second, and returns its URL. */
export async function recordClip() {
  const canvas = document.createElement("canvas");
  const context = canvas.getContext("2d") as CanvasRenderingContext2D;
  const recorder = new MediaRecorder(canvas.captureStream(30));
  const clip = new Promise<Blob>((resolve) => {
    recorder.ondataavailable = ({ data }) => resolve(data);
  });
  recorder.start();
  for (let frame = 0; frame < 15; frame++) {
    context.fillStyle = frame % 2 ? "navy" : "white";
    context.fillRect(0, 0, 100, 100);
    await sleep(33);
  }
  recorder.stop();
  return URL.createObjectURL(await clip);
}
