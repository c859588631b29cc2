import { defaultLabels } from '#/labels/defaultLabels';
import { LabelsContext } from '#/labels/LabelsContext';
import { renderInPage } from '#/testing/renderInPage';
import { Button } from './Button';

jest.mock('react-native-reanimated', () => {
  Object.assign(globalThis, { matchMedia: () => ({ matches: false }) });
  return require('react-native-reanimated/mock');
});

const labels = defaultLabels.translations['en_US'] ?? {};

const Page = () => (
  <LabelsContext value={{ activeLocale: 'en_US', labels }}>
    <Button focusableId="all" isSelected onPress={() => {}} text="All" />
  </LabelsContext>
);

it('is a single focusable element and announces that it is selected', () => {
  const rootTag = renderInPage(Page);
  const buttons = rootTag.querySelectorAll('[role="button"], [tabindex="0"]');
  expect(buttons).toHaveLength(1);
  expect(buttons[0]?.tagName).toBe('BUTTON');
  expect(buttons[0]?.getAttribute('aria-label')).toBe('All selected');
  expect(rootTag.querySelectorAll('[data-focusable="all"]')).toHaveLength(1);
});
