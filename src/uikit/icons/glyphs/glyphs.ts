import type { GlobalIconName } from '../GlobalIconNames';
import { actionGlyphs } from './actionGlyphs';
import { arrowGlyphs } from './arrowGlyphs';
import { contentGlyphs } from './contentGlyphs';
import { deviceGlyphs } from './deviceGlyphs';
import { mediaGlyphs } from './mediaGlyphs';
import type { Glyph } from './shapes';
import { sportGlyphs } from './sportGlyphs';

/** The app's icons by name: those available to page elements, plus some app-only ones. */
export const glyphs = {
  ...actionGlyphs,
  ...arrowGlyphs,
  ...contentGlyphs,
  ...deviceGlyphs,
  ...mediaGlyphs,
  ...sportGlyphs,
} satisfies Record<GlobalIconName, Glyph>;

type IconName = keyof typeof glyphs;

export function findGlyph(name: string): Glyph | undefined {
  return Object.hasOwn(glyphs, name) ? glyphs[name as IconName] : undefined;
}
