/*
 * Puts a vehicle on a short piece of road beside a milestone. One function holds the whole scene
 * and takes the finished vehicle shape, so the two pictures differ only in what stands on the
 * road.
 */
import { car } from '../parts/car';
import { motorcycle } from '../parts/motorcycle';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/** A stretch of road that ends at a milestone with an exclamation mark. */
const onRoad = (vehicle: Shape) =>
  picture({
    size: [92, 42],
    // The vehicle comes last so that it stands in front of the road and its white dashes. The
    // stone is layered too: its darker side first, then the light face, the foot and the
    // exclamation mark.
    shapes: () => [
      { path: 'M3.5 34H68L71 40H2z', fill: '#333333' },
      {
        path: 'M7 36.8H20M30 36.8H43M53 36.8H66',
        stroke: '#FFFFFF',
        strokeOpacity: 0.6,
        strokeWidth: 0.4,
      },
      {
        path: 'M82 30.7C86 30.4 88.4 32.4 88 34.4C87.4 36.4 84.6 36.8 81.6 36.6z',
        fill: '#494949',
      },
      {
        path: 'M74.4 27Q75.6 23 79.4 23Q83.8 23.6 83.8 28.6V36.6L82.7 37.2z',
        fill: '#828282',
      },
      { path: 'M82.7 35.5L83.8 35V36.6L82.7 37.2z', fill: '#333333' },
      { path: 'M74 27.5Q74.4 23.6 78.4 23.6Q82.4 24.4 82.7 29V37.2L74 36z', fill: '#DFDFDF' },
      { path: 'M74 34.4L82.7 35.5V37.2L74 36z', fill: '#444444' },
      {
        path: 'M77 27.9Q77.2 27 78.3 27Q79.4 27.2 79.2 28.5L78.7 31.8L77.9 29.2Q76.9 28.8 77 27.9z',
        fill: '#222222',
      },
      { circle: [78.7, 33.2, 0.47], fill: '#222222' },
      vehicle,
    ],
  });

/**
 * The vehicle is made once, when the module loads, and that same shape is used for each drawing.
 */
export const RoadBike = onRoad(motorcycle(9, 5.3, 0.4216));
export const RoadCar = onRoad(car(9, 15, 0.4213));
