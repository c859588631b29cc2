import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/ErrorState';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { getLeaderboardEntries } from '../engagement/api';
import { useEngagementProfile } from '../engagement/useEngagementProfile';
import { useRequest } from '../useRequest';

interface RowProps {
  rank: string;
  name: string;
  score: string;
  isOwn?: boolean;
}

const EMPTY = { isFullScreen: false, showDownloads: false };

function Row({ rank, name, score, isOwn = false }: RowProps) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const text = [styles.cellText, { fontFamily }, isOwn && styles.ownText];
  return (
    <View accessible style={[styles.container, isOwn && styles.ownRow]}>
      <View style={styles.cellContainer}>
        <QORText style={text}>{rank}</QORText>
      </View>
      <View style={[styles.cellContainer, styles.nameCellContainer]}>
        <QORText numberOfLines={1} style={text}>
          {name}
        </QORText>
      </View>
      <View style={styles.cellContainer}>
        <QORText style={text}>{score}</QORText>
      </View>
    </View>
  );
}

/** The first page of a leaderboard. */
export function LiveLikeLeaderboard({ leaderboardId }: { leaderboardId: string }) {
  const profileId = useEngagementProfile()?.id;
  const { hasFailed, isLoading, retry, value } = useRequest(leaderboardId, () =>
    getLeaderboardEntries({ leaderboardId }),
  );
  return (
    <View style={styles.leaderBoard}>
      <View style={styles.content}>
        <Row
          name={getLabel(LABELS.liveLikeNickname)}
          rank={getLabel(LABELS.liveLikeRank)}
          score={getLabel(LABELS.liveLikeScore)}
        />
        <EnhancedFlatList
          data={value?.results ?? []}
          EmptyListComponent={hasFailed ? null : undefined}
          isFetching={isLoading}
          keyExtractor={({ profile_id }) => profile_id}
          ListHeaderComponent={hasFailed && <ErrorState {...EMPTY} onRetry={retry} />}
          noResults={EMPTY}
          onRefresh={retry}
          renderItem={({ item: { profile_id, profile_nickname, rank, score } }) => (
            <Row
              isOwn={profile_id === profileId}
              name={profile_nickname}
              rank={rank}
              score={score}
            />
          )}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  leaderBoard: { flex: 1, backgroundColor: Style.DARK_BACKGROUND_COLOR },
  content: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 640 },
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: Style.GUTTER_SMALL,
    borderBottomWidth: 1,
    borderBottomColor: Style.DARK_GREY_COLOR,
  },
  ownRow: { backgroundColor: Style.DARK_GREY_COLOR },
  cellContainer: { flex: 1, alignItems: 'center', paddingHorizontal: Style.GUTTER_X_SMALL },
  nameCellContainer: { flex: 3, alignItems: 'flex-start' },
  cellText: { maxWidth: '100%', color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  ownText: { color: Style.WHITE_COLOR },
});
