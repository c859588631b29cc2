import { StyleSheet } from 'react-native';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { LinearGradient } from '#/platform/gradient';
import { useTheme } from '#/uikit/theme/ThemeProvider';

const TOP = { x: 0, y: 0 };
const BOTTOM = { x: 0, y: 1 };

/** Blends a hero's backdrop into the page at its top and bottom. */
export function HeroGradients() {
  const { colors, heroGradientContent, heroGradientHeader } = useTheme();
  const background = colors.background ?? '#000000';
  const clear = hexToRGBA(background, 0);
  const shared = { colors: [background, clear, clear], style: StyleSheet.absoluteFill } as const;
  return (
    <>
      <LinearGradient {...shared} end={BOTTOM} locations={heroGradientHeader} start={TOP} />
      <LinearGradient {...shared} end={TOP} locations={heroGradientContent} start={BOTTOM} />
    </>
  );
}
