import { render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { TextBlock } from '#/uikit/text/TextBlock';
import { ComposedDateSlider } from './ComposedDateSlider';

it('announces another month on phones, but not the one that it opens with', () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  const showMonth = (text: string) => (
    <ComposedDateSlider text={<TextBlock key="month" text={text} />} />
  );
  const { rerender } = render(showMonth('Oct 2026'));
  expect(announce).not.toHaveBeenCalled();
  rerender(showMonth('Nov 2026'));
  rerender(showMonth('Oct 2026'));
  expect(announce.mock.calls.map(([month]) => month)).toEqual(['Nov 2026', 'Oct 2026']);
});
