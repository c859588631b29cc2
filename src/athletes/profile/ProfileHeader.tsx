import { StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { LABELS } from '#/labels/LABELS';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { usePageTitle } from '#/platform/pageTitle';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { PORTRAIT_ASPECT_RATIO } from '../components/FighterImageProfile';
import { FightText } from '../components/FightText';
import { usePrimaryColor, useTopInset } from '../components/metrics';
import { PlaceholderImage } from '../components/PlaceholderImage';
import { PlayerRanking } from '../components/PlayerRanking';
import { formatNickname, getFullName } from '../format';
import type { SelectedAthlete } from '../types';
import { BigNumber } from './BigNumber';

const PORTRAIT_WIDTH = isTablet ? 340 : 215;
const HEIGHT = isTablet ? 420 : 310;
const FIRST_NAME_SIZE = Style.FONT_SIZE_BIGGER * (isTablet ? 1.6 : 1.25);
const RECORD = [LABELS.wins, LABELS.losses, LABELS.draws] as const;

export function ProfileHeader({ athlete, image }: { athlete: SelectedAthlete; image?: string }) {
  const { category, firstName, lastName, nickname, rank } = athlete;
  const primary = usePrimaryColor();
  const background = useBackgroundColor();
  const top = useTopInset();
  usePageTitle(getFullName(athlete));
  return (
    // Without a portrait, the header is only as tall as its texts.
    <View
      style={[
        styles.header,
        { paddingTop: top + Style.GUTTER },
        !!image && { minHeight: top + HEIGHT },
      ]}
    >
      <LinearGradient
        colors={gradientFrom(primary, [0.55, 0.3, 0.1])}
        style={StyleSheet.absoluteFill}
      />
      {!!image && (
        <View style={[styles.stage, { top: top - Style.GUTTER_SMALL }]}>
          <PlaceholderImage
            containerStyle={styles.portrait}
            requestedImageHeight={800}
            source={image}
          />
        </View>
      )}
      <LinearGradient colors={gradientFrom(background)} style={styles.fade} />
      <View style={styles.texts}>
        <View style={styles.names}>
          {!!nickname && (
            <FightText size={Style.FONT_SIZE_SMALL} style={styles.nickname} variant="label">
              {formatNickname(nickname)}
            </FightText>
          )}
          <View accessible role="heading" style={styles.name}>
            {!!firstName && (
              <FightText
                adjustsFontSizeToFit
                numberOfLines={1}
                size={FIRST_NAME_SIZE}
                variant="title"
              >
                {firstName}
              </FightText>
            )}
            {!!lastName && (
              <FightText
                size={isTablet ? Style.FONT_SIZE_BIGGER : Style.FONT_SIZE_BIG}
                variant="title"
              >
                {lastName}
              </FightText>
            )}
          </View>
          <PlayerRanking category={category} rank={rank} />
        </View>
        <View style={styles.record}>
          {RECORD.map(key => (
            <BigNumber key={key} label={key} value={athlete[key]} />
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { justifyContent: 'flex-end', overflow: 'hidden' },
  stage: { position: 'absolute', left: 0, right: 0, alignItems: isTablet ? 'center' : 'flex-end' },
  portrait: { width: PORTRAIT_WIDTH, height: PORTRAIT_WIDTH / PORTRAIT_ASPECT_RATIO },
  fade: { position: 'absolute', left: 0, right: 0, bottom: -1, height: 200 },
  texts: {
    flexDirection: isTablet ? 'row' : 'column',
    alignItems: isTablet ? 'flex-end' : 'flex-start',
    justifyContent: 'space-between',
    gap: Style.GUTTER,
    paddingHorizontal: Style.CONTENT_PADDING,
    paddingBottom: Style.GUTTER_SMALL,
  },
  names: { maxWidth: isTablet ? '50%' : '100%', alignItems: 'flex-start' },
  name: { maxWidth: '100%', alignItems: 'flex-start', marginBottom: Style.GUTTER_X_SMALL },
  // Android would cut off the last letter, which leans out of the text.
  nickname: { fontStyle: 'italic', paddingHorizontal: 4, marginHorizontal: -4 },
  record: { flexDirection: 'row', gap: isTablet ? Style.GUTTER_BIG : Style.GUTTER },
});
