import { act, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactNode, Ref } from 'react';
import { useImperativeHandle } from 'react';
import { NavigationState } from '#/navigation/NavigationState';
import { sound } from '#/platform/sound';
import { VideoActions } from '#/player/video/actions';
import type { PlayerView, PlayerViewRef } from '#/player/view/PlayerView';
import { setupTestApp } from '#/testing/setupTestApp';
import { LiteVideo } from './LiteVideo';

type Player = ComponentProps<typeof PlayerView>;
const load = jest.fn();
let player: Player;
function MockPlayer(props: Player & { ref?: Ref<PlayerViewRef> }): ReactNode {
  player = props;
  useImperativeHandle(props.ref, () => ({ load }) as unknown as PlayerViewRef, []);
  return null;
}
jest.mock('#/player/view/PlayerView', () => ({
  PlayerView: (props: Player) => <MockPlayer {...props} />,
}));

function open(isMuted?: boolean) {
  const app = setupTestApp();
  app.store.dispatch(VideoActions.setAudioTrackLanguage({ audioTrackLanguage: 'de' }));
  const sessionId = NavigationState.generateSessionId();
  const eventInfo = { id: 7, type: 'VOD' };
  app.render(<LiteVideo eventInfo={eventInfo} isMuted={isMuted} sessionId={sessionId} />);
  return app;
}

test('autoplays once as a preview, without controls', () => {
  const { store } = open();
  act(() => void store.dispatch(VideoActions.setAudioTrackLanguage({ audioTrackLanguage: 'fr' })));
  expect(load.mock.calls).toEqual([
    [
      {
        autoPlay: true,
        source: expect.objectContaining({
          id: '7',
          isLive: false,
          preferredAudioTracks: ['de'],
          beaconContext: expect.objectContaining({ viewType: 'HERO_PREVIEW' }),
          allowClientSideAds: false,
        }),
      },
    ],
  ]);
  expect(player.viewConfig?.displayType).toBe('naked');
  expect(player.playerConfig?.toggles).toMatchObject({ isMuted: true, isPipEnabled: false });
  screen.unmount();
  expect(NavigationState.currentVideoSessionId).toBe(0);
});

test('mutes itself when sound would block autoplay', () => {
  open(false);
  expect(player.playerConfig?.toggles.isMuted).toBe(false);
  screen.unmount();
  jest.spyOn(sound, 'canStart').mockReturnValue(false);
  open(false);
  expect(player.playerConfig?.toggles.isMuted).toBe(true);
});
