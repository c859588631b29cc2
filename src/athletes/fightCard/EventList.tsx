import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { isTablet } from '#/base/deviceType';
import { PlayerStateSelectors } from '#/base/state/player/selectors';
import type { SubEvent } from '#/content/types';
import { Style } from '#/theme/Style';
import { EventItem } from './EventItem';

interface EventListProps {
  data: SubEvent[];
  grid?: boolean;
  onRowPress?: (bout: SubEvent) => void;
  scrollEnabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Not virtualised: a card has a dozen bouts or so. */
export function EventList({
  data,
  grid = false,
  onRowPress,
  scrollEnabled = true,
  containerStyle,
}: EventListProps) {
  const isMiniBarVisible = useSelector(PlayerStateSelectors.getIsMiniBarVisible);
  const rows = (
    <View style={[styles.rows, containerStyle]} testID="FIGHT_CARD">
      {data.map((bout, index) => (
        <View key={bout.id ?? index} style={isTablet && grid ? styles.half : styles.full}>
          <EventItem bout={bout} index={index} onPress={onRowPress} />
        </View>
      ))}
    </View>
  );
  if (!scrollEnabled) return rows;
  return (
    <ScrollView
      contentContainerStyle={{ paddingBottom: isMiniBarVisible ? Style.MINI_BAR_HEIGHT : 0 }}
      showsVerticalScrollIndicator={false}
    >
      {rows}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  rows: {
    overflow: 'hidden',
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingVertical: Style.GUTTER_X_SMALL,
  },
  full: { width: '100%' },
  half: { width: '50%' },
});
