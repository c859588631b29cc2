import { LoggerService } from '#/base/logging/LoggerService';
import { device } from '#/platform/device';
import { fonts } from '#/platform/fonts';
import { BUILT_IN_FONTS } from '#/platform/fonts/builtInFonts';

/**
 * Settles when texts can be drawn. A phone draws a text once, in the font that is there; a browser
 * draws it anew when its font arrives, so nobody waits for that.
 */
export async function loadBuiltInFonts(): Promise<void> {
  const loading = Object.entries(BUILT_IN_FONTS).map(([family, font]) =>
    fonts
      .load(family, font)
      .catch(payload => LoggerService.logError({ message: `loadBuiltInFonts:${family}`, payload })),
  );
  if (!device.isBrowser) await Promise.all(loading);
}
