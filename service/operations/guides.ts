/*
 * Leads whoever fits a tracker to the right video, pictures, manual and spoken instructions, and
 * takes in photos of the finished work. The answer of getInstRsrcs is the hub: its audUrl, a
 * voice's folder and a name from fnms together form the path of the speech route, and dUrl with
 * manual that of the PDF. Changing one of these paths means changing its counterpart.
 */
import type { FastifyRequest } from 'fastify';
import { HOME_VIDEOS } from '../data/homeVideos';
import { INSTALLATION_MANUAL } from '../data/manual';
import { SPOKEN_GUIDES, type SpokenGuide } from '../data/spokenGuides';
import type { Feature } from '../kit/feature';
import { digits, optional, text } from '../kit/fields';
import { openOperation, operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { guideOf } from '../site/clips';
import { hasVoice, speak } from '../speech';
import type { World } from '../world';

const MOTORCYCLE = 1;
const FOUR_WIRES = 4;

/** The guide to the installation of such a tracker, by the `type` of its page. */
function guideTo(hwtyp = 1, wiredConf = 0, vtyp = 0): string | undefined {
  // For hwtyp 3, a vtyp of 1 gives guide 4, and a missing vtyp, which counts as 0, gives guide 5.
  // For hwtyp 1, or none at all, four wires or more give guide 7 and fewer give guide 1.
  if (hwtyp === 2) return guideOf(3);
  if (hwtyp === 3) return guideOf(vtyp === MOTORCYCLE ? 4 : 5);
  return guideOf(wiredConf >= FOUR_WIRES ? 7 : 1);
}

const model = { vmid: optional(digits), vmo: optional(digits), vtyp: optional(digits) } as const;

/**
 * Used both to announce the names and to find a file again, so the two can't drift apart. Keys
 * that differ just in case would share one file.
 */
const fileOf = (key: string) => `${key.toLowerCase()}.wav`;
const SPOKEN_FILES = Object.fromEntries(
  Object.keys(SPOKEN_GUIDES).map((key) => [key, fileOf(key)]),
);

const MANUAL = 'manual.pdf';
const MOUNTING = ['mounting-1.png', 'mounting-2.png', 'mounting-3.png'];
/** Where whoever asks finds the files. */
const filesFor = ({ hostname }: FastifyRequest, { filesPort }: World) =>
  `http://${hostname}:${filesPort}`;
const picturesAt = (files: string) =>
  MOUNTING.map((name) => ({ img: `${files}/pictures/${name}` }));

/** What explains a tracker to whoever fits it. */
export const guides: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/gl/tarvo/faqs/getInstRsrcs',
      query: {
        ...model,
        hwtyp: optional(digits),
        wiredConf: optional(digits),
        pid: optional(digits),
      },
      answer({ world, request, query: { hwtyp, wiredConf, vtyp } }) {
        const files = filesFor(request, world);
        return {
          fnms: SPOKEN_FILES,
          audUrl: `${files}/installation/speech`,
          dUrl: `${files}/installation`,
          manual: MANUAL,
          vidId: guideTo(hwtyp, wiredConf, vtyp),
          instImages: [{ files: picturesAt(files) }],
        };
      },
    }),
    openOperation({
      method: 'GET',
      path: '/installation/speech/:folder/:file',
      async answer({ request, reply }) {
        const { folder = '', file } = request.params as Record<string, string>;
        // Lower case loses the spelling of the key, so the name can't be turned back; the keys are
        // tried until one yields this file name.
        const key = Object.keys(SPOKEN_GUIDES).find((one) => fileOf(one) === file);
        // The folder names the voice. Both parts are checked before speak is called, as they come
        // straight from the address.
        if (!key || !hasVoice(folder)) return refuse('There is no such file.', 404);
        const bytes = await speak(SPOKEN_GUIDES[key as SpokenGuide][folder], folder);
        return reply.type('audio/wav').send(Buffer.from(bytes));
      },
    }),
    openOperation({
      method: 'GET',
      path: `/installation/${MANUAL}`,
      answer: ({ reply }) => reply.type('application/pdf').send(INSTALLATION_MANUAL),
    }),
    operation({
      method: 'GET',
      path: '/gl/tarvo/faqs/getInstallationImages',
      query: model,
      // Unlike most others, this answer stands alone.
      answer: ({ world, request, reply }) => reply.send(picturesAt(filesFor(request, world))),
    }),
    operation({
      method: 'POST',
      path: '/gl/tarvo/faqs/uploadUserInstImages',
      body: {
        vid: digits,
        vtyp: optional(digits),
        vmo: optional(digits),
        vmid: optional(digits),
        msg: text,
      },
      answer({ world, account, body: { vid }, files }) {
        // The result isn't needed: the call checks the vid against the account before any file is
        // kept.
        world.vehicleOf(account, vid);
        return files.map((file) => world.uploads.keep(file));
      },
    }),
    operation({
      method: 'GET',
      path: '/gl/app/tuts/getTarvoTuts',
      query: { hwTyp: optional(digits) },
      // The category follows from the place in HOME_VIDEOS: the first two are first steps and the
      // rest belong to every day. Reordering that list moves videos between the two.
      answer: () => ({
        cats: { 1: 'First steps', 2: 'Every day' },
        tuts: HOME_VIDEOS.map((video, index) => ({ ...video, category: index < 2 ? 1 : 2 })),
      }),
    }),
  ],
};
