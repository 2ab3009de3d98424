/** What is on offer today; `typ` says what a tap opens, see the application's links. */
export const BANNERS = [
  {
    img: 'banner-insurance.png',
    nm: 'insurance',
    typ: 4,
    path: '/vehicleInsurance',
    color: '#1f6f8b',
    title: 'Insure your ride',
    text: 'Up to 40 % less this week',
  },
  {
    img: 'banner-fuel.png',
    nm: 'fuel',
    typ: 2,
    path: 'FuelLog',
    color: '#b5651d',
    title: 'Where does the fuel go?',
    text: 'Note each fill-up and see',
  },
  {
    img: 'banner-garage.png',
    nm: 'garage',
    typ: 2,
    path: 'Garage',
    color: '#5b3d7a',
    title: 'One more in the family?',
    text: 'Add it to your garage',
  },
  {
    img: 'banner-monsoon.png',
    nm: 'monsoon',
    typ: 3,
    path: 'https://tarvo.example/monsoon',
    color: '#2f6b4f',
    title: 'Ready for the rain',
    text: 'Ten tips for wet roads',
  },
] as const;
