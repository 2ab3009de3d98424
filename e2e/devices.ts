/** The camera and the microphone of a browser. What the camera sees is a film of one picture. */
import { randomUUID } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { prepareZXingModule, type WriterOptions, writeBarcode } from 'zxing-wasm/writer';
import type { Flow, Stage } from './flow';
import { eventually } from './hands';

const WIDTH = 640;
const HEIGHT = 480;
const HEAD = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F30:1 Ip A1:1 C420jpeg\nFRAME\n`;

const engine = createRequire(import.meta.url).resolve('zxing-wasm/writer/zxing_writer.wasm');

async function filmOf(text: string, format: WriterOptions['format']): Promise<Buffer> {
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(readFileSync(engine)).buffer } });
  const { symbol } = await writeBarcode(text, { format });
  const scale = Math.floor(0.9 * Math.min(WIDTH / symbol.width, HEIGHT / symbol.height));
  const left = (WIDTH - symbol.width * scale) >> 1;
  const top = (HEIGHT - symbol.height * scale) >> 1;
  const light = Buffer.alloc(WIDTH * HEIGHT, 255);
  for (let y = 0; y < symbol.height * scale; y++) {
    for (let x = 0; x < symbol.width * scale; x++) {
      const dot = symbol.data[Math.floor(y / scale) * symbol.width + Math.floor(x / scale)]!;
      light[(top + y) * WIDTH + left + x] = dot;
    }
  }
  const colorless = Buffer.alloc(light.length / 2, 128);
  return Buffer.concat([Buffer.from(HEAD), light, colorless]);
}

/** Keeps what a page opens, so that one sees whether it is closed again. */
const keepTracks = `
  window.tracks = [];
  const { mediaDevices } = navigator;
  const open = mediaDevices.getUserMedia.bind(mediaDevices);
  mediaDevices.getUserMedia = async (wanted) => {
    const stream = await open(wanted);
    window.tracks.push(...stream.getTracks());
    return stream;
  };
`;

/** Has the camera see a code from the next time on that it is opened. */
export type ShowCode = (text: string, format: WriterOptions['format']) => Promise<void>;

/** A flow from the gallery or another page on, in a browser that has a camera and a microphone and may use them. */
export function withDevices(
  name: string,
  play: (page: Page, showCode: ShowCode, stage: Stage) => Promise<void>,
  path = '/?gallery',
): Flow {
  const film = join(tmpdir(), `tarvo-camera-${randomUUID()}.y4m`);
  return {
    name,
    switches: ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${film}`],
    async run(stage) {
      const { open, url } = stage;
      const page = await open('/favicon.svg', { permissions: ['camera', 'microphone'] });
      await page.addInitScript(keepTracks);
      await page.goto(url + path);
      const showCode: ShowCode = async (...code) => writeFileSync(film, await filmOf(...code));
      await play(page, showCode, stage).finally(() => rmSync(film, { force: true }));
    },
  };
}

/** Resolves once a device has been on, and all are off again. */
export const devicesRest = (page: Page) =>
  eventually('camera and microphone are off', () =>
    page.evaluate<boolean>(
      'tracks.length > 0 && tracks.every((track) => track.readyState === "ended") && tracks.splice(0).length > 0',
    ),
  );
