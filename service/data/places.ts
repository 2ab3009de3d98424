export const INDIA = 1269750;

const NAMES = [
  'Andaman and Nicobar Islands',
  'Andhra Pradesh',
  'Arunachal Pradesh',
  'Assam',
  'Bihar',
  'Chandigarh',
  'Chhattisgarh',
  'Dadra and Nagar Haveli and Daman and Diu',
  'Delhi',
  'Goa',
  'Gujarat',
  'Haryana',
  'Himachal Pradesh',
  'Jammu and Kashmir',
  'Jharkhand',
  'Karnataka',
  'Kerala',
  'Ladakh',
  'Lakshadweep',
  'Madhya Pradesh',
  'Maharashtra',
  'Manipur',
  'Meghalaya',
  'Mizoram',
  'Nagaland',
  'Odisha',
  'Puducherry',
  'Punjab',
  'Rajasthan',
  'Sikkim',
  'Tamil Nadu',
  'Telangana',
  'Tripura',
  'Uttar Pradesh',
  'Uttarakhand',
  'West Bengal',
];

/** The states of a country, by the country's geographic id. */
export const STATES: Readonly<Record<number, readonly { idx: number; nm: string }[]>> = {
  [INDIA]: NAMES.map((nm, index) => ({ idx: index + 1, nm })),
};

/** Where dealers offer their services, by city id: for all makes, or for the makes listed. */
export const DEALER_CITIES: Readonly<Record<number, string>> = {
  290: JSON.stringify([]),
  291: JSON.stringify({ cc: [11, 12], sc: [11] }),
};
