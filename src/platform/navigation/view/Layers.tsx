import { View } from 'react-native';
import { useSlice } from '#/platform/slice/useSlice';
import type { Hosted } from '../core/Hosted';
import type { Stack } from '../core/Stack';
import { host } from '../index';
import { fill } from './fill';
import { HostedComponent } from './HostedComponent';
import { Layer } from './Layer';
import { ModalView } from './ModalView';
import { RootView } from './RootView';
import { useStillScene } from './useStillScene';

const takesAllTouches = (overlay: Hosted): boolean =>
  overlay.options.get().overlay?.interceptTouchOutside !== false;

const showsBelow = (modal: Stack): boolean =>
  modal.screens[0]?.options.get().modalPresentationStyle === 'overCurrentContext';

/** An overlay that lets touches through does so wherever it has no view of its own. */
function OverlayView({ overlay }: { overlay: Hosted }) {
  const backgroundColor = useSlice(overlay.options, ({ layout }) => layout?.backgroundColor);
  return (
    <View
      pointerEvents={takesAllTouches(overlay) ? 'auto' : 'box-none'}
      style={[fill, { backgroundColor }]}
    >
      <HostedComponent component={overlay} />
    </View>
  );
}

/** From back to front: the root, the modals and the overlays. */
export function Layers() {
  const modalsPicture = useSlice(host.tree.modals);
  const { modals, entering, leaving } = modalsPicture;
  const overlays = useStillScene(host.tree.overlays);

  const isFree = !overlays.some(takesAllTouches);
  const lowestVisible = modals.findLastIndex(modal => modal !== entering && !showsBelow(modal));
  return (
    <>
      <Layer isVisible={lowestVisible < 0} isActive={isFree && !modals.length}>
        <RootView />
      </Layer>
      {(leaving ? [...modals, leaving] : modals).map((modal, index) => (
        <Layer
          key={modal.key}
          isVisible={index >= lowestVisible}
          isActive={isFree && modal === modals.at(-1)}
        >
          <ModalView
            modal={modal}
            isLeaving={modal === leaving}
            onEnd={() => host.tree.modals.settle(modalsPicture)}
          />
        </Layer>
      ))}
      {overlays.map((overlay, index) => (
        <Layer key={overlay.key} isActive={!overlays.slice(index + 1).some(takesAllTouches)}>
          <OverlayView overlay={overlay} />
        </Layer>
      ))}
    </>
  );
}
