import { table } from '../engine/schema';

export const Documents = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    cdt: 'int',
    vid: 'int?',
    /** One of `DOCUMENT_TYPES`. */
    type: 'int',
    /** Small pictures of the pages, once there are any. */
    thumbnails: 'text?[]',
    docNm: 'text',
    /** Expiry date. */
    expDt: 'int?',
    /** The pages. */
    files: 'text[]',
    /** When it falls due (`ts`, in ms), and whether the user has seen it (`userAck`). */
    reminder: 'dictionary',
  },
});

/** Bills for servicing and accessories. */
export const Bills = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    cdt: 'int',
    vid: 'int',
    /** One of `BILL_TYPES`. */
    type: 'int',
    title: 'text',
    shopName: 'text?',
    shopContact: 'text?',
    billDt: 'int',
    /** In rupees. */
    billAmt: 'int',
    files: 'text[]',
    /** End of the warranty. */
    warrDt: 'int?',
    /** Remind after a time, and after a distance. */
    durReminder: 'int?',
    dstReminder: 'int?',
    /** As for documents. */
    reminder: 'dictionary',
  },
});

/** Health and vehicle insurances that the user entered. */
export const Insurance = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    /** 1 the user's health, 2 a vehicle. */
    ityp: 'int',
    vid: 'int?',
    /** The insurer. */
    iprov: 'int',
    /** Insurance and policy number. */
    ino: 'text',
    ipol: 'text?',
    /** The insurer's name. */
    iprovnm: 'text',
  },
});

export const AccidentInsurance = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    /** The insured person. */
    nm: 'text?',
    dob: 'int?',
    gender: 'text?',
    /** The nominee, and how they are related. */
    nomNm: 'text?',
    nomRltn: 'text?',
    appliedTs: 'int?',
    approvedTs: 'int?',
    policyNo: 'text?',
    provider: 'text?',
    validTill: 'int?',
  },
});
