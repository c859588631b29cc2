import type { TextStyle, ViewStyle } from 'react-native';
import { capitalizeFirstLetter } from '#/lib/capitalize';
import { device } from '#/platform/device';
import { textDirection } from '#/platform/textDirection';
import { Style } from '#/theme/Style';

/** Space reserved for the slider's dots. */
const DOTS_HEIGHT = Style.HERO_SLIDER_INDICATOR_SIZE + Style.HERO_SLIDER_INDICATOR_OFFSET;

const ACROSS: Readonly<Record<string, ViewStyle>> = {
  Left: { alignItems: 'flex-start' },
  Center: { alignItems: 'center' },
  Right: { alignItems: 'flex-end' },
};

const ALONG: Readonly<Record<string, ViewStyle>> = {
  Top: {
    justifyContent: 'flex-start',
    paddingTop: Style.CONTENT_PADDING + Style.NAVI_BAR_HEIGHT,
  },
  Middle: { justifyContent: 'center' },
  Bottom: { justifyContent: 'flex-end', paddingBottom: Style.CONTENT_PADDING + DOTS_HEIGHT },
};

/** Native platforms swap left and right in RTL; browsers don't. */
const getEnd = () => (device.isBrowser && textDirection.isRTL ? 'left' : 'right');

const getTextPlacements = (): Readonly<Record<string, TextStyle>> => ({
  // Text is start-aligned by default.
  Left: {},
  Center: { textAlign: 'center' },
  Right: { textAlign: getEnd() },
});

function find<Placement>(placements: Readonly<Record<string, Placement>>, name?: string) {
  const key = capitalizeFirstLetter(name ?? '');
  return Object.hasOwn(placements, key) ? placements[key] : undefined;
}

interface Alignments {
  alignmentHorizontal?: string;
  alignmentVertical?: string;
  textAlignment?: string;
}

/** Returns the alignment styles for a hero's text. Missing or unknown alignments add no style. */
export function getHeroPlacements(alignments: Alignments) {
  const { alignmentHorizontal, alignmentVertical, textAlignment } = alignments;
  return {
    content: [find(ACROSS, alignmentHorizontal), find(ALONG, alignmentVertical)],
    block: find(ACROSS, textAlignment),
    text: find(getTextPlacements(), textAlignment),
  };
}
