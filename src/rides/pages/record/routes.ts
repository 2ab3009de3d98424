/*
 * Registers the record page under a route that takes no parameters.
 */
import { definePages } from '../../../ui/navigation';
import { RideRecord } from './RideRecord';

declare module '../../../ui/navigation/routes' {
  interface Routes {
    RideRecord: undefined;
  }
}

definePages({ RideRecord });
