import { useEffect } from 'react';
import { DialogLayer } from '#/platform/dialog/DialogLayer';
import { host } from './index';
import { Layers } from './view/Layers';
import { SystemFrame } from './view/SystemFrame';

/** Renders everything the navigation host shows; this is the app's root component. */
export function NavigationRoot() {
  useEffect(() => host.launch(), []);
  return (
    <SystemFrame>
      <DialogLayer>
        <Layers />
      </DialogLayer>
    </SystemFrame>
  );
}
