import { act, renderHook, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import { CollapsableContainer } from '../markdown/CollapsableContainer';
import { FadeAnimation } from './FadeAnimation';
import { SizeAnimation } from './SizeAnimation';
import { useDelayedFadeIn } from './useDelayedFadeIn';

let show: (visible: boolean) => void;
const inside = <Text>{'inside'}</Text>;
const isThere = () => screen.queryByText('inside', { includeHiddenElements: true }) !== null;
const isSeen = () => screen.queryByText('inside', { includeHiddenElements: false }) !== null;

function Switched({ as: Animation }: { as: 'fade' | 'size' | 'size, dropped' | 'fold' }) {
  const [visible, setVisible] = useState(true);
  show = setVisible;
  if (Animation === 'fade') return <FadeAnimation visible={visible}>{inside}</FadeAnimation>;
  if (Animation === 'fold') {
    return <CollapsableContainer isCollapsed={!visible}>{inside}</CollapsableContainer>;
  }
  return (
    <SizeAnimation nullWhenHidden={Animation !== 'size'} visible={visible} y={40}>
      {inside}
    </SizeAnimation>
  );
}

it.each([
  ['fade', false],
  ['size', true],
  ['size, dropped', false],
  ['fold', false],
] as const)('%s: hidden content is inaccessible (stays mounted: %s)', (animation, stays) => {
  setupTestApp().render(<Switched as={animation} />);
  expect([isThere(), isSeen()]).toEqual([true, true]);
  act(() => show(false));
  expect([isThere(), isSeen()]).toEqual([stays, false]);
  act(() => show(true));
  expect([isThere(), isSeen()]).toEqual([true, true]);
});

it('throws without a content size', () => {
  jest.spyOn(console, 'error').mockReturnValue();
  expect(() => setupTestApp().render(<SizeAnimation />)).toThrow('X or Y should be set');
});

it('delays a loader, but not one that takes over from a visible one', () => {
  jest.useFakeTimers();
  const replaceAfter = (milliseconds: number) => {
    const first = renderHook(() => useDelayedFadeIn());
    jest.advanceTimersByTime(milliseconds);
    first.unmount();
    const second = renderHook(() => useDelayedFadeIn());
    const isDelayed = second.result.current !== undefined;
    jest.advanceTimersByTime(1);
    second.unmount();
    jest.advanceTimersByTime(1000);
    return isDelayed;
  };
  expect([100, 300].map(replaceAfter)).toEqual([true, false]);
  jest.useRealTimers();
});
