import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { useMissingSeries } from '#/browse/useMissingSeries';
import { Icon } from '#/components/images/Icon';
import type { SelectionOption } from '#/components/sheets/ActionSheetSelection';
import { Touchable } from '#/components/Touchable';
import { changeSeason } from '#/content/changeSeason';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { getSeasonLabel } from '#/labels/getLanguageAppropriateCountLabel';
import { Colors } from '#/lib/colors/Colors';
import { showActionSheet } from '#/navigation/overlays';
import { navigation } from '#/platform/navigation';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ActionSheetSeriesSelection } from './ActionSheetSeriesSelection';
import { type ContentView, useContentView } from './ContentViewContext';
import { useContentStrategy } from './useContentStrategy';

interface ComposedSeasonSelectorProps {
  /** The series id. */
  id?: ContentId;
  /** The page tab that shows the selector; all tabs if undefined. */
  tab?: string;
}

const ARROW_SIZE = 14;

/** Switches the season by updating the screen's props. */
function showSeason({ componentId, contentContext, type }: ContentView, seasonId: string): void {
  if (!componentId) return;
  const props = {
    seasonId: Number(seasonId),
    type,
    contentContext: changeSeason(contentContext, seasonId),
  };
  navigation
    .updateProps(componentId, props)
    .catch(payload => LoggerService.logError({ message: 'ComposedSeasonSelector', payload }));
}

function SeasonName({ children }: { children: ReactNode }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  return (
    <QORText numberOfLines={2} style={[styles.name, { fontFamily }]}>
      {children}
    </QORText>
  );
}

/** Shows the page's current season and opens the season picker. */
export function ComposedSeasonSelector({ id, tab }: ComposedSeasonSelectorProps) {
  // The window width isn't a prop, so the compiler would memoise the value from the first render.
  'use no memo';
  const view = useContentView();
  const strategy = useContentStrategy({ id, type: ViewType.SERIES });
  const seasons = strategy?.items ?? [];

  useMissingSeries(id, () => strategy?.fetch());

  const selectedId = String(view.selectedSeasonId);
  const season = seasons.find(one => String(one.id) === selectedId);
  if (!season || (tab && tab !== view.selectedTab)) return null;

  const label = getSeasonLabel(season);
  const openSeasons = () => {
    const hasMore = strategy?.moreDataAvailable;
    showActionSheet(ActionSheetSeriesSelection, {
      canDragTopEdge: false,
      onChange: ({ value }: SelectionOption) => showSeason(view, String(value)),
      onEndReached: () => {
        if (hasMore) strategy?.fetchNext();
      },
      seriesId: id,
      value: selectedId,
    });
  };
  return (
    <View style={styles.block}>
      <View
        style={[
          styles.column,
          { maxWidth: Style.MAX_TABLET_CONTENT_WIDTH - 2 * Style.CONTENT_PADDING },
        ]}
      >
        {seasons.length === 1 ? (
          <SeasonName>{label || season.title}</SeasonName>
        ) : (
          <Touchable
            accessibilityLabel={label || season.title}
            aria-expanded={false}
            hitSlop={Style.hitSlop()}
            onPress={openSeasons}
            role="combobox"
            style={styles.button}
          >
            <SeasonName>{label}</SeasonName>
            <Icon height={ARROW_SIZE} icon="ArrowDown" style={styles.arrow} width={ARROW_SIZE} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  column: {
    width: '100%',
    alignItems: 'flex-start',
    marginTop: Style.GUTTER_SMALL,
    marginBottom: Style.GUTTER_X_SMALL,
  },
  button: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_X_SMALL,
    paddingHorizontal: Style.GUTTER_SMALL,
    paddingVertical: Style.GUTTER_X_SMALL,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: Colors.GREY_BG,
  },
  name: { flexShrink: 1, color: Style.WHITE_COLOR },
  arrow: { padding: 0 },
});
