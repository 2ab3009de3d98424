/** The steps of the dialog that verifies an email address. */
export const EML_VERIF_STEPS = {
  ADD_EMAIL: 1,
  VERIFY_EMAIL: 2,
  EMAIL_SENT: 3,
  VERIFICATION_DONE: 4,
  EDIT_EMAIL: 5,
} as const;

/** Countries, by ISO code, whose users verify their mobile number. */
export const dualAuthCountries: readonly string[] = ['+91', 'IN'];

const BLOOD_GROUPS = ['A+', 'B+', 'AB+', 'O+', 'A-', 'B-', 'AB-', 'O-'];

/** The choices for the `blod` of a user. */
export function getBloodGroups(
  getLabel?: (key: 'DONT_KNOW_TEXT') => string,
): { idx: number; nm: string }[] {
  if (!getLabel) return [];
  return [
    { idx: -1, nm: getLabel('DONT_KNOW_TEXT') },
    ...BLOOD_GROUPS.map((nm, i) => ({ idx: i + 1, nm })),
  ];
}
