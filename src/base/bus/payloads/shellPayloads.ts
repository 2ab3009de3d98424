import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { Role } from '../../../ui/theme';

export type RouteParams = Readonly<Record<string, unknown>>;

/** A notice above the screens; colours are named by their key in the palette. */
export interface InfoBar {
  show: boolean;
  /** One bar is shown for each key. */
  key: string;
  /** The lower, the more important. */
  priority?: number;
  style?: StyleProp<ViewStyle>;
  backgroundColorKey?: Role;
  icon?: { name: string; size?: number; style?: StyleProp<TextStyle> };
  title?: { text: string; colorKey?: Role; style?: StyleProp<TextStyle> };
  button?: {
    text: string;
    onPress: () => void;
    titleColorKey?: Role;
    titleStyle?: StyleProp<TextStyle>;
  };
}

/** Where a banner, a popup or a notification leads. */
export interface LinkRecord {
  /** 1 nowhere, 2 a route, 3 an address, 4 a page of the service, 5 a document. */
  type: number | string;
  path?: string;
  props?: RouteParams | string;
  nm?: string;
  redirectingFrm?: string;
  analyticId?: string;
}

export type VehicleSelectionSource =
  | 'Drawer'
  | 'VehicleSwitcher'
  | 'GarageVehicle'
  | 'SelectDevice'
  | 'LoadVehicle'
  | 'VerifAfterLogin';

type Callback = (() => void) | null;
type HeaderButton = { component?: unknown; id?: number | string };

/** Start-up, navigation, headers and notices. */
export interface ShellPayloads {
  APP_CONTAINER_MOUNTED: [];
  MODAL_INIT: [isReady: boolean];
  INTERSTACK_MOUNT_STATE: [isMounted: boolean];
  COMP_MOUNT: [component: string];
  SELECTED_THEME: [option: string];
  SWITCHED_THEME: [option: string];
  LANG_CHANGE: [language: number];
  UPDATE_VIDEO_SETTING: [setting: string];

  EVALUATE_NAVIGATORS: [reason: 'login' | 'signUp' | 'logout'];
  BIKE_SELECTED: [
    vehicle: { readonly idx: number } | null | undefined,
    source: VehicleSelectionSource,
    onDone?: Callback,
    onIntermediate?: Callback,
  ];
  NAV_GOTO: [route: string, params?: RouteParams];
  NAV_TO_DRAWER: [];
  NAV_TO_SETTINGS: [];
  NAVIGATE_DRAWER: [target: { vid?: number | string; cb?: () => void }];
  NAVIGATE_IN_APP_STACK: [route: string, screen: string | null, params?: RouteParams];
  NAVIGATE_INTERMEDIATE_STACK: [from?: string];
  NAVIGATE_TABBAR: [route: string | { name: string; data?: unknown }];
  NAVIGATE_TO_VEH_LOC: [place: { vid: number }];
  CUSTOM_NOTIF: [link: LinkRecord];

  ON_NAV_BACK: [handler?: () => void];
  ON_NAV_P_TAB_BAR: [
    route: string,
    title?: string,
    right?: HeaderButton | string,
    options?: { onPress?: () => void },
  ];
  RESET_P_TAB_BAR_HEADER: [route: string, title: string, right?: HeaderButton];
  PTB_ON_LEFT: [left?: unknown];
  PTB_ON_RIGHT: [right?: unknown];
  HIDE_REC_VIA_HEADER: [isHidden?: boolean];
  TAB_BAR_PRESSED: [route: string];
  SCROLL_TO_TOP: [];
  RESET_DRAWER_SCREENS: [];

  TOGGLE_INFOBAR: [bar: InfoBar];
  CLEAR_INFOBAR: [];
  SHOW_SERVER_ERR: [notice: { show: boolean; key?: string; text?: string }];

  BACKUP_UPLOAD: [uploads: readonly { data?: string }[]];
  BACKUP_RESTORE_DONE: [];
  /** Without a flag it is about a restore, which may also have failed. */
  RESTORE_PROGRESS: [
    progress: {
      backupProgress?: boolean;
      uploadingOnDrive?: boolean;
      percent?: number;
      hasFailed?: boolean;
      /** There was nothing to bring back. */
      hasNone?: boolean;
    },
  ];
}
