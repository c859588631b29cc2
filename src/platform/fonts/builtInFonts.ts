import robotoRegular from '@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf';
import robotoMedium from '@expo-google-fonts/roboto/500Medium/Roboto_500Medium.ttf';
import robotoBold from '@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf';
import heading from '@expo-google-fonts/roboto-condensed/800ExtraBold/RobotoCondensed_800ExtraBold.ttf';

/** The bundled fonts, keyed by the family names that the realm themes use. */
export const BUILT_IN_FONTS = {
  'VantorSans-Bold': heading,
  'poppins-bold-webfont': heading,
  'RobotoCondensed-Bold': heading,
  'robotocondensed-bold-webfont': heading,
  'Roboto-Regular': robotoRegular,
  'Roboto-Medium': robotoMedium,
  'Roboto-Bold': robotoBold,
};
