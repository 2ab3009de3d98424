/*
 * Gathers the features of the modules beside it, together with site and tiles, into a single list.
 * A feature bundles operations, which answer HTTP requests, and actions, which receive what a
 * phone sends, so code that walks this list needs to know none of the modules by name.
 */
import type { Feature } from '../kit/feature';
import { site } from '../site';
import { tiles } from '../tiles';
import { chats } from './chats';
import { documents } from './documents';
import { emergency } from './emergency';
import { fuel } from './fuel';
import { garage } from './garage';
import { geography } from './geography';
import { guides } from './guides';
import { help } from './help';
import { insurance } from './insurance';
import { live } from './live';
import { notices } from './notices';
import { offers } from './offers';
import { pictures } from './pictures';
import { profile } from './profile';
import { purchases } from './purchases';
import { reviews } from './reviews';
import { rides } from './rides';
import { safety } from './safety';
import { scripts } from './scripts';
import { setup } from './setup';
import { sharing } from './sharing';
import { shell } from './shell';
import { signin } from './signin';
import { signup } from './signup';
import { statistics } from './statistics';
import { sync } from './sync';
import { tour } from './tour';
import { trackers } from './trackers';
import { users } from './users';
import { vehicles } from './vehicles';

/**
 * A new feature needs its import and an entry here; the import alone adds nothing to the list. The
 * readonly type stops changes at compile time, but the array isn't frozen when the program runs.
 */
export const FEATURES: readonly Feature[] = [
  signin,
  signup,
  users,
  setup,
  profile,
  insurance,
  purchases,
  offers,
  help,
  reviews,
  shell,
  tour,
  geography,
  scripts,
  sync,
  live,
  sharing,
  rides,
  statistics,
  fuel,
  notices,
  pictures,
  documents,
  safety,
  emergency,
  site,
  vehicles,
  trackers,
  garage,
  guides,
  tiles,
  chats,
];
