import { table } from '../engine/schema';

export const EmergencyContact = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    nm: 'text',
    /** Mobile number with its calling code. */
    cmob: 'text',
    vid: 'int',
    /** Country of the number. */
    ctrName: 'text',
  },
});

/** The user's rules for alerts: speed, geofences, safe parking. */
export const Triggers = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    nm: 'text',
    vids: 'int[]',
    ts: 'double',
    /** One of `CUSTOM_ALERT_TYPES`. */
    typ: 'int',
    /** What the rule says, as JSON; its fields depend on `typ`. */
    meta: 'text',
  },
});
