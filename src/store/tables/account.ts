import { table } from '../engine/schema';

/** The signed-in user: one row. */
export const User = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    /** The handle chosen at sign-up. */
    uh: 'text',
    /** First name. */
    fn: 'text',
    /** Country, state and city by their geographic ids. */
    ctrid: 'int?',
    sid: 'int?',
    cid: 'int?',
    /** Middle name. */
    mn: 'text?',
    /** Last name. */
    ln: 'text?',
    eml: 'text?',
    /** The e-mail address is verified. */
    emv: 'bool?',
    isa: 'bool?',
    /** Mobile number with its calling code. */
    cmob: 'text',
    /** Without it start-up finds no user. */
    isCurr: 'bool',
    /** Blood group, by its place in the list of choices. */
    blod: 'int?',
    /** Postal address. */
    add: 'text?',
    dob: 'int?',
    hdv: 'bool?',
    /** The selected vehicle. */
    selVeh: 'int?',
    /** The mobile number is verified. */
    mbv: { type: 'bool', default: false },
    /** The vehicle selected on the fuel screens. */
    selFuelVeh: 'int?',
    ctrName: 'text?',
    sName: 'text?',
    cName: 'text?',
    isSosOff: 'bool?',
    /** When the profile was last updated. */
    uts: 'int?',
    /** Profile picture, as a path on the image server. */
    dp: 'text?',
    /** Given when the user joins a dealer with a referral code. */
    subId: 'int?',
    /** The referral step is still to come. */
    showReferralPage: 'bool?',
    /** When the user's support issues were last in step with the server. */
    syncIssueTs: 'int?',
  },
});

export const UserSettings = table({
  primaryKey: 'uid',
  fields: {
    uid: 'int',
    /** Language of voice calls. */
    lang: 'int',
    /** Language of the application. */
    alang: 'int',
    /** The account type, one of `PROFILE_TYPE`. */
    atyp: 'int?',
    /** When the account type that the user pays for began, in epoch milliseconds. */
    prosdt: 'int?',
    /** When the product that the user pays for ends, in epoch milliseconds. */
    fsSed: 'int?',
    rideState: 'bool?',
  },
});

/** What the user has asked support. */
export const UserIssues = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    cdt: 'int',
    vid: 'int?',
    itype: 'int?',
    title: 'text?',
    desc: 'text?',
    /** The booked time for a call. */
    apptFrom: 'int?',
    apptTo: 'int?',
    /** Opens the issue's booking page. */
    tkn: 'text?',
  },
});
