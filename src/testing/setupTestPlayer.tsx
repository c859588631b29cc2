import { act } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { ContentActions } from '#/content/actions';
import type { ContentItem } from '#/content/types';
import { Observable } from '#/lib/Observable';
import { useObservable } from '#/lib/useObservable';
import { NavigationState } from '#/navigation/NavigationState';
import { navigateToVideo, type VideoRequest } from '#/navigation/navigateToVideo';
import { orientation } from '#/platform/orientation';
import type { HostInputs } from '#/player/host/PlayerHost';
import { VideoOverlay } from '#/player/host/VideoOverlay';
import type { NativePlayerProps } from '#/player/view/nativePlayer';
import { setupTestApp } from './setupTestApp';

type Props = Pick<NativePlayerProps, 'onNativeEvent' | 'viewConfig'>;

/** For tests: what stands in the place of the player that plays. */
export const fakePlayer = {
  /** The commands that it got, and the drawings after which it was mounted. */
  commands: [] as [name: string, record?: unknown][],
  mounts: 0,
  props: undefined as Props | undefined,
};

export function FakePlayer({ ref, ...props }: NativePlayerProps) {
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

function Host({ inputs }: { inputs: Observable<HostInputs> }) {
  const given = useObservable(inputs);
  return <VideoOverlay componentId="VIDEO_OVERLAY" componentName="videoOverlay" {...given} />;
}

/** For tests: the player host over the real store; the test plays the player and the web service. */
export function setupTestPlayer() {
  const { store, draw } = setupTestApp();
  Object.assign(fakePlayer, { commands: [], mounts: 0 });
  const tracked = jest.spyOn(AnalyticsManager, 'track').mockReset();
  jest.spyOn(NavigationState, 'handleComponentDidAppear').mockReturnValue();
  jest.spyOn(orientation, 'addListener').mockReturnValue({ remove: () => {} });
  const inputs = new Observable<HostInputs>({});
  const view = draw(<Host inputs={inputs} />);

  return {
    ...view,
    store,
    /** Time passes, and whatever was promised arrives. */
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
    /** Events as pairs of a name and its data. */
    getTracked: (name: string) =>
      tracked.mock.calls.filter(([event]) => event === name).map(([, data]) => data),
    /** What other parts of the application set on the host. */
    give: (order: HostInputs) => act(() => inputs.set(order)),
    getCurrent: () => store.getState().video.currentVideo,
  };
}
