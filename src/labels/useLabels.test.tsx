import { renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { defaultLabels } from './defaultLabels';
import { LabelsContext } from './LabelsContext';
import { useDurationLabels } from './useDurationLabels';
import { useLabels } from './useLabels';
import { useRichLabels } from './useRichLabels';

const labels = defaultLabels.translations.en_US ?? {};
const wrapper = ({ children }: PropsWithChildren) =>
  createElement(LabelsContext, { value: { activeLocale: 'en_US', labels } }, children);

test('interpolates several labels and returns the key for a missing one', () => {
  const { result } = renderHook(
    () =>
      useLabels(['close', 'seasonNumber', 'nonsense', undefined], {
        seasonNumber: { seasonNumber: 3 },
      }),
    { wrapper },
  );
  expect(result.current).toEqual({
    close: { value: 'Close', hasTranslation: true },
    seasonNumber: { value: 'Season 3', hasTranslation: true },
    nonsense: { value: 'nonsense', hasTranslation: false },
  });
});

test('replaces placeholders with elements', () => {
  const link = createElement('a');
  const { result } = renderHook(
    () => useRichLabels(['didYouMean', 'Continue', 'nonsense'], { didYouMean: { email: link } }),
    { wrapper },
  );
  expect(result.current.didYouMean.value).toEqual(['Did you mean ', link, '?']);
  expect(result.current.Continue).toMatchObject({ value: [''], hasTranslation: true });
  expect(result.current.nonsense).toMatchObject({
    value: ['nonsense'],
    raw: 'nonsense',
    hasTranslation: false,
  });
});

test.each([
  [3900, 0, '1h 5m', '1 hour 5 minutes'],
  [7200, 7155, '45s', '45 seconds'],
  [7200, 7300, '', ''],
])('%i seconds with %i watched leaves %s', (contentDuration, watchProgress, short, spoken) => {
  const read = (applyShorthand: boolean) => {
    const options = { applyShorthand, applyRemaining: true };
    const request = { contentDuration, watchProgress, options };
    return renderHook(() => useDurationLabels(request), { wrapper }).result.current;
  };
  expect(read(true)).toBe(short);
  expect(read(false)).toBe(spoken);
});
