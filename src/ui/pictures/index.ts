/** The pictures that screens share, by their names. Each is here from the day it is drawn. */

export { IconSVG, LogoSVG } from './art/brand';
export { AngleCalib, BluetoothBike } from './art/calibration';
export { Location, NoSharingDetails } from './art/places';
export { AmazonIcon, BatteryIconHorizontal, NimboSIM } from './art/small';
