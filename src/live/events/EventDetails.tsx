import { StyleSheet, View } from 'react-native';
import { FightText } from '#/athletes/components/FightText';
import { WhereToWatch } from '#/browse/cards/WhereToWatch';
import type { ContentItem } from '#/content/types';
import { AccessTypes } from '#/content/vocabulary';
import { getUpcomingDateTime } from '#/labels/dates/appDates';
import { Style } from '#/theme/Style';

interface EventDetailsProps {
  event: ContentItem;
  titleSize: number;
  dateSize: number;
}

/** Never leaves "PM" alone on a second line. */
const keepTimeTogether = (date: string) => date.replace(/(\d) (?=\D+$)/, '$1\u00a0');

/** An event's title and start, and its broadcaster if it is geoblocked. */
export function EventDetails({ event, titleSize, dateSize }: EventDetailsProps) {
  const { accessLevel, localBroadcasters, startDate, title } = event;
  const broadcaster = localBroadcasters?.[0];
  return (
    <View style={styles.box}>
      <FightText numberOfLines={2} size={titleSize} variant="title">
        {title}
      </FightText>
      {!!startDate && (
        <FightText color={Style.GREY_COLOR} size={dateSize}>
          {keepTimeTogether(getUpcomingDateTime(startDate))}
        </FightText>
      )}
      {accessLevel === AccessTypes.GEOBLOCKED && (
        <WhereToWatch featured logoUrl={broadcaster?.logo} name={broadcaster?.name} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexShrink: 1, alignItems: 'flex-start', gap: Style.GUTTER_XX_SMALL },
});
