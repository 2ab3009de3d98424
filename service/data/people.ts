/*
 * Lists the accounts that can be used to sign in, each set up to show one situation. An entry
 * holds the plain facts of a person, and optional marks say where the account departs from the
 * ordinary: its standing, what is not verified, what it owns. Belongings are given as builders and
 * not as finished data, so nothing is dated until a calendar and the owner's id are handed in.
 */
import type { Calendar } from './calendar';
import { demonstration } from './demonstration';
import { friend, justFitted, oldAndNew, vehicles } from './households';
import type { Household } from './records';

/** How the servers treat an account's sign-in when it is not a plain one. */
export type Standing =
  'no password' | 'codes used up' | 'has to wait' | 'restorable' | 'limit reached';

/**
 * The optional fields describe exceptions, so an entry without them is an ordinary verified
 * account that owns nothing special.
 */
export interface Person {
  /**
   * The owner's id, unique in the list. It is of the same kind as the `uid` that the household
   * builders write into vehicles and plans.
   */
  idx: number;
  /** Numbers that begin with 5 belong to nobody in India. */
  cmob: string;
  /**
   * The addresses use domains reserved for examples, so mail to them reaches nobody.
   */
  eml: string;
  /**
   * Blanks at either end belong to the password. One account has them on purpose, so trimming the
   * value would spoil what it shows.
   */
  pwd: string;
  fn: string;
  ln: string;
  /**
   * Made of the first name in small letters, an underscore and the initial of the last name;
   * nothing here enforces it, so a new entry has to keep it distinct.
   */
  uh: string;
  /** What the account is for. */
  shows: string;
  /**
   * Left out for a plain sign-in. Each of the five standings is held by exactly one person below,
   * so removing that person leaves the case without an account.
   */
  standing?: Standing;
  /**
   * The type admits no `true`: a verified number is shown by leaving the field out. The same goes
   * for the email address below.
   */
  isMobileVerified?: false;
  isEmailVerified?: false;
  /**
   * Returns just the parts of a household that matter to the case, with dates counted from the
   * calendar it is given.
   */
  household?: (at: Calendar, uid: number) => Partial<Household>;
  /** Is asked to buy things, five seconds after each start. */
  hasOffers?: true;
  /** Where their rides by public transport belong; others get such an entry when their phone asks. */
  transport?: number;
}

/**
 * Ids and mobile numbers run in step: 1001 has the number ending in 01, and 1015 the one ending in
 * 15. The first person's number also stands among the contacts that `friend` builds for the shared
 * car, so the two have to change together.
 */
export const PEOPLE: readonly Person[] = [
  {
    idx: 1001,
    cmob: '+915555500001',
    eml: 'aarav@mail.example',
    pwd: 'pinkcity',
    fn: 'Aarav',
    ln: 'Sharma',
    uh: 'aarav_s',
    shows: 'the demonstration: motorcycle, car and scooter with trackers, a cycle without',
    household: demonstration,
    transport: 2005,
  },
  {
    idx: 1002,
    cmob: '+915555500002',
    eml: 'diya@mail.example',
    pwd: '',
    fn: 'Diya',
    ln: 'Meena',
    uh: 'diya_m',
    shows: 'a known number without a password: goes on by one-time code to sign-up',
    standing: 'no password',
  },
  {
    idx: 1003,
    cmob: '+915555500003',
    eml: 'kabir@mail.example',
    pwd: ' hawa mahal ',
    fn: 'Kabir',
    ln: 'Rathore',
    uh: 'kabir_r',
    shows:
      'a password that begins and ends with a blank; one vehicle, whose rides the phone records',
    household: vehicles.withoutTracker,
    transport: 2206,
  },
  {
    idx: 1004,
    cmob: '+915555500004',
    eml: 'isha@mail.example',
    pwd: 'pinkcity',
    fn: 'Isha',
    ln: 'Gupta',
    uh: 'isha_g',
    shows: 'a password, but a mobile number that is not verified; no vehicle',
    isMobileVerified: false,
  },
  {
    idx: 1005,
    cmob: '+915555500005',
    eml: 'rohan@mail.example',
    pwd: 'pinkcity',
    fn: 'Rohan',
    ln: 'Jain',
    uh: 'rohan_j',
    shows: 'all one-time codes used up',
    standing: 'codes used up',
  },
  {
    idx: 1006,
    cmob: '+915555500006',
    eml: 'sara@mail.example',
    pwd: '',
    fn: 'Sara',
    ln: 'Khan',
    uh: 'sara_k',
    shows: 'a code was sent a moment ago: has to wait for the next',
    standing: 'has to wait',
  },
  {
    idx: 1007,
    cmob: '+915555500007',
    eml: 'vivaan@mail.example',
    pwd: 'pinkcity',
    fn: 'Vivaan',
    ln: 'Agarwal',
    uh: 'vivaan_a',
    shows: 'a deleted account that can be restored',
    standing: 'restorable',
  },
  {
    idx: 1008,
    cmob: '+915555500008',
    eml: 'merge@example.com',
    pwd: 'pinkcity',
    fn: 'Anaya',
    ln: 'Choudhary',
    uh: 'anaya_c',
    shows: 'sign up with this email address to merge with it',
  },
  {
    idx: 1009,
    cmob: '+915555500009',
    eml: 'arjun@mail.example',
    pwd: 'pinkcity',
    fn: 'Arjun',
    ln: 'Saini',
    uh: 'arjun_s',
    shows: 'logged in on too many phones: refused with a link for help',
    standing: 'limit reached',
  },
  {
    idx: 1010,
    cmob: '+915555500010',
    eml: 'myra@mail.example',
    pwd: 'pinkcity',
    fn: 'Myra',
    ln: 'Bairwa',
    uh: 'myra_b',
    shows: 'no vehicle, an email address that is not verified',
    isEmailVerified: false,
  },
  {
    idx: 1011,
    cmob: '+915555500011',
    eml: 'reyansh@mail.example',
    pwd: 'pinkcity',
    fn: 'Reyansh',
    ln: 'Verma',
    uh: 'reyansh_v',
    shows: 'one vehicle with a wired tracker, no settings yet, no emergency contacts',
    household: vehicles.withoutContacts,
  },
  {
    idx: 1012,
    cmob: '+915555500012',
    eml: 'kiara@mail.example',
    pwd: 'pinkcity',
    fn: 'Kiara',
    ln: 'Singh',
    uh: 'kiara_s',
    shows: 'one vehicle whose tracker is half installed',
    household: vehicles.halfInstalled,
  },
  {
    idx: 1013,
    cmob: '+915555500013',
    eml: 'meera@tarvo.example',
    pwd: 'pinkcity',
    fn: 'Meera',
    ln: 'Joshi',
    uh: 'meera_j',
    shows: 'staff; shares the live location of her car with Aarav',
    household: friend,
  },
  {
    idx: 1014,
    cmob: '+915555500014',
    eml: 'veer@mail.example',
    pwd: 'pinkcity',
    fn: 'Veer',
    ln: 'Shekhawat',
    uh: 'veer_s',
    shows: 'a new tracker that calibrates the engine and shares internet, and one of the oldest',
    household: oldAndNew,
  },
  {
    idx: 1015,
    cmob: '+915555500015',
    eml: 'ishaan@mail.example',
    pwd: 'pinkcity',
    fn: 'Ishaan',
    ln: 'Bhati',
    uh: 'ishaan_b',
    shows: 'a tracker fitted three days ago: gets popups and an offer for its warranty',
    household: justFitted,
    hasOffers: true,
  },
];
