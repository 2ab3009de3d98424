import { fixAt, type Journey, routeOf } from '../panel/journey';
import { surroundings } from '../panel/surroundings';
import type { Address, Coordinates, Fix } from '../types';
import { LOCATION, type LocationState } from './locationStates';
import { servedPlaces } from './servedPlaces';

type Report = (news: Fix | LocationState) => void;
type Stop = () => void;
type Source = LocationState | Journey | undefined;

const { geolocation } = navigator;

/** How long the browser may look for a first position, in ms. */
const PATIENCE = 10_000;

/** What the panel has chosen: a state that keeps positions away, or a journey; else the browser. */
function chosenSource(): Source {
  const { locationState, journey } = surroundings.get();
  return locationState ?? journey;
}

function chosenState(): LocationState | undefined {
  const source = chosenSource();
  return typeof source === 'object' ? LOCATION.on : source;
}

const stateOf = (error: GeolocationPositionError): LocationState =>
  error.code === error.PERMISSION_DENIED ? LOCATION.denied : LOCATION.unavailable;

/** Between two looks at whether a browser that has refused may tell now, in ms. */
const PAUSE = 3000;

const permission = () => navigator.permissions.query({ name: 'geolocation' });

function watchBrowser(interval: number, report: Report): Stop {
  let watch: number;
  let next = 0;
  let pause: ReturnType<typeof setTimeout> | undefined;
  let last: LocationState | undefined;
  let ended = false;
  const begin = () => {
    watch = geolocation.watchPosition(
      ({ coords }) => {
        last = undefined;
        if (Date.now() < next) return;
        next = Date.now() + interval;
        report({
          lat: coords.latitude,
          lng: coords.longitude,
          hepe: coords.accuracy,
          spd: coords.speed ?? 0,
        });
      },
      (error) => {
        const state = stateOf(error);
        if (state !== last) report(state);
        last = state;
        if (state === LOCATION.denied) pause = setTimeout(look, PAUSE);
      },
      { enableHighAccuracy: true },
    );
  };
  /** A browser that was not allowed to tell says nothing of its own once it may. */
  const look = async () => {
    const { state } = await permission();
    if (ended) return;
    geolocation.clearWatch(watch);
    if (state === 'granted') begin();
    else pause = setTimeout(look, PAUSE);
  };
  begin();
  return () => {
    ended = true;
    clearTimeout(pause);
    geolocation.clearWatch(watch);
  };
}

function follow(journey: Journey, interval: number, report: Report): Stop {
  const tell = () => report(fixAt(journey, Date.now()));
  tell();
  const timer = setInterval(tell, interval);
  return () => clearInterval(timer);
}

function start(source: Source, interval: number, report: Report): Stop {
  if (source === undefined) return watchBrowser(interval, report);
  if (typeof source === 'object') return follow(source, interval, report);
  report(source);
  return () => {};
}

/** Where the browser is, and whether it may tell; the panel can answer in its place. */
export const position = {
  async state(): Promise<LocationState> {
    const chosen = chosenState();
    if (chosen !== undefined) return chosen;
    const { state } = await permission();
    return state === 'granted' ? LOCATION.on : LOCATION.denied;
  },

  /** A browser asks when somebody wants to know the position. */
  askPermission(): Promise<LocationState> {
    const chosen = chosenState();
    if (chosen !== undefined) return Promise.resolve(chosen);
    return new Promise((resolve) => {
      geolocation.getCurrentPosition(
        () => resolve(LOCATION.on),
        // Whoever is still looked for has been allowed to be found.
        (error) => resolve(error.code === error.TIMEOUT ? LOCATION.on : stateOf(error)),
        { timeout: PATIENCE },
      );
    });
  },

  /** A browser has no switch for it. */
  switchOn: (): Promise<LocationState> => position.state(),

  /** Reports each position, or the state that keeps them from coming; the answer ends it. */
  watch(interval: number, report: Report): Stop {
    let source = chosenSource();
    let stop = start(source, interval, report);
    const withdraw = surroundings.subscribe(() => {
      if (chosenSource() === source) return;
      source = chosenSource();
      stop();
      stop = start(source, interval, report);
    });
    return () => {
      withdraw();
      stop();
    };
  },

  /** A browser knows no places. */
  async addressOf(place: Coordinates): Promise<Address> {
    const { journey } = surroundings.get();
    const otherwise = journey ? routeOf(journey).address : {};
    return (await servedPlaces.addressOf(place)) ?? otherwise;
  },
  placeOf: servedPlaces.placeOf,
};
