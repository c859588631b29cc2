import { TestIDs } from '#/base/TestIDs';
import { ViewType } from '#/content/pageVocabulary';
import type { PlaylistInfo } from '#/navigation/collections';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import {
  ContentManagementScreen,
  type ContentManagementScreenProps,
} from './ContentManagementScreen';
import { createPageScreen } from './createPageScreen';

function PlaylistPage({
  playlistInfo,
  ...props
}: ContentManagementScreenProps & { playlistInfo: PlaylistInfo }) {
  return <ContentManagementScreen {...props} id={playlistInfo.id} type={ViewType.PLAYLIST} />;
}

function SeasonPage(props: ContentManagementScreenProps) {
  return SupportedFeatures.dynamic.enableSeriesInterstitial ? (
    <ContentManagementScreen {...props} id={props.seriesId} type={ViewType.SERIES} />
  ) : (
    <ContentManagementScreen {...props} id={props.seasonId} type={ViewType.SEASON} />
  );
}

/** Any page, by the `type` and `id` in its props. */
export const CMSPage = createPageScreen(ContentManagementScreen, {});

/** The page that a realm shows before a video. */
export const CMSInterstitial = createPageScreen(ContentManagementScreen, {
  testID: TestIDs.CMS_INTERSTITIAL_SCREEN,
});

export const CMSPlaylist = createPageScreen(PlaylistPage, { testID: TestIDs.CMS_PLAYLIST_SCREEN });

export const CMSSeason = createPageScreen(SeasonPage, { testID: TestIDs.CMS_SEASON_SCREEN });
