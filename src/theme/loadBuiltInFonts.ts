import { LoggerService } from '#/base/logging/LoggerService';
import { device } from '#/platform/device';
import { fonts } from '#/platform/fonts';
import { BUILT_IN_FONTS } from '#/platform/fonts/builtInFonts';

/**
 * Resolves when text can be rendered. Native text keeps the font it first rendered with; browsers
 * repaint when a font loads, so they don't wait.
 */
export async function loadBuiltInFonts(): Promise<void> {
  const loading = Object.entries(BUILT_IN_FONTS).map(([family, font]) =>
    fonts
      .load(family, font)
      .catch(payload => LoggerService.logError({ message: `loadBuiltInFonts:${family}`, payload })),
  );
  if (!device.isBrowser) await Promise.all(loading);
}
