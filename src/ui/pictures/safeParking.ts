/** The pictures of safe parking; some names mean another picture elsewhere. */

export { AbsentGf } from './art/geofence';
export { Bike, Car, IntroFourWheeler, IntroTwoWheeler, Shield } from './art/parking';
