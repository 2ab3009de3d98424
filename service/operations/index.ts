import type { Feature } from '../kit/feature';
import { site } from '../site';
import { tiles } from '../tiles';
import { emergency } from './emergency';
import { fuel } from './fuel';
import { garage } from './garage';
import { geography } from './geography';
import { guides } from './guides';
import { help } from './help';
import { live } from './live';
import { notices } from './notices';
import { offers } from './offers';
import { pictures } from './pictures';
import { profile } from './profile';
import { purchases } from './purchases';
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

export const FEATURES: readonly Feature[] = [
  signin,
  signup,
  users,
  setup,
  profile,
  purchases,
  offers,
  help,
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
  safety,
  emergency,
  site,
  vehicles,
  trackers,
  garage,
  guides,
  tiles,
];
