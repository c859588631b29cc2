import { useEffect } from 'react';
import { DialogLayer } from '#/platform/dialog/DialogLayer';
import { host } from './index';
import { Layers } from './view/Layers';
import { SystemFrame } from './view/SystemFrame';

/** Draws everything that the navigation host shows; the application consists of this one component. */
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
