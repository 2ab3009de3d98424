/** Short films for the home page. The players of the demonstration have no film behind these ids. */
export const HOME_VIDEOS = [
  { title: 'Find your vehicle in a crowded car park', ytvid: 'tarvoParking' },
  { title: 'Lock the engine from afar', ytvid: 'tarvoEngLock' },
  { title: 'What your rides tell about fuel', ytvid: 'tarvoFuelTip' },
  { title: 'A geofence around your home', ytvid: 'tarvoFenceHm' },
  { title: 'Share a ride with your family', ytvid: 'tarvoShareRd' },
];
