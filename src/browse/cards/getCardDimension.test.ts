import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { Style } from '#/theme/Style';
import { getCardDimension } from './getCardDimension';

beforeAll(() => {
  Object.assign(Style, { SHORT_DIMENSION: 390 });
});

const STACKED = { metadataDisplayMode: 'STACKED' };

it.each([
  ['REGULAR', undefined, [298, 167, 0]],
  ['REGULAR', { isDouble: true }, [223, 125, 0]],
  ['REGULAR', { isPlaylist: true }, [298, 327, 0]],
  ['REGULAR', { isPlaylist: true, isDouble: true, ...STACKED }, [223, 245, 90]],
  ['REGULAR', { isPoster: true, isPlaylist: true, isDouble: true }, [234, 327, 0]],
  ['REGULAR', { type: 'SECTION_LINK', isPoster: true, isDouble: true, ...STACKED }, [137, 137, 40]],
  ['SMALL', { isDouble: true, ...STACKED }, [234, 131, 70]],
  ['SMALL', { isPlaylist: true }, [234, 257, 0]],
  ['SMALL', { isPoster: true }, [108, 151, 0]],
  ['SMALL', { type: 'SECTION_LINK', ...STACKED }, [137, 137, 25]],
] as const)('%s cards on a phone, %j', (cardStyle, kind, [width, height, footerHeight]) => {
  SupportedFeatures.updateConfig({ cardStyle });
  expect(getCardDimension(kind)).toEqual({
    thumbnailWidth: width,
    thumbnailHeight: height,
    footerHeight,
  });
});
