import exo2Regular from '@expo-google-fonts/exo-2/400Regular/Exo2_400Regular.ttf';
import exo2Italic from '@expo-google-fonts/exo-2/400Regular_Italic/Exo2_400Regular_Italic.ttf';
import exo2SemiBold from '@expo-google-fonts/exo-2/600SemiBold/Exo2_600SemiBold.ttf';
import exo2SemiBoldItalic from '@expo-google-fonts/exo-2/600SemiBold_Italic/Exo2_600SemiBold_Italic.ttf';
import exo2Bold from '@expo-google-fonts/exo-2/700Bold/Exo2_700Bold.ttf';
import exo2BoldItalic from '@expo-google-fonts/exo-2/700Bold_Italic/Exo2_700Bold_Italic.ttf';
import nunitoRegular from '@expo-google-fonts/nunito-sans/400Regular/NunitoSans_400Regular.ttf';
import nunitoItalic from '@expo-google-fonts/nunito-sans/400Regular_Italic/NunitoSans_400Regular_Italic.ttf';
import nunitoSemiBold from '@expo-google-fonts/nunito-sans/600SemiBold/NunitoSans_600SemiBold.ttf';
import nunitoSemiBoldItalic from '@expo-google-fonts/nunito-sans/600SemiBold_Italic/NunitoSans_600SemiBold_Italic.ttf';
import nunitoBold from '@expo-google-fonts/nunito-sans/700Bold/NunitoSans_700Bold.ttf';
import nunitoBoldItalic from '@expo-google-fonts/nunito-sans/700Bold_Italic/NunitoSans_700Bold_Italic.ttf';
import fontello from '../../../assets/fonts/fontello.ttf';

/** Every font face that a text style can name. */
export const faces = {
  'NunitoSans-regular': nunitoRegular,
  'NunitoSans-italic': nunitoItalic,
  'NunitoSans-semiBold': nunitoSemiBold,
  'NunitoSans-semiBoldItalic': nunitoSemiBoldItalic,
  'NunitoSans-bold': nunitoBold,
  'NunitoSans-boldItalic': nunitoBoldItalic,
  'Exo2-regular': exo2Regular,
  'Exo2-italic': exo2Italic,
  'Exo2-semiBold': exo2SemiBold,
  'Exo2-semiBoldItalic': exo2SemiBoldItalic,
  'Exo2-bold': exo2Bold,
  'Exo2-boldItalic': exo2BoldItalic,
  fontello,
};
