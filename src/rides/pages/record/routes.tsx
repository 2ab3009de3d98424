/*
 * Registers the record page, whose route takes no parameters, and plugs a phone map for the home
 * page into the shell.
 */
import { shellNeeds } from '../../../shell';
import { definePages } from '../../../ui/navigation';
import { phoneVehicle } from '../../own/phoneVehicle';
import { PhoneMap } from './PhoneMap';
import { RideRecord } from './RideRecord';

declare module '../../../ui/navigation/routes' {
  interface Routes {
    RideRecord: undefined;
  }
}

definePages({ RideRecord });
// The vehicle is looked up at each render, not once at registration.
shellNeeds.plug({ PhoneRideMap: () => <PhoneMap isHome vehicle={phoneVehicle()} /> });
