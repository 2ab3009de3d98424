import { phoneData } from '../../host';
import { Realm, syncRows } from '../../store';

/** Where the rides of a vehicle are kept, with all that was worked out about them. */
const TABLES = ['Rides', 'DailyRides', 'RideStats', 'DrivingEvents'] as const;

phoneData.plug({
  rides: {
    of: (vehicle) =>
      Object.fromEntries(
        TABLES.map((table) => [
          table,
          Realm.objects(table).filtered('vid == $0', vehicle).toJSON(),
        ]),
      ),
    bringBack(kept) {
      const records = kept as Readonly<Record<string, readonly object[]>>;
      for (const table of TABLES) syncRows(table, records[table] ?? [], { context: 'restore' });
    },
  },
});
