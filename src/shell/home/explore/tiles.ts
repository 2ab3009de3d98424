import type { GlyphName } from '../../../base/glyphs';
import { Insurance } from '../../../documents';
import { tellsTethering } from '../../../host';
import { AppConfig } from '../../../host/config';
import { analyticsEvents } from '../../../log';
import { getAppUpdatesUrl } from '../../../net/http/genericParams';
import { openSubscriptionRenewal, openWarrantyRenewal } from '../../../shop';
import { Realm, type Row, type Values } from '../../../store';
import {
  energyOf,
  OTA_COMMAND_FIRMWARE_VERSION,
  PRODUCTS,
  REALM_KEY_VALUE_KEYS,
  vehConventions,
  WEB_VIEW_TYPE,
} from '../../../store/constants';
import type { LabelKey } from '../../../store/labels';
import { trackerOf } from '../../../store/trackers';
import { ONE_DAY_MS } from '../../../texts/dateTime';
import { openPage } from '../../../ui/navigation';
import { Users } from '../../../users';
import { Devices } from '../../../vehicles';
import { shellNeeds } from '../../needs';

const KEYS = REALM_KEY_VALUE_KEYS;
const events = analyticsEvents.button_click;

/** What the tiles follow from. */
interface Explored {
  vehicle: Values<'Bikes'>;
  device?: Row<'Device'>;
  /** The policy that covers the user now. */
  insurance?: Row<'AccidentInsurance'>;
}

export interface Tile {
  name: string;
  label: LabelKey;
  icon: GlyphName;
  /** Something needs attention. */
  hasDot?: boolean;
  ribbon?: 'NEW' | 'OFFER';
  /** The event of a tap. */
  log?: string;
  open: () => void;
}

/** So many days after a tracker has been fitted the features that nobody has opened yet stand out. */
const FRESH_DAYS = 14;
const isFresh = ({ device }: Explored): boolean =>
  !!device?.dm && device.dm > Date.now() - FRESH_DAYS * ONE_DAY_MS;

const isVisited = (name: string) => Realm.getValueFromKeyValue(KEYS.FEATURE_VISITED(name)) === true;

/** Plans and warranties stand out from so many days before their end to so many after it. */
const SOON = 15;
function isDue(did: number | null, isWarranty: boolean): boolean {
  const status = did ? Devices.instance.getSubscriptionStatus(did, isWarranty) : null;
  return status !== null && status.days <= SOON;
}

function voiceMonitor({ idx }: Values<'Bikes'>): void {
  const isWatched = Realm.getValueFromKeyValue(KEYS.VOICE_MONITOR_WATCHED(idx));
  const isSetUp = Realm.getValueFromKeyValue(KEYS.DEVICE_MOB(idx));
  const page = isSetUp ? 'VoiceMonitoring' : 'VoiceMonitoringIntro';
  openPage(isWatched ? page : 'InAppVideo', {
    voiceMonitor: true,
    skippableKey: false,
    startFBKey: 'voice_monitor_start_video',
    stopFBKey: 'voice_monitor_stop_video',
    webViewType: WEB_VIEW_TYPE.VOICE_MONITORING,
    continueNavigation: { method: 'replace', route: 'VoiceMonitoringIntro' },
    go_back: true,
  });
}

/** What stands out until it is opened for the first time. */
function feature(explored: Explored, tile: Tile): Tile {
  const hasDot = isFresh(explored) && !isVisited(tile.name);
  const open = () => {
    if (isFresh(explored)) Realm.setKeyValue(KEYS.FEATURE_VISITED(tile.name), true);
    tile.open();
  };
  return { ...tile, hasDot, open };
}

