import { useObservable } from '#/lib/useObservable';
import { Layer } from '#/platform/navigation/view/Layer';
import type { DialogLayerProps } from './DialogLayer';
import { DialogView } from './DialogView';
import { dialogQueue } from './queue';

/** Renders the web dialog; while it is open, the content below receives no touches or focus. */
export function DialogLayer({ children }: DialogLayerProps) {
  const dialog = useObservable(dialogQueue.current);
  return (
    <>
      <Layer isActive={!dialog}>{children}</Layer>
      {dialog && (
        <Layer key={dialog.key} isActive>
          <DialogView dialog={dialog} />
        </Layer>
      )}
    </>
  );
}
