import { Realm, type Row, syncRows } from '../../store';
import { kindOf, vehicleType } from '../../store/constants';
import { currentUser, selectedVehicle } from '../../store/selected';
import { fetchPrice } from './api';
import { cityPrices, fillsOf } from './figures';

const DAY = 86_400_000;

/** Whoever has noted a fill-up knows the price better than a list of cities does. */
function isWanted(vehicle: Pick<Row<'Bikes'>, 'idx'> | undefined): boolean {
  if (vehicle) return !fillsOf(vehicle.idx).length;
  return Realm.objects('FuelLogs').length < Realm.objects('Bikes').length;
}

/** What runs on fuel. */
const typesWithTank = vehicleType.map(({ idx }) => idx).filter((typ) => kindOf(typ).fuels);

/** Keeps what fuel costs in the user's city, asked for once a day, for vehicles without a fill-up. */
export async function getLatestPrice(vehicle = selectedVehicle()): Promise<void> {
  const user = currentUser();
  const known = cityPrices().at(0);
  if (!user?.cName || !isWanted(vehicle)) return;
  // A clock that ran ahead says nothing of when that was.
  const age = known ? Date.now() - known.requestedTs : -1;
  if (age >= 0 && age <= DAY) return;

  const { idx, cName: cname, cid } = user;
  const { ok, data } = await fetchPrice(cname, cid, vehicle ? [vehicle.typ] : typesWithTank);
  const isNews = ok && data.frate && data.fdt !== cityPrices().at(0)?.fdt;
  if (!isNews || currentUser()?.idx !== idx) return;
  const { fdt, frate } = data;
  const price = { fdt, frate, cname, cid, requestedTs: Date.now() };
  syncRows('CityFuelPrices', [price], { context: 'city fuel price' });
}
