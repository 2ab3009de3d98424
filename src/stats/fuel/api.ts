import { list, maybe, number, record } from '../../base/shapes';
import { type Outcome, type RequestOptions, request } from '../../net';
import type { FuelEntry } from './entries';

/** What a fill-up from the server has to have; the store checks the rest of it. */
const isFuelLog = record({ idx: number, vid: number, fdt: number }, { mlg: number });

/** Also the names under which changes wait for the next connection. */
export const ADD_PATH = '/gl/users/fuelLogv2/addfuellog';
export const EDIT_PATH = '/gl/users/fuelLogv2/editfuellog';
export const DELETE_PATH = '/gl/users/fuelLogv2/deletefuellog';

const post = <T>(path: string, body: unknown, more?: Partial<RequestOptions<T>>) =>
  request<T>({ method: 'POST', path, body, ...more });

/** Where a vehicle was when it was filled up. */
export interface FillPlace {
  lat: number;
  lng: number;
  ts: number;
  address: string;
}

const body = ({ vid, fcost, frate, fdt, odo, tfull }: FuelEntry) => {
  return { vid, fcost, frate, fdt, odo, tfull };
};

export const sendNew = (entry: FuelEntry, loc_info?: FillPlace) =>
  post(ADD_PATH, { ...body(entry), isValidFl: entry.isValidFl, loc_info });

export const sendChange = (entry: FuelEntry & { idx: number }) =>
  post(EDIT_PATH, { ...body(entry), idx: entry.idx });

export const sendDeletion = ({ idx, vid }: { idx: number; vid: number }, loader = false) =>
  post(DELETE_PATH, { idx, vid }, { loader });

export const fetchFuelLogs = (fid: number) =>
  request({ path: '/gl/users/fuelLog/getAllFuelLogs', query: { fid }, shape: list(isFuelLog) });

/** The fill-ups that an answer tells of: one record, or a list that may have holes. */
export const fuelLogsIn = ({ data }: Outcome<unknown>) => [data].flat().filter(isFuelLog);

export const saveTankCapacity = (vid: number, tcap: number) =>
  request({
    method: 'PATCH',
    path: '/gl/users/vehicles/addfueltankcapacity',
    body: { vid, tcap },
    loader: true,
    shape: record({ vid: number, tcap: number }),
  });

export const addMileage = (vid: number, mlg: number) =>
  post(
    '/gl/users/vehicles/addMileage',
    { vid, mlg },
    { loader: true, shape: record({ ts: number, vid: number, mlg: number }) },
  );

export const addOdoReading = (reading: { ts: number; odo: number; vid: number }) =>
  post('/gl/users/odo/addOdoReading', reading, {
    loader: true,
    shape: maybe(record({}, { odots: number, odo: number })),
  });

export const fetchPrice = (
  city: string,
  cid: number | null | undefined,
  types: readonly number[],
) => {
  const query = new URLSearchParams({ city, ...(cid != null && { cid: String(cid) }) });
  for (const type of types) query.append('vtyp', String(type));
  return request({
    path: `/gl/users/fuelLogv2/getFuelPrice?${query}`,
    road: 'plain',
    shape: record({ fdt: number, frate: number }),
  });
};
