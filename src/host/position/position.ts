import * as Location from 'expo-location';
import { platform } from '../phone/platform';
import type { Address, Coordinates, Fix } from '../types';
import { LOCATION, type LocationState } from './locationStates';

export const fixOf = ({ coords }: Location.LocationObject): Fix => ({
  lat: coords.latitude,
  lng: coords.longitude,
  hepe: coords.accuracy ?? 0,
  // Phones tell a speed below zero when they know none.
  spd: Math.max(coords.speed ?? 0, 0),
});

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

  /** Reports each position, or the state that keeps them from coming; the answer ends it. */
  watch(interval: number, report: (news: Fix | LocationState) => void): () => void {
    let subscription: Location.LocationSubscription | undefined;
    let ended = false;
    const start = async () => {
      const state = await position.state();
      if (ended) return;
      if (state !== LOCATION.on) return report(state);
      subscription = await Location.watchPositionAsync(
        // Without a distance Android tells a position only every 50 m.
        { accuracy: Location.Accuracy.High, timeInterval: interval, distanceInterval: 0 },
        (news) => report(fixOf(news)),
      );
      if (ended) subscription.remove();
    };
    start().catch(() => report(LOCATION.unavailable));
    return () => {
      ended = true;
      subscription?.remove();
    };
  },

  async addressOf({ lat, lng }: Coordinates): Promise<Address> {
    const [place] = await Location.reverseGeocodeAsync({ latitude: lat, longitude: lng });
    if (!place) return {};
    const parts = {
      premises: place.streetNumber,
      knownName: place.name,
      sublocality: place.district,
      locality: place.city,
      city: place.city,
      state: place.region,
      country: place.country,
      postalCode: place.postalCode,
      address: place.formattedAddress,
    };
    return Object.fromEntries(Object.entries(parts).filter(([, text]) => text));
  },

  async placeOf(text: string): Promise<Coordinates | undefined> {
    const [place] = await Location.geocodeAsync(text);
    return place && { lat: place.latitude, lng: place.longitude };
  },
};
