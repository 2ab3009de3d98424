import * as Location from 'expo-location';
import { platform } from '../phone/platform';
import type { Address, Coordinates, Fix } from '../types';
import { LOCATION, type LocationState } from './locationStates';
import { servedPlaces } from './servedPlaces';

export const fixOf = ({ coords }: Location.LocationObject): Fix => ({
  lat: coords.latitude,
  lng: coords.longitude,
  hepe: coords.accuracy ?? 0,
  // Phones tell a speed below zero when they know none.
  spd: Math.max(coords.speed ?? 0, 0),
});

/** The phone says nothing when it has been allowed, or switched on again: it is looked so often, in ms. */
const PAUSE = 3000;

const optionsFor = (interval: number): Location.LocationOptions => ({
  accuracy: Location.Accuracy.High,
  timeInterval: interval,
  // Without a distance Android tells a position only every 50 m.
  distanceInterval: 0,
  // Satellites will do. Android would else ask each time for networks, too, and tell nothing after a no.
  mayShowUserSettingsDialog: false,
});

/** An iPhone tells an address in parts only. */
const lineOf = (place: Location.LocationGeocodedAddress): string => {
  const { name, district, city, region, postalCode, country } = place;
  const parts = [name, district, city, region, postalCode, country].filter(Boolean);
  return [...new Set(parts)].join(', ');
};

/** Where the phone is, and whether it may tell. */
export const position = {
  async state(): Promise<LocationState> {
    const { granted } = await Location.getForegroundPermissionsAsync();
    if (!granted) return LOCATION.denied;
    return (await Location.hasServicesEnabledAsync()) ? LOCATION.on : LOCATION.switchedOff;
  },

  async askPermission(): Promise<LocationState> {
    await Location.requestForegroundPermissionsAsync();
    return position.state();
  },

  async switchOn(): Promise<LocationState> {
    // Rejected when the user says no; the state tells the same.
    if (platform.isAndroid) await Location.enableNetworkProviderAsync().catch(() => {});
    return position.state();
  },

  /**
   * Reports each position, or the state that keeps them from coming; the answer ends it. An iPhone asks the
   * user by itself, as browsers do.
   */
  watch(interval: number, report: (news: Fix | LocationState) => void): () => void {
    let subscription: Location.LocationSubscription | undefined;
    let next: ReturnType<typeof setTimeout> | undefined;
    let last: LocationState | undefined;
    let ended = false;
    const begin = async (look: () => Promise<LocationState>) => {
      const state = await look();
      if (state === LOCATION.on && !ended)
        subscription = await Location.watchPositionAsync(optionsFor(interval), (news) =>
          report(fixOf(news)),
        );
      return state;
    };
    const start = async (look = position.state) => {
      const state = await begin(look).catch(() => LOCATION.unavailable);
      if (ended) return subscription?.remove();
      if (subscription) return;
      if (state !== last) report(state);
      last = state;
      next = setTimeout(start, PAUSE);
    };
    start(platform.isAndroid ? position.state : position.askPermission);
    return () => {
      ended = true;
      clearTimeout(next);
      subscription?.remove();
    };
  },

  /** Android says nothing of places to an application that may not know where the phone is. */
  async addressOf({ lat, lng }: Coordinates): Promise<Address> {
    const found = Location.reverseGeocodeAsync({ latitude: lat, longitude: lng });
    const [place] = await found.catch(() => []);
    if (!place) return (await servedPlaces.addressOf({ lat, lng })) ?? {};
    const parts = {
      premises: place.streetNumber,
      knownName: place.name,
      sublocality: place.district,
      locality: place.city,
      city: place.city,
      state: place.region,
      country: place.country,
      postalCode: place.postalCode,
      address: place.formattedAddress ?? lineOf(place),
    };
    return Object.fromEntries(Object.entries(parts).filter(([, text]) => text));
  },

  async placeOf(text: string): Promise<Coordinates | undefined> {
    const [place] = await Location.geocodeAsync(text).catch(() => []);
    return place ? { lat: place.latitude, lng: place.longitude } : servedPlaces.placeOf(text);
  },
};
