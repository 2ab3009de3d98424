/** The pictures that screens share, by their names. Each is here from the day it is drawn. */

export { ActivationPending } from './art/activation';
export { BatteryIcon, BatteryIconHorizontal } from './art/batteries';
export { IconSVG, LogoSVG } from './art/brand';
export { AngleCalib, BikeIllustration, EngineOff, EngineOn } from './art/calibration';
export {
  BTConnect,
  BTConnectCar,
  BTConnected,
  BTError,
  Gallery,
  UploadDevImage,
} from './art/connecting';
export { BlushEmoji, FoldedHandsEmoji, FrownEmoji, StarStruckEmoji } from './art/emojis';
export { BluetoothBike, BluetoothCar, EngineBike, EngineCar } from './art/engineStart';
export {
  ExploreApp,
  InstallWithMechanic,
  InstallYourself,
  MapDevice,
  type Product,
  ProductPicture,
  SubscriptionStarted,
  Wiring,
} from './art/fitting';
export { AutoRickshaw, FourWheeler, HeavyVehicle, TwoWheeler } from './art/fromAbove';
export { GeofenceSVG } from './art/geofence';
export { Chevrons, RideSection } from './art/hints';
export {
  GPSFixed,
  InstallationDone,
  MechanicRecommended,
  NeedHelp,
} from './art/installation';
export { Insured } from './art/insurance';
export {
  BTAccess,
  BTTethering,
  BTUnpair,
  Internet,
  TetheringIntro,
} from './art/internetSharing';
export { Location } from './art/location';
export { MadeWithLove } from './art/madeWithLove';
export { AmazonIcon, FlipkartIcon } from './art/marketplaces';
export { WirelessNoNotif, WirelessNoNotifOcean } from './art/noNotifications';
export { AlertIcon, InfoIcon, NoDataIcon, NoGraphIcon } from './art/notices';
export { ObdPort } from './art/obdPort';
export { OverspeedSVG } from './art/overspeed';
export { BillBottomBG, BillTopBG, DocumentBottomBG, DocumentTopBG, Shield } from './art/papers';
export { BirthdayCake, DiwaliIcon } from './art/party';
export {
  BluetoothIOS,
  DiscoveryIOS,
  HotspotIOS,
  PairingIOS,
  TetheringAndroid,
  TetheringIOS,
} from './art/phoneSettings';
export { Relay } from './art/relay';
export { RoadBike, RoadCar } from './art/road';
export { ActivationSupport, FeedbackSVG, SmartBikeBanner, SpeedAlertImage } from './art/scenes';
export { NoSharingDetails, SharedPlaceholder } from './art/sharing';
export { BlockedSim, SimDisable, SubscriptionExp, VMIntroImage } from './art/sim';
export {
  AverageSpeedIcon,
  CarbonSavedIcon,
  DistanceIcon,
  DurationIcon,
  FuelConsumedIcon,
  LeanAngleIcon,
  RupeesIcon,
  TopSpeedIcon,
} from './art/statistics';
export { AppStoreIcon, DataPlanIcon, ImageIcon, PlayStoreIcon } from './art/stores';
export { PendingIssueSVG } from './art/support';
export {
  AllTrackers,
  BraskInstall,
  BraskSIM,
  NimboSIM,
  ProductsIcon,
  WiredTracker,
} from './art/trackers';
export { TravellingBike, TravellingCar } from './art/travelling';
export { VMCallImage } from './art/voiceCall';
export { WaitLocationIcon, WaitNotificationIcon, WaitRideIcon } from './art/waiting';
export { LowBatteryOrDischargedWL, LowBatteryWL, NoFuelWL, SimBlocked } from './art/wall';
export {
  Calibrating,
  Confetti,
  Connecting,
  Locating,
  ShieldTick,
  Speaking,
} from './moving';
export { TetheringStatus } from './TetheringStatus';
