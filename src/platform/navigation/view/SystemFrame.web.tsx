import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { statusBar } from '#/platform/statusBar';
import { host } from '../index';
import { fill } from './fill';
import { useIsRTL } from './useIsRTL';

/**
 * Disables document scrolling and shows a focus ring for keyboard users. With `overflow: hidden`
 * alone, scrolling an element into view can still shift the whole app.
 *
 * An element's images cover its outline, so `::after` repeats it above them. That would scroll with the
 * content of a list, which has no role, can't follow a link that wraps within a text, and would give a
 * switch a second ring. Arrow keys lead to buttons and tabs that Tab skips; whatever else has that tab
 * index is a container.
 */
const PAGE_STYLE = `
html, body { height: 100%; overflow: hidden; overscroll-behavior: none; background: #000000; }
[data-host] { overflow: hidden; overflow: clip; }
[data-host] [tabindex="-1"] { outline: none; }
[data-host] :focus-visible:not(input, textarea, [tabindex="-1"]:not(button, [role="tab"])) {
  outline: 2px solid #FFFFFF;
  outline-offset: -2px;
}
[data-host] :focus-visible:is(a, button, [role])::after {
  content: '';
  position: absolute;
  inset: 0;
  z-index: 1;
  outline: inherit;
  outline-offset: -2px;
  border-radius: inherit;
  pointer-events: none;
}
[data-host] :is([dir="auto"] *, input):focus-visible::after { content: none; }`;

/** The app's root wrapper on web. */
export function SystemFrame({ children }: { children: ReactNode }) {
  const backgroundColor = useObservable(host.tree.front, ({ layout }) => layout?.backgroundColor);
  const barColor = useObservable(host.tree.front, options => options.statusBar?.backgroundColor);
  const direction = { dir: useIsRTL() ? 'rtl' : 'ltr', dataSet: { host: '' } };

  useEffect(() => {
    if (barColor) statusBar.setBackgroundColor(barColor);
  }, [barColor]);

  return (
    <>
      <style>{PAGE_STYLE}</style>
      <View {...direction} style={[fill, { backgroundColor }]}>
        {children}
      </View>
    </>
  );
}
