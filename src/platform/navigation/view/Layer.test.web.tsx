import { act, useState } from 'react';
import { Pressable } from 'react-native';
import { renderInPage } from '#/testing/renderInPage';
import { Layer } from './Layer';

jest.useFakeTimers();

let proceed = () => {};

function Player() {
  const [step, setStep] = useState(0);
  proceed = () => setStep(last => last + 1);
  return (
    <>
      <Layer isActive={step > 0}>{null}</Layer>
      <Layer isActive={step !== 1}>
        <Pressable role="button" testID="settings" />
      </Layer>
    </>
  );
}

it('returns the focus to its last element from a layer that only kept it', () => {
  const settings = renderInPage(Player).querySelector<HTMLElement>('[data-testid="settings"]');
  const change = () => {
    act(() => proceed());
    act(() => void jest.advanceTimersByTime(50));
  };
  act(() => settings?.focus());
  change();
  expect(document.activeElement?.contains(settings)).toBe(false);
  change();
  expect(document.activeElement).toBe(settings);
});
