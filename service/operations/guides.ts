import { HOME_VIDEOS } from '../data/homeVideos';
import type { Feature } from '../kit/feature';
import { digits, optional, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { guideOf } from '../site/clips';

const MOTORCYCLE = 1;
const FOUR_WIRES = 4;

/** The guide to the installation of such a tracker, by the `type` of its page. */
function guideTo(hwtyp = 1, wiredConf = 0, vtyp = 0): string | undefined {
  if (hwtyp === 2) return guideOf(3);
  if (hwtyp === 3) return guideOf(vtyp === MOTORCYCLE ? 4 : 5);
  return guideOf(wiredConf >= FOUR_WIRES ? 7 : 1);
}

const model = { vmid: optional(digits), vmo: optional(digits), vtyp: optional(digits) } as const;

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
      answer: ({ query: { hwtyp, wiredConf, vtyp } }) => ({
        fnms: {},
        vidId: guideTo(hwtyp, wiredConf, vtyp),
        instImages: [],
      }),
    }),
    operation({
      method: 'GET',
      path: '/gl/tarvo/faqs/getInstallationImages',
      query: model,
      // Unlike most others, this answer stands alone.
      answer: ({ reply }) => reply.send([]),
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
        world.vehicleOf(account, vid);
        return files.map((file) => world.uploads.keep(file));
      },
    }),
    operation({
      method: 'GET',
      path: '/gl/app/tuts/getTarvoTuts',
      query: { hwTyp: optional(digits) },
      answer: () => ({
        cats: { 1: 'First steps', 2: 'Every day' },
        tuts: HOME_VIDEOS.map((video, index) => ({ ...video, category: index < 2 ? 1 : 2 })),
      }),
    }),
  ],
};
