/** The glyphs of the icon font: runs of names, each from the code point of its first. */
// biome-ignore format: a name a line would hide the runs
const RUNS = [
  [0xe800, [
    'rupee-circle', 'calendar', 'line-graph', 'health-checkup', 'bike-edit', 'battery-2',
  ]],
  [0xe808, [
    'right-circle', 'location', 'right-arrow-1', 'acci-alert', 'connect-wires', 'device-tarvo',
    'engine', 'reset', 'outline-info', 'rupee-symb', 'tick', 'dropdown-1', 'dashed', 'heat-map',
    'electric', 'backup-restore', 'cng', 'safe-park', 'edit-ic', 'err', 'flip', 'volume',
    'adddevice-1', 'fuel-1', 'appsetting', 'untick', 'info', 'leanangle', 'pending', 'unlock',
    'stats-outline', 'distance-2', 'speedometer-2', 'user-outline', 'link', 'error', 'bikeicon',
    'arrbigleft', 'up', 'tickbox', 'speedometer-1', 'phone', 'relay-lock', 'speedometer',
    'lock', 'petrol-pump', 'right', 'flashon', 'delete', 'meter', 'left', 'arrbigright', 'edit',
    'appnotif', 'satellite', 'qrscan', 'emeregencycontact', 'relay-unlock', 'bt', 'menu',
    'sharebyme', 'sms', 'stopshare', 'bikeshare', 'oil', 'calendar-1', 'circletick',
    'sharewithme', 'truckicon', 'arrleft', 'startstop', 'staticon', 'flashoff', 'mapsett',
    'carbgicon', 'truckbgicon', 'chevron-up', 'loadspin', 'circleuntick', 'attention',
    'distance', 'cash', 'radio-off', 'radio-on', 'session', 'tank-capacity', 'reachbike',
    'distance-1', 'mobile', 'avgdis', 'avgspeed', 'hooray', 'tick-1', 'bikebgicon', 'arrright',
    'dropdown', 'crown', 'rickbgicon', 'profile', 'speedalert', 'bell', 'pwvisible',
    'arrsmallright', 'arrsmallleft', 'service', 'cromenotif', 'redirect', 'alert', 'odometer',
    'time', 'plus', 'ride-share-image', 'walk', 'ride-share', 'stats', 'caricon', 'adddevice',
    'vehicle', 'traffic', 'cancel', 'plan', 'notisetting', 'heart', 'like', 'oilnew', 'scanner',
    'cavgspeed', 'csv-download', 'langle', 'rec', 'otherbgicon', 'pause', 'stop', 'emergency',
    'play', 'tarvo', 'stopwatch-1', 'blankstar', 'filledstar', 'tarvo-1', 'pwhidden',
    'thefticon', 'accidentalert', 'bikelocicon', 'stopwatch', 'logout', 'carlocicon',
    'rideshare', 'dislike', 'order', 'profile-1', 'blood', 'insurance', 'add', 'android', 'bus',
    'cycleicon', 'cyclebgicon', 'camera', 'browser-window', 'rikshaw', 'taxi', 'riderecord',
    'train', 'cloud', 'rupee', 'geo-fence', 'speed-alert', 'cstopwatch', 'ctopspeed', 'coil',
    'distance-3', 'avgspeed-1', 'shield-on', 'shield-off', 'theme', 'bikefall', 'antitheft',
    'temperalert', 'accidentdetection', 'sharelocation', 'expandmore', 'bikehelmet', 'person',
    'insurance-1', 'dottedline', 'deliveredcheck', 'cdistance-1', 'email-verify', 'email-succ',
    'ride-download', 'loader', 'search', 'tick-comp', 'contact', 'email', 'topspeed',
    'camera-1', 'attach-file', 'mic', 'image', 'contact-1', 'qrcode', 'mail-1', 'dialer',
    'geo-fence-loc', 'expand-collapse-arrow', 'gauge', 'box-outline', 'help-1', 'fuel-4',
    'top-speed', 'crown-1', 'startshare', 'rickicon', 'ok-circle', 'cw', 'parking', 'cogs',
    'camera-2', 'usr-loc', 'add-account-outline', 'fuel', 'video', 'distance-4', 'fullscreen',
    'average-speed', 'store', 'message', 'check', 'check-all', 'send', 'hamburger', 'tarvo-tm',
    'nointerneticon', 'diesel', 'petrol', 'portable', 'power', '4g', 'bt-conn', 'box', 'replay',
    'play-1', 'others', 'battery', 'signal-bar', 'more', 'trash', 'warranty', 'zoom-out',
    'g-maps', 'hidden', 'arrup', 'replacement', 'del-acc', 'acc-setts', 'language-setts',
    'camera-flip', 'ignition', 'tamper-alert', 'accident-alert-1', 'tarvoiotwith', 'alarm',
    'bikeiconheader', 'mapfocus', 'infinity', 'recordride', 'switch', 'download', 'tethering',
    'truckicon1', 'bell-1', 'curr-loc', 'geofence', 'support', 'overspeed', 'fuellog',
    'trash-filled', 'data-plan', 'voice', 'add-1', 'up-arrow', 'emergency-1', 'warranty-1',
    'garage', 'setting', 'help', 'user', 'route', 'home', 'home-outline', 'rides-outline',
    'rides', 'cancel-1', 'megaphone', 'folder', 'new-file', 'new-image', 'add-img', 'pdf',
    'gallery', 'document-edit', 'gps-not-fixed', 'relay', 'usr-map', 'chevron-down',
    'big-chevron-up', 'lock-1', 'gps-missing', 'amazon', 'app-store', 'flipkart', 'play-store',
    'camera-outline', 'filter', 'car-edit', 'insurance-2', 'copy', 'hospital', 'rec-via-phone',
    'decrease', 'increase', 'left-circle', 'maze-filter', 'fall',
  ]],
  [0xe954, ['co2']],
  [0xe956, ['duration']],
  [0xe958, [
    'accel-bike', 'accel-car', 'brake-bike', 'brake-car', 'overspeed-bike', 'overspeed-car',
    'turn-bike', 'turn-car', 'other-edit', 'truck-edit', 'rick-edit',
  ]],
  [0xe9a0, [
    'home-ic', 'building', 'person-outline',
  ]],
  [0xf025, ['refresh']],
  [0xf0e0, ['mail']],
  [0xf179, ['apple']],
  [0xf232, ['whatsapp']],
] as const;

/**
 * The union of the names in all runs: the indexes pick any run, its second element, then any name
 * in it. `as const` keeps the names as literals, so a name added to a run is known here at once.
 * Its place decides its character: `engine` is the seventh name from 0xe808, so it gets 0xe808 + 6
 * = 0xe80e. Inserting a name in the middle therefore moves those after it to other drawings. A run
 * must also end before the next begins: after `fall` at 0xe94d, six code points are left before
 * `co2` at 0xe954.
 */
export type GlyphName = (typeof RUNS)[number][1][number];

/** How the icon font is built. */
export const fontelloConfig = {
  name: '',
  css_prefix_text: 'icon-',
  css_use_suffix: false,
  hinting: true,
  units_per_em: 1000,
  ascent: 850,
  glyphs: RUNS.flatMap(([first, names]) =>
    names.map((css: GlyphName, i) => ({ css, code: first + i })),
  ),
};

/** The character that the icon font draws for each glyph name. */
export const fontelloGlyphMap = Object.fromEntries(
  fontelloConfig.glyphs.map(({ css, code }) => [css, String.fromCharCode(code)]),
) as Readonly<Record<GlyphName, string>>;
