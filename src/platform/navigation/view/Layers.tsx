import { useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import type { ScreenInstance } from '../core/ScreenInstance';
import type { Stack } from '../core/Stack';
import { host } from '../index';
import { interceptsTouches } from '../isAppCovered';
import { fill } from './fill';
import { Layer } from './Layer';
import { ModalView } from './ModalView';
import { RootView } from './RootView';
import { ScreenInstanceView } from './ScreenInstanceView';
import { useStaticScene } from './useStaticScene';

const showsBelow = (modal: Stack): boolean =>
  modal.screens[0]?.options.get().modalPresentationStyle === 'overCurrentContext';

/**
 * Which overlays intercept all touches; this can change at any time, e.g. when one expands to cover
 * the page.
 */
function useTouchInterceptors(overlays: readonly ScreenInstance[]): boolean[] {
  const subscribe = (listener: () => void) => {
    const ends = overlays.map(({ options }) => options.subscribe(listener));
    return () => {
      for (const end of ends) end();
    };
  };
  const takers = useSyncExternalStore(subscribe, () => overlays.map(interceptsTouches).join());
  return takers.split(',').map(taker => taker === 'true');
}

/** A pass-through overlay lets touches through wherever it has no view of its own. */
function OverlayView({ overlay }: { overlay: ScreenInstance }) {
  const backgroundColor = useObservable(overlay.options, ({ layout }) => layout?.backgroundColor);
  return (
    <View
      pointerEvents={interceptsTouches(overlay) ? 'auto' : 'box-none'}
      style={[fill, { backgroundColor }]}
    >
      <ScreenInstanceView component={overlay} isOverlay />
    </View>
  );
}

/** From back to front: the root, the modals and the overlays. */
export function Layers() {
  const modalsState = useObservable(host.tree.modals);
  const { modals, entering, leaving } = modalsState;
  const overlays = useStaticScene(host.tree.overlays);

  const touchTakers = useTouchInterceptors(overlays);
  const isFree = !touchTakers.includes(true);
  const lowestVisible = modals.findLastIndex(modal => modal !== entering && !showsBelow(modal));
  return (
    <>
      <Layer returnsFocus isVisible={lowestVisible < 0} isActive={isFree && !modals.length}>
        <RootView />
      </Layer>
      {(leaving ? [...modals, leaving] : modals).map((modal, index) => (
        <Layer
          key={modal.key}
          returnsFocus
          isVisible={index >= lowestVisible}
          isActive={isFree && modal === modals.at(-1)}
        >
          <ModalView
            modal={modal}
            isLeaving={modal === leaving}
            onEnd={() => host.tree.modals.settle(modalsState)}
          />
        </Layer>
      ))}
      {overlays.map((overlay, index) => (
        <Layer
          key={overlay.key}
          isPassThrough={!touchTakers[index]}
          returnsFocus
          isActive={!touchTakers.includes(true, index + 1)}
        >
          <OverlayView overlay={overlay} />
        </Layer>
      ))}
    </>
  );
}
