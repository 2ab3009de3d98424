declare module '../ui/navigation/routes' {
  interface Routes {
    /** A vehicle's profile, by the vehicle's id. */
    EditVehicle: { selVeh: number | string };
  }
}
