import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import { NoResults } from '#/components/NoResults';
import { FlatList } from '#/platform/flatList';
import { Style } from '#/theme/Style';
import { ExternalEPGCard, type ExternalEPGCardProps } from './ExternalEPGCard';

interface ProgrammeCardListProps {
  cards: readonly (ExternalEPGCardProps & { id: string })[];
  isFetching: boolean;
  /** Label keys of the empty state. */
  noResults: { title: string; description: string };
  /** Given after a failed request: an empty list is then an error, not an empty schedule. */
  onRetry?: () => void;
  onEndReached?: () => void;
  inset?: number;
}

const STATE = { icon: 'epg', isFullScreen: false, isSmallIcon: true, showDownloads: false };

/** The programme list of the panels beside the player, with its loading and empty states. */
export function ProgrammeCardList({
  cards,
  isFetching,
  noResults,
  onRetry,
  onEndReached,
  inset = Style.CONTENT_PADDING,
}: ProgrammeCardListProps) {
  const renderContent = () => {
    if (isFetching) return <Loader />;
    if (!cards.length && onRetry) return <ErrorState {...STATE} onRetry={onRetry} />;
    if (!cards.length) return <NoResults {...STATE} {...noResults} />;
    return (
      <FlatList
        contentContainerStyle={{ paddingHorizontal: inset, paddingBottom: Style.GUTTER }}
        data={cards}
        keyExtractor={({ id }) => id}
        onEndReached={onEndReached}
        renderItem={({ item: { id: _id, ...card } }) => <ExternalEPGCard {...card} />}
        showsVerticalScrollIndicator={false}
        windowSize={5}
      />
    );
  };
  return <View style={styles.list}>{renderContent()}</View>;
}

const styles = StyleSheet.create({ list: { flex: 1, minHeight: 200 } });
