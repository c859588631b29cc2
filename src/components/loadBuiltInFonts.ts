import robotoRegular from '@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf';
import robotoMedium from '@expo-google-fonts/roboto/500Medium/Roboto_500Medium.ttf';
import robotoBold from '@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf';
import heading from '@expo-google-fonts/roboto-condensed/800ExtraBold/RobotoCondensed_800ExtraBold.ttf';
import { LoggerService } from '#/app/logging/LoggerService';
import { device } from '#/platform/device';
import { fonts } from '#/platform/fonts';

/** The fonts by the names under which the realms' themes ask for them. */
const FAMILIES = {
  'VantorSans-Bold': heading,
  'poppins-bold-webfont': heading,
  'RobotoCondensed-Bold': heading,
  'robotocondensed-bold-webfont': heading,
  'Roboto-Regular': robotoRegular,
  'Roboto-Medium': robotoMedium,
  'Roboto-Bold': robotoBold,
};

/**
 * Settles when texts can be drawn. A phone draws a text once, in the font that is there; a browser
 * draws it anew when its font arrives, so nobody waits for that.
 */
export async function loadBuiltInFonts(): Promise<void> {
  const loading = Object.entries(FAMILIES).map(([family, font]) =>
    fonts
      .load(family, font)
      .catch(payload => LoggerService.logError({ message: `loadBuiltInFonts:${family}`, payload })),
  );
  if (!device.isBrowser) await Promise.all(loading);
}
