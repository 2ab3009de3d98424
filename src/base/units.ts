/**
 * Everything here reckons in metres and km/h. What people read of ways and speeds comes through these two,
 * on pages as in what the phone draws itself; the labels of the units have to name the same.
 */
const METRES = 1000;

export const inUnits = (metres: number): number => metres / METRES;
export const inUnitsPerHour = (kmPerHour: number): number => kmPerHour * (1000 / METRES);
