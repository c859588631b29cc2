import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { useFirstFetch } from '#/browse/useFirstFetch';
import { useOwnRecord } from '#/browse/useOwnRecord';
import { ErrorState } from '#/components/ErrorState';
import { TopBarBackdrop, useTopBarOffset } from '#/components/frame/TopBarBackdrop';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { InlineError } from '#/components/InlineError';
import { Loader } from '#/components/Loader';
import type { ContentId } from '#/content/types';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { Style } from '#/theme/Style';
import { AthleteActions } from '../athlete/actions';
import { AthleteSelectors } from '../athlete/selectors';
import { getImage, getProfileImage } from '../gallery';
import { Bio } from './Bio';
import { Fights } from './Fights';
import { ProfileHeader } from './ProfileHeader';
import { Records } from './Records';
import { Section, SectionTitleLink } from './Section';
import { Statistics } from './Statistics';
import { Videos } from './Videos';

interface AthleteProfileProps {
  componentId: string;
  /** A string when opened from a deep link, which has no `externalId`. */
  id: ContentId;
  externalId?: ContentId;
}

function AthleteProfilePage({ componentId, id, externalId }: AthleteProfileProps) {
  const dispatch = useDispatch<AppDispatch>();
  const { isFetchingAthlete, selectedAthlete } = useSelector(AthleteSelectors.getState);
  const isSelected = String(selectedAthlete.fighterID) === String(id);
  const [athlete, fetch] = useOwnRecord({
    componentId,
    name: 'athlete',
    request: String(id),
    stored: isSelected && !isFetchingAthlete ? selectedAthlete : undefined,
    fetch: () => dispatch(AthleteActions.fetchByIdRequest({ id, externalId })),
  });
  const hasRequested = useFirstFetch(fetch);
  const topBar = useTopBarOffset();

  if (!athlete)
    return isFetchingAthlete || !hasRequested ? <Loader /> : <ErrorState onRetry={fetch} />;

  const { fighterGallery, fights, firstName, lastName, records } = athlete;
  const videos = athlete.videos?.contentItems;
  const showAllVideos = () =>
    navigate({ componentId, screen: Screens.ATHLETE_VIDEOS, passProps: { id, externalId } });

  return (
    <>
      <ScrollView
        onScroll={topBar.onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
      >
        <ProfileHeader athlete={athlete} image={getImage(fighterGallery)} />
        {/* An athlete without videos has an empty page; none at all means that it failed to load. */}
        {!athlete.videos && (
          <Section title="latestVideos">
            <View style={styles.videosError}>
              {isFetchingAthlete ? <Loader /> : <InlineError onRetry={fetch} />}
            </View>
          </Section>
        )}
        {!!videos?.length && (
          <Section
            isFullBleed
            title="latestVideos"
            titleLink={<SectionTitleLink onPress={showAllVideos} text="viewAll" />}
          >
            <Videos componentId={componentId} videos={videos} />
          </Section>
        )}
        <Bio athlete={athlete} />
        <Statistics grappling={athlete.grappling} significantStrikes={athlete.significantStrikes} />
        {records && (
          <Section title="vantorRecords">
            <Records {...records} />
          </Section>
        )}
        {!!fights?.length && (
          <Section title="recentFights">
            <Fights
              fights={fights}
              firstName={firstName}
              image={getProfileImage(fighterGallery)}
              lastName={lastName}
            />
          </Section>
        )}
      </ScrollView>
      <TopBarBackdrop offset={topBar.offset} />
    </>
  );
}

export const AthleteProfile = withScreenWrapper(AthleteProfilePage, {
  testID: TestIDs.ATHLETE_PROFILE_SCREEN,
});

const styles = StyleSheet.create({
  content: { paddingBottom: Style.GUTTER_BIG },
  videosError: { flex: 1, minHeight: 100 },
});
