import { useEffect } from 'react';
import { useObservable } from '#/lib/useObservable';
import { DialogLayer } from '#/platform/dialog/DialogLayer';
import { host } from './index';
import { Layers } from './view/Layers';
import { SystemFrame } from './view/SystemFrame';

const hasRoot = (root?: object): boolean => root !== undefined;

/**
 * Renders everything the navigation host shows; this is the app's root component. The start-up begins
 * when it is mounted, so it renders nothing until there is a screen.
 */
export function NavigationRoot() {
  useEffect(() => host.launch(), []);
  if (!useObservable(host.tree.root, hasRoot)) return null;
  return (
    <SystemFrame>
      <DialogLayer>
        <Layers />
      </DialogLayer>
    </SystemFrame>
  );
}
