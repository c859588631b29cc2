import { act, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { ContentActions } from '#/content/actions';
import type { ContentItem } from '#/content/types';
import { Observable } from '#/lib/Observable';
import { useObservable } from '#/lib/useObservable';
import { NavigationState } from '#/navigation/NavigationState';
import { navigateToVideo, type VideoRequest } from '#/navigation/navigateToVideo';
import { navigation } from '#/platform/navigation';
import { orientation } from '#/platform/orientation';
import type { PlayerHostProps } from '#/player/host/PlayerHost';
import { VideoOverlay } from '#/player/host/VideoOverlay';
import type { NativePlayerProps } from '#/player/view/nativePlayer';
import { setupTestApp } from './setupTestApp';

type Props = Pick<NativePlayerProps, 'onNativeEvent' | 'viewConfig'>;

/** Test double for the native player. */
export const fakePlayer = {
  /** The commands it received and how often it was mounted. */
  commands: [] as [name: string, record?: unknown][],
  mounts: 0,
  /** Makes the player throw while rendering. */
  isBroken: false,
  props: undefined as Props | undefined,
};

export function FakePlayer({ ref, ...props }: NativePlayerProps) {
  if (fakePlayer.isBroken) throw new Error('The player is broken');
  fakePlayer.props = props;
  useImperativeHandle(ref, () => {
    fakePlayer.mounts += 1;
    return {
      dispatchCommand: (name, [envelope]) => {
        fakePlayer.commands.push([name, envelope && JSON.parse(envelope).data]);
      },
    };
  }, []);
  return null;
}

function Host({ props }: { props: Observable<PlayerHostProps> }) {
  const given = useObservable(props);
  return <VideoOverlay componentId="VIDEO_OVERLAY" componentName="videoOverlay" {...given} />;
}

/**
 * Test helper: renders the player host with the real store; the test simulates the player and the
 * API.
 */
export function setupTestPlayer() {
  const { store, render } = setupTestApp();
  Object.assign(fakePlayer, { commands: [], isBroken: false, mounts: 0 });
  const tracked = jest.spyOn(AnalyticsManager, 'track').mockReset();
  jest.spyOn(NavigationState, 'handleComponentDidAppear').mockReturnValue();
  jest.spyOn(orientation, 'addListener').mockReturnValue({ remove: () => {} });
  const props = new Observable<PlayerHostProps>({});
  const element = <Host props={props} />;
  const view = render(element);

  return {
    ...view,
    store,
    /** Advances the timers and flushes promises. */
    wait: (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds)),
    async play(request: VideoRequest, record: Partial<ContentItem> = {}) {
      const content = { id: request.id, type: 'VOD', accessLevel: 'GRANTED', ...record };
      await act(async () => {
        store.dispatch(ContentActions.fetchContentByIdSuccess(content));
        navigateToVideo('home', { type: content.type, ...request });
        await jest.advanceTimersByTimeAsync(500);
      });
    },
    emit: (name: string, record?: unknown) =>
      act(() => fakePlayer.props?.onNativeEvent(name, { data: JSON.stringify(record) })),
    getView: () => JSON.parse(fakePlayer.props?.viewConfig ?? '{}').data,
    getCommands: (name: string) =>
      fakePlayer.commands.filter(([command]) => command === name).map(([, record]) => record),
    /** The data of each tracked event with this name. */
    getTracked: (name: string) =>
      tracked.mock.calls.filter(([event]) => event === name).map(([, data]) => data),
    /** Sets the host's props, as other parts of the app do. */
    give: (order: PlayerHostProps) => act(() => props.set(order)),
    getCurrent: () => store.getState().video.currentVideo,
    /** As Android does for a new display size: all screens are unmounted and mounted again. */
    async restartActivity(duration = 500) {
      const restarted = jest.spyOn(navigation, 'onActivityRestarted').mockClear();
      screen.unmount();
      await jest.advanceTimersByTimeAsync(duration);
      render(element);
      await act(async () => {
        for (const [listener] of restarted.mock.calls) listener();
        await jest.advanceTimersByTimeAsync(500);
      });
    },
  };
}
