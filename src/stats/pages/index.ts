/** The screens of the statistics. They stand above rooms that use the managers of `stats/index.ts`. */
import './connect';
import './routes';
