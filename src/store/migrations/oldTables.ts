/** Forms that tables had in older versions only, with what the steps still read. */
import { table } from '../engine/schema';
import { schema } from '../tables';

const { EmergencyContact, LastSeen, RideShare, SharedWithMe, User } = schema;

/** The points of rides. */
export const Events = table({
  primaryKey: 'eKey',
  fields: {
    eKey: 'text',
    rideid: { type: 'int', indexed: true },
    ts: { type: 'int', indexed: true },
    devid: 'int',
    lat: 'float',
    lng: 'float',
    alt: 'float',
    spd: 'float',
    brg: 'float',
    hepe: 'float',
    vepe: 'float',
    ang: 'float',
    temp: 'float',
    motion: 'bool',
    ignition: 'bool',
    mainPower: 'bool',
    relayState: 'bool',
  },
});

/** Mobile numbers stood without their calling code. */
export const numbersWithoutCode = {
  User: table({ ...User, fields: { ...User.fields, mob: 'text?' } }),
  EmergencyContact: table({
    ...EmergencyContact,
    fields: { ...EmergencyContact.fields, mob: 'text?' },
  }),
};

/** Positions came from a device. */
export const LastSeenOfDevice = table({
  ...LastSeen,
  fields: { ...LastSeen.fields, devid: 'int?' },
});

/** A share held a single ride, or 0 for a live position. */
const { live: _, ...rideShareFields } = RideShare.fields;
export const sharesOfOneRide = {
  RideShare: table({ ...RideShare, fields: { ...rideShareFields, rid: 'int' } }),
  SharedWithMe: table({ ...SharedWithMe, fields: { ...SharedWithMe.fields, rid: 'int' } }),
};
