import { StyleSheet } from 'react-native';
import { LinearGradient, type LinearGradientProps } from '#/platform/gradient';
import { hexToRGBA } from '#/uikit/colors/hexToRGBA';
import { useTheme } from '#/uikit/theme/ThemeProvider';

type Locations = LinearGradientProps['locations'];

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
      <LinearGradient
        {...shared}
        end={BOTTOM}
        locations={heroGradientHeader as unknown as Locations}
        start={TOP}
      />
      <LinearGradient
        {...shared}
        end={TOP}
        locations={heroGradientContent as unknown as Locations}
        start={BOTTOM}
      />
    </>
  );
}