function featureTiles(explored: Explored): (Tile | false | undefined)[] {
  const { vehicle, device, insurance } = explored;
  const { isCharged, knowsIgnition, canBeCalled, hasBluetooth } = trackerOf(vehicle);
  const firmware = Math.max(device?.fwv ?? 0, device?.ofwv ?? 0);
  const latest = Realm.getValueFromKeyValue(KEYS.LATEST_APP_VER) ?? 0;
  const { publicTransport } = vehConventions;
  const page = (route: string, params?: object) => () =>
    openPage(route, params as Readonly<Record<string, unknown>>);
  return [
    Realm.objects('Bikes').filtered('typ == $0', publicTransport).length > 0 &&
      feature(explored, {
        name: 'recordViaPhone',
        label: 'REC_VIA_PHONE',
        icon: 'rec-via-phone',
        log: events.record_ride_via_phone,
        open: page('DemoRidesStack', { isAO: true }),
      }),
    {
      name: 'insurance',
      label: 'ACCIDENT_INSURANCE',
      icon: 'insurance-2',
      log: events.accInsurance_Home,
      open: page('Insurance', insurance ? { screen: 'InsuranceDetails' } : undefined),
    },
    isCharged &&
      device && {
        name: 'batteryModes',
        label: 'BATTERY_MODES',
        icon: 'battery-2',
        ribbon: 'NEW',
        log: events.batteryModes_Home,
        open: page('BatteryModes', { imei: device.imei, mode: device.powerMode }),
      },
    knowsIgnition &&
      feature(explored, {
        name: 'safeParking',
        label: 'SAFE_PARKING',
        icon: 'safe-park',
        log: events.safeParking_Home,
        open: page('SafeParking'),
      }),
    !!insurance?.policyNo && {
      name: 'healthCheckup',
      label: 'HEALTH_CHECKUP',
      icon: 'health-checkup',
      ribbon: 'NEW',
      log: events.healthCheckup_Home,
      open: () => void Insurance.instance.openInsuranceWebview('home'),
    },
    tellsTethering &&
      hasBluetooth &&
      firmware >= OTA_COMMAND_FIRMWARE_VERSION && {
        name: 'internetSharing',
        label: 'NETWORK_BOOSTER',
        icon: '4g',
        log: events.netBooster_Home,
        open: page('InternetSharing'),
      },
    {
      name: 'appUpdates',
      label: 'APP_UPDATE',
      icon: 'megaphone',
      ribbon: latest > AppConfig.version ? 'NEW' : undefined,
      log: events.appUpdates_Home,
      open: () => openPage('WebWindow', { uri: getAppUpdatesUrl('/app-updates', 'home') }),
    },
    canBeCalled &&
      feature(explored, {
        name: 'voiceMonitor',
        label: 'VOICE_MONITOR_LABEL',
        icon: 'voice',
        log: events.voiceMonitor_Home,
        open: () => voiceMonitor(vehicle),
      }),
    energyOf(vehicle) === 'fuel' &&
      feature(explored, {
        name: 'fuelLogs',
        label: 'FUEL_LOG',
        icon: 'fuellog',
        log: events.fuellogs_Home,
        open: page('FuelLog'),
      }),
    feature(explored, {
      name: 'geoFence',
      label: 'GEO_FENCE_HEADING',
      icon: 'geofence',
      log: events.geofence_Home,
      open: page('Geofencing'),
    }),
    feature(explored, {
      name: 'speedAlert',
      label: 'SPEED_ALERT_HEADING',
      icon: 'overspeed',
      log: events.speed_alert_Home,
      open: page('SpeedAlerts'),
    }),
    feature(explored, {
      name: 'documentsFolder',
      label: 'DOCUMENT_FOLDER',
      icon: 'folder',
      log: events.documents_Home,
      open: page('Documents'),
    }),
  ];
}

/** Plan and warranty: those of which the user should think now. */
function termTiles({ vehicle }: Explored): Tile[] {
  if (vehicle.prod !== PRODUCTS.TarvoHW) return [];
  const { did } = vehicle;
  const options = { path: 'Home_Explore_More', device: did ?? undefined };
  const offerEnd = did && Realm.getValueFromKeyValue(KEYS.WARRANTY_OFFER(did))?.offer?.endTs;
  return [
    {
      name: 'mySubscription',
      label: 'DEVICE_DATA_PLAN_N',
      icon: 'data-plan',
      hasDot: isDue(did, false),
      log: events.mySubscription_Home,
      open: () => openSubscriptionRenewal(options),
    },
    {
      name: 'myWarranty',
      label: 'DEV_WARRANTY',
      icon: 'warranty-1',
      hasDot: isDue(did, true),
      ribbon: offerEnd && offerEnd > Date.now() ? 'OFFER' : undefined,
      log: events.devWarranty_Home,
      open: () => openWarrantyRenewal(options),
    },
  ];
}

function helpTiles({ vehicle, device }: Explored): (Tile | false | undefined)[] {
  const pending = Users.instance.checkPendingIssueCondition();
  const pendingIssue = pending?.vehicle.idx === vehicle.idx ? pending : null;
  const callForHelp = shellNeeds.get('callForHelp');
  return [
    {
      name: 'support',
      label: 'HELP_HEADER',
      icon: 'whatsapp',
      hasDot: pendingIssue !== null,
      log: events.helpsuggestions_Home,
      open: () => openPage('Help', { screen: 'HelpScreen', params: { pendingIssue } }),
    },
    device &&
      callForHelp && {
        name: 'emergency',
        label: 'EMER',
        icon: 'emergency-1',
        log: events.emergency_Home,
        open: callForHelp,
      },
    {
      name: 'videoTutorials',
      label: 'VIDEO_TUTORIALS',
      icon: 'play-1',
      log: events.tutorialVideos_Home,
      open: () => openPage('VideoTutorial'),
    },
  ];
}

/** All that can be done with a vehicle; what is due comes first. */
export function tilesOf(explored: Explored): Tile[] {
  const terms = termTiles(explored);
  return [
    ...terms.filter(({ hasDot }) => hasDot).reverse(),
    ...featureTiles(explored),
    ...terms.filter(({ hasDot }) => !hasDot),
    ...helpTiles(explored),
  ].filter((tile): tile is Tile => !!tile);
}
