/** The trackers on sale; prices in rupees, for tracker and data plan together. */
export const CATALOGUE = {
  discount: 10,
  demo_contact_no: '+915555500103',
  plans: [
    { idx: 1, nm: 'year', months: 12 },
    { idx: 2, nm: 'two-years', months: 24 },
  ],
  variants: [
    {
      idx: 1,
      nm: 'Brask',
      prodType: 1,
      hwtyp: 1,
      idealFor: ['Motorcycles', 'Cars'],
      plans: [
        { type: 1, price: 3499, maxPrice: 4999 },
        { type: 2, price: 4299, maxPrice: 5999 },
      ],
    },
    {
      idx: 2,
      nm: 'Wisp',
      prodType: 5,
      hwtyp: 2,
      idealFor: ['Scooters', 'Luggage'],
      plans: [{ type: 1, price: 2999, maxPrice: 3999 }],
    },
    {
      idx: 3,
      nm: 'Nimbo',
      prodType: 5,
      hwtyp: 3,
      idealFor: ['Cars'],
      plans: [{ type: 1, price: 3299, maxPrice: 4499 }],
    },
  ],
};

/**
 * Opinions on the trackers, kept apart from the catalogue above: no entry has an idx or names a
 * variant, so nothing ties one to a single product. The ratings are whole numbers, and
 * ratingPlatform holds the name of an app store as plain text. Importers share this one array, so
 * a change made by one is seen by the others.
 */
export const REVIEWS = [
  {
    name: 'Harsh',
    userAge: 34,
    rating: 5,
    ratingPlatform: 'Play Store',
    comment: 'I know where my motorcycle is, at any hour.',
  },
  {
    name: 'Lata',
    userAge: 41,
    rating: 4,
    ratingPlatform: 'App Store',
    comment: 'My daughter shares her ride home with me.',
  },
];
