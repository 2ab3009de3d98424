import type { Feature } from '../kit/feature';
import { fuel } from './fuel';
import { geography } from './geography';
import { live } from './live';
import { notices } from './notices';
import { pages } from './pages';
import { pictures } from './pictures';
import { scripts } from './scripts';
import { signin } from './signin';
import { signup } from './signup';
import { sync } from './sync';
import { tour } from './tour';
import { users } from './users';

export const FEATURES: readonly Feature[] = [
  signin,
  signup,
  users,
  tour,
  geography,
  scripts,
  sync,
  live,
  fuel,
  notices,
  pictures,
  pages,
];
