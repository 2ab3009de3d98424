/** What several sections of the gallery use. */

export const row = {
  flexDirection: 'row',
  alignItems: 'center',
  flexWrap: 'wrap',
  gap: 16,
} as const;

/**
 * `value` identifies a choice, so keep it unique. The entries have no description, a description,
 * and a description with an icon.
 */
export const DURATIONS = [
  { value: 1, title: '2 hours' },
  { value: 2, title: '4 hours', desc: 'Until this evening' },
  {
    value: 3,
    title: 'Until stopped',
    desc: 'Everybody who has the link sees your vehicle until you end it yourself',
    icon: 'infinity',
  },
];
