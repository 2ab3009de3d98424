import type { BarcodeDetector } from 'barcode-detector/ponyfill';
import { Asset } from 'expo-asset';
import { CL } from '../../base/services';
import type { ScannedCode } from './types';

/** Between two looks, in ms. */
const PAUSE = 200;

/** The reader's engine comes with the application, and only when a code is to be read. */
async function openReader(): Promise<BarcodeDetector> {
  const [{ BarcodeDetector, prepareZXingModule }, engine] = await Promise.all([
    import('barcode-detector/ponyfill'),
    import('zxing-wasm/reader/zxing_reader.wasm'),
  ]);
  const reply = await fetch(Asset.fromModule(engine.default).uri);
  if (!reply.ok) throw new Error(`The reader for codes did not come: ${reply.status}`);
  prepareZXingModule({ overrides: { wasmBinary: await reply.arrayBuffer() } });
  return new BarcodeDetector();
}

let reader: BarcodeDetector | undefined;

async function readCodes(video: HTMLVideoElement): Promise<ScannedCode[]> {
  reader ??= await openReader();
  if (video.readyState < video.HAVE_CURRENT_DATA) return [];
  const codes = await reader.detect(video);
  return codes.map(({ rawValue, format }) => ({ data: rawValue, type: format.toUpperCase() }));
}

/** Tells of every code that a video shows, again and again, until the answer is called. */
export function watchCodes(video: HTMLVideoElement, tell: (code: ScannedCode) => void): () => void {
  let isOver = false;
  let hasFailed = false;
  const look = async () => {
    const codes = await readCodes(video).catch((error) => {
      if (!hasFailed) CL.logException('Codes can’t be read', error);
      hasFailed = true;
      return [];
    });
    for (const code of codes) if (!isOver) tell(code);
    if (!isOver) setTimeout(look, PAUSE);
  };
  look();
  return () => {
    isOver = true;
  };
}
