/** Who insures people (1) and vehicles (2). */
export const INSURERS = [
  { idx: 1, nm: 'Swasthya Life', ityp: 1 },
  { idx: 3, nm: 'Arogya Health', ityp: 1 },
  { idx: 4, nm: 'Jeevan Care', ityp: 1 },
  { idx: 8, nm: 'Suraksha General', ityp: 2 },
  { idx: 9, nm: 'Path Motor Insurance', ityp: 2 },
] as const;
