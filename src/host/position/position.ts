import * as Location from 'expo-location';
import { platform } from '../phone/platform';
import type { Address, Coordinates, Fix } from '../types';
import { LOCATION, type LocationState } from './locationStates';
import { servedPlaces } from './servedPlaces';
import { isFromBefore } from './settling';

export const fixOf = ({ coords }: Location.LocationObject): Fix => ({
  lat: coords.latitude,
  lng: coords.longitude,
  hepe: coords.accuracy ?? 0,
  // Phones tell a speed below zero when they know none.
  spd: Math.max(coords.speed ?? 0, 0),
});

/** The phone does not say that it may tell its place, or no longer may: it is looked so often, in ms. */
const PAUSE = 3000;

/** A phone that lies still may have only a place that it found before it was asked, so long ago in ms. */
const RECENT = 10_000;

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
    const isOn = await Location.hasServicesEnabledAsync();
    const { granted } = await Location.getForegroundPermissionsAsync();
    // An iPhone whose location is off allows it to nobody.
    if (!granted && (isOn || platform.isAndroid)) return LOCATION.denied;
    return isOn ? LOCATION.on : LOCATION.switchedOff;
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
    const stop = () => {
      subscription?.remove();
      subscription = undefined;
    };
    const begin = async () => {
      const since = Date.now();
      subscription = await Location.watchPositionAsync(optionsFor(interval), (news) => {
        if (!isFromBefore(news.timestamp + RECENT, since)) report(fixOf(news));
      });
    };
    const follow = async (look: () => Promise<LocationState>) => {
      const state = await look();
      if (state !== LOCATION.on) stop();
      else if (!subscription && !ended) await begin();
      return state;
    };
    const start = async (look = position.state) => {
      const state = await follow(look).catch(() => LOCATION.unavailable);
      if (ended) return stop();
      if (state !== last && state !== LOCATION.on) report(state);
      last = state;
      next = setTimeout(start, PAUSE);
    };
    start(platform.isAndroid ? position.state : position.askPermission);
    return () => {
      ended = true;
      clearTimeout(next);
      stop();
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
