/** The screens of past rides and of shares. They build on the live map, which builds on the managers. */
import './connect';
import './day/routes';
import './list/routes';
import './record/routes';
import './shares/routes';

export { followSelectedForFalls } from './record/watchForFalls';
