/** The screens of past rides and of shares. They build on the live map, which builds on the managers. */
import './day/routes';
import './label/connect';
import './list/routes';
import './record/routes';
import './shared/routes';
