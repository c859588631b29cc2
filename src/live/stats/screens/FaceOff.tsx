import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  FighterImageProfile,
  PORTRAIT_ASPECT_RATIO,
} from '#/athletes/components/FighterImageProfile';
import { FighterName } from '#/athletes/components/FighterName';
import { useTopInset } from '#/athletes/components/metrics';
import { getFighterImage } from '#/athletes/gallery';
import { FighterMediaTypes } from '#/athletes/vocabulary';
import { isTablet } from '#/base/deviceType';
import { LeftToRight } from '#/platform/textDirection/LeftToRight';
import { Style } from '#/theme/Style';
import type { LiveStatAthlete, LiveStatFight } from '../types';

interface FaceOffProps extends Pick<LiveStatFight, 'red' | 'blue'> {
  /** Rendered below each corner's name. */
  renderDetails: (athlete: LiveStatAthlete) => ReactNode;
  /** Rendered between the portraits. */
  children: ReactNode;
}

const MIDDLE_WIDTH = isTablet ? 240 : 120;
const MAX_PORTRAIT_WIDTH = isTablet ? 250 : 150;

/** The header of a fight: both fighters, with their names below them. */
export function FaceOff({ red, blue, renderDetails, children }: FaceOffProps) {
  const { width } = useWindowDimensions();
  const top = useTopInset();
  const portraitWidth = Math.min(MAX_PORTRAIT_WIDTH, (width - MIDDLE_WIDTH) / 2);
  const portraitHeight = portraitWidth / PORTRAIT_ASPECT_RATIO;
  const renderName = (athlete: FaceOffProps['red']) => (
    <View style={[styles.name, { width: portraitWidth + Style.GUTTER }]}>
      <FighterName
        firstName={athlete?.firstName}
        lastName={athlete?.lastName}
        size={isTablet ? 28 : Style.FONT_SIZE_TITLE}
      />
      {athlete && renderDetails(athlete)}
    </View>
  );
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <FighterImageProfile
        gap={MIDDLE_WIDTH}
        height={top + portraitHeight}
        image1={getFighterImage(red?.images, FighterMediaTypes.RED_CORNER)}
        image2={getFighterImage(blue?.images, FighterMediaTypes.BLUE_CORNER)}
        portraitWidth={portraitWidth}
        top={top}
      />
      <View style={[styles.middle, { minHeight: portraitHeight * 0.86 }]}>{children}</View>
      <LeftToRight style={styles.names}>
        {renderName(red)}
        {renderName(blue)}
      </LeftToRight>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { overflow: 'hidden' },
  middle: {
    width: MIDDLE_WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
  },
  names: { flexDirection: 'row', justifyContent: 'center', gap: MIDDLE_WIDTH - Style.GUTTER },
  name: { alignItems: 'center', paddingHorizontal: Style.GUTTER_SMALL },
});
