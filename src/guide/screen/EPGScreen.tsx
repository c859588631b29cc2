import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { PageScroll, PageScrollContext } from '#/components/lists/PageScroll';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showActionSheet } from '#/navigation/overlays';
import { RefreshControl } from '#/platform/refreshControl';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { CurrentProgrammePlaybackStatus } from '#/realm/vocabulary';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { EPGActions } from '../epg/actions';
import { EPGSelectors } from '../epg/selectors';
import { openProgramme } from '../openProgramme';
import type { SelectedProgramme } from '../types';
import type { FetchProgrammes } from './DayRequests';
import { EPGLegacy, type EPGLegacyRef } from './EPGLegacy';
import { EPGSelectedProgramme } from './EPGSelectedProgramme';

/** A later request covers a day, the first one almost three. */
const CHANNELS_PER_PAGE = { first: 20, later: 50 };

function EPGScreenPure({ componentId }: { componentId: string }) {
  const dispatch = useDispatch<AppDispatch>();
  const epg = useSelector(EPGSelectors.getState);
  const channels = useSelector(EPGSelectors.getChannelArray);
  const status = useRealm()?.settings.currentProgramPlaybackStatus;
  const { top, bottom } = useSafeAreaInsets();
  const grid = useRef<EPGLegacyRef>(null);
  const [scroll] = useState(() => ({ page: new PageScroll(), isBehindTopBar: false }));
  const { attach, onScroll } = scroll.page;

  const fetch: FetchProgrammes = (start, end, isNext, onFailure) => {
    const rpp = isNext ? CHANNELS_PER_PAGE.later : CHANNELS_PER_PAGE.first;
    // All channels: the ids of a few hundred would make the URL too long.
    const request = { from: start, to: end, channel: [], rpp, onFailure };
    dispatch(isNext ? EPGActions.fetchNextProgrammes(request) : EPGActions.fetchRequest(request));
  };
  const handleProgrammePress = (programme: SelectedProgramme) => {
    if (status !== CurrentProgrammePlaybackStatus.DISABLED) openProgramme(componentId, programme);
    else {
      const props = { programme, screenId: componentId, withCloseButton: true };
      showActionSheet(EPGSelectedProgramme, props);
    }
  };

  return (
    <View style={[styles.page, { paddingTop: top + Style.NAVI_BAR_HEIGHT }]}>
      <PageScrollContext value={scroll}>
        <ScrollView
          contentContainerStyle={[
            styles.content,
            { paddingBottom: Math.max(bottom, Style.GUTTER) },
          ]}
          onScroll={onScroll}
          ref={attach}
          refreshControl={
            <RefreshControl
              accessibilityLabel={getLabel(LABELS.refresh)}
              color={Style.WHITE_COLOR}
              onRefresh={() => grid.current?.refresh()}
              refreshing={false}
            />
          }
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          testID={TestIDs.SCROLLABLE_LIST}
        >
          <EPGLegacy
            channels={channels}
            componentId={componentId}
            fetch={fetch}
            hasFailed={epg.error}
            isFetching={epg.isFetching}
            loaded={epg.loaded}
            onProgrammePress={handleProgrammePress}
            ref={grid}
          />
        </ScrollView>
      </PageScrollContext>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, minHeight: 220 },
});

/** The programme guide. */
export const EPGScreen = withScreenWrapper(EPGScreenPure, {
  testID: TestIDs.EPG_SCREEN,
  topbarGradient: false,
});
