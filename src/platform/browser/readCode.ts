import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import decoder from 'zxing-wasm/reader/zxing_reader.wasm';

/** Enough for a code that fills a quarter of the picture, and quick to search. */
const LONGER_SIDE = 640;

// By itself the package would fetch its decoder from a public host.
prepareZXingModule({ overrides: { locateFile: () => decoder } });

const context = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

/** The text of the QR code in the current picture, if there is one. */
export async function readCode(video: HTMLVideoElement) {
  const { videoWidth, videoHeight } = video;
  if (!videoWidth || !videoHeight) return undefined; // the first picture is still to come
  const scale = Math.min(1, LONGER_SIDE / Math.max(videoWidth, videoHeight));
  const width = Math.round(videoWidth * scale);
  const height = Math.round(videoHeight * scale);
  Object.assign(context.canvas, { width, height });
  context.drawImage(video, 0, 0, width, height);
  const [code] = await readBarcodes(context.getImageData(0, 0, width, height), { formats: ['QRCode'], maxNumberOfSymbols: 1 });
  return code?.text;
}
