import { StyleSheet, View } from 'react-native';
import { FightText } from '#/athletes/components/FightText';
import { MUTED_COLOR, useTopInset } from '#/athletes/components/metrics';
import { isTablet } from '#/base/deviceType';
import { Button } from '#/components/Button';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { ButtonType } from '#/theme/ButtonType';
import { Style } from '#/theme/Style';
import type { LiveStatEventRecord } from '../types';
import { AthleteSummary } from './AthleteSummary';
import { FaceOff } from './FaceOff';
import { LiveNow } from './LiveNow';
import { type FightProps, openFight } from './openFight';

const VENUE_SIZE = isTablet ? Style.FONT_SIZE : Style.FONT_SIZE_SMALLER;

export function LiveEventFeatured({
  venue,
  ...props
}: FightProps & Pick<LiveStatEventRecord, 'venue'>) {
  const height = useTopInset();
  const { blue, live, red, title } = props.fight;
  if (!red || !blue) return <View style={{ height }} />;
  return (
    <>
      <FaceOff
        blue={blue}
        red={red}
        renderDetails={athlete => <AthleteSummary align="center" athlete={athlete} />}
      >
        {!!live && <LiveNow />}
        <FightText
          align="center"
          size={isTablet ? Style.FONT_SIZE_BIG : Style.FONT_SIZE_SMALL}
          style={styles.title}
          variant="title"
        >
          {title}
        </FightText>
        <FightText align="center" size={VENUE_SIZE}>
          {venue?.name}
        </FightText>
        <FightText align="center" color={MUTED_COLOR} size={VENUE_SIZE}>
          {[venue?.city, venue?.country].filter(Boolean).join(', ')}
        </FightText>
      </FaceOff>
      <Button
        onPress={() => openFight(props)}
        style={styles.button}
        testID="FEATURED_FIGHT_BUTTON"
        text={getLabel(live ? LABELS.liveStats : LABELS.fightStats)}
        type={ButtonType.COLOR_MANAGEMENT_PRIMARY}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: Style.GUTTER_X_SMALL },
  button: { alignSelf: 'center', marginTop: Style.GUTTER, marginBottom: 0 },
});
