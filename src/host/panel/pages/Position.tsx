/*
 * Sets where the phone seems to be, how fast it moves and what its location service reports.
 * Journeys start through `tarvoHost.travel`, so the panel and the tests share one way of doing it.
 */
import { LOCATION } from '../../position/locationStates';
import { Choice } from '../controls';
import { ROUTES } from '../routes';
import { changeSurroundings, useSurroundings } from '../surroundings';
import { tarvoHost } from '../tarvoHost';

const ROUTE_IDS = Object.keys(ROUTES) as (keyof typeof ROUTES)[];
/**
 * The names serve as keys, so two routes of the same name would become one choice.
 */
const ROUTE_CHOICES = {
  'As the browser says': undefined,
  ...Object.fromEntries(ROUTE_IDS.map((id) => [ROUTES[id].name, id])),
};
/**
 * In km/h. A new speed on the same route goes on from the place reached: after 72 s at 35 km/h
 * that is 700 m.
 */
const SPEEDS = { 'On foot': 5, 'In town': 35, 'On the road': 80 };
const LOCATION_STATES = {
  Automatic: undefined,
  'No permission': LOCATION.denied,
  'Switched off': LOCATION.switchedOff,
  'Not available': LOCATION.unavailable,
};

export function Position() {
  const { journey, locationState } = useSurroundings();
  // Kept when the route changes; the first journey starts at 35.
  const speed = journey?.speed ?? SPEEDS['In town'];
  return (
    <>
      <Choice
        name="Where the phone is"
        options={ROUTE_CHOICES}
        value={journey?.route}
        onChoose={(route) =>
          route ? tarvoHost.travel(route, speed) : changeSurroundings({ journey: undefined })
        }
      />
      {journey && (
        <Choice
          name="How it moves"
          options={SPEEDS}
          value={speed}
          onChoose={(chosen) => tarvoHost.travel(journey.route, chosen)}
        />
      )}
      <Choice
        name="Location service"
        options={LOCATION_STATES}
        value={locationState}
        onChoose={(state) => changeSurroundings({ locationState: state })}
      />
    </>
  );
}
