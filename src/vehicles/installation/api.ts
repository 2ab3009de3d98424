import type { ServerRecord } from '../../base/bus';
import { either, list, map, maybe, number, record, text } from '../../base/shapes';
import { ask, type FormFile, messageForm, type Query } from '../../net';

const picture = record({ img: text });
const pictures = list(either(record({ files: list(picture) }), picture));

/** A picture that shows how the tracker is fitted. */
export interface GuidePicture {
  img: string;
}
type Pictures = readonly (GuidePicture | { files: readonly GuidePicture[] })[];

/** The server wraps the pictures of a model in a list of one. */
export function picturesIn(answer: Pictures | null | undefined): readonly GuidePicture[] {
  const [first] = answer ?? [];
  return first && 'files' in first ? first.files : ((answer ?? []) as readonly GuidePicture[]);
}

const resources = record(
  {},
  {
    fnms: map(text),
    audUrl: text,
    vidId: text,
    instImages: maybe(pictures),
    dUrl: text,
    manual: text,
  },
);

/** What explains the installation in a vehicle of this model. */
export const fetchResources = (query: Query) =>
  ask({ path: '/gl/tarvo/faqs/getInstRsrcs', query, road: 'plain', shape: resources });

export const fetchPictures = (query: Query) =>
  ask<Pictures>({
    path: '/gl/tarvo/faqs/getInstallationImages',
    query,
    road: 'plain',
    isBare: true,
    shape: pictures,
  });

export const uploadPicture = (fields: Record<string, unknown>, image: FormFile) =>
  ask({
    method: 'POST',
    path: '/gl/tarvo/faqs/uploadUserInstImages',
    body: messageForm(fields, [image]),
    context: 'photo of a fitted tracker',
  });

/** A video that shows how something is done. */
export interface Tutorial {
  /** The key of what it is about. */
  category: number | string;
  ytvid: string;
  title: string;
  desc?: string;
}
export interface Tutorials {
  /** The titles of the categories. */
  cats?: Readonly<Record<string, string>>;
  tuts?: readonly Tutorial[];
}
const tutorial = record(
  { category: either(number, text), ytvid: text, title: text },
  { desc: text },
);

export const fetchTutorials = (hwTyp: number | null | undefined) =>
  ask<Tutorials>(
    {
      path: '/gl/app/tuts/getTarvoTuts',
      shape: record({}, { cats: map(text), tuts: list(tutorial) }),
      query: { hwTyp: hwTyp || undefined },
      road: 'plain',
      loader: true,
    },
    'SOMETHING_WRONG',
  );

interface Product {
  hwtyp?: number;
  wiredConf?: number;
  prodType?: number;
  /** How long the data plan runs that comes with it. */
  subs_months?: number;
  /** What sets it apart from others of its kind: "4G". */
  variant?: string;
}

export const fetchProduct = (imei: string) =>
  ask<Product>({
    role: 'qemHost',
    path: '/crm/users/users/getProductDetailsByImei',
    query: { imei },
    context: 'product of a tracker',
  });

interface Stage {
  vid: number;
  stage: number;
  status: number;
  reset?: boolean;
  /** One of `CALIBRATION_SKIP_TYPE`. */
  calibSkipTyp?: number;
}

export const sendStage = (body: Stage) =>
  ask({ method: 'POST', path: '/gl/users/vehicles/updateInstStage', body });

export const sendMapping = (body: Record<string, unknown>) =>
  ask<ServerRecord | undefined>({
    method: 'POST',
    path: '/gl/users/devices/mapdevice/',
    body,
    loader: true,
    context: 'mapdevice',
  });
