/*
 * Defines the texts of the place search in five languages and merges their keys into the shared
 * `Labels` type.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  SRCH_FOR_LOC: {
    en: 'Search for a place',
    hi: 'जगह खोजें',
    mr: 'ठिकाण शोधा',
    ta: 'இடத்தைத் தேடு',
    kn: 'ಸ್ಥಳ ಹುಡುಕಿ',
  },
  CLEAR_TEXT: {
    en: 'Clear',
    hi: 'मिटाएँ',
    mr: 'साफ करा',
    ta: 'அழி',
    kn: 'ಅಳಿಸಿ',
  },
});

type PlaceLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends PlaceLabels {}
}
