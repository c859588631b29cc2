import { act } from 'react';
import { AppRegistry } from 'react-native';
import { defaultLabels } from '#/labels/defaultLabels';
import { LabelsContext } from '#/labels/LabelsContext';
import { Button } from './Button';

jest.mock('react-native-reanimated', () => {
  Object.assign(globalThis, { matchMedia: () => ({ matches: false }) });
  return require('react-native-reanimated/mock');
});

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const labels = defaultLabels.translations['en_US'] ?? {};

const Page = () => (
  <LabelsContext value={{ activeLocale: 'en_US', labels }}>
    <Button focusableId="all" isSelected onPress={() => {}} text="All" />
  </LabelsContext>
);

it('is a single focusable element and announces that it is selected', () => {
  const rootTag = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent('page', () => Page);
  act(() => void AppRegistry.runApplication('page', { rootTag }));
  const buttons = rootTag.querySelectorAll('[role="button"], [tabindex="0"]');
  expect(buttons).toHaveLength(1);
  expect(buttons[0]?.tagName).toBe('BUTTON');
  expect(buttons[0]?.getAttribute('aria-label')).toBe('All selected');
  expect(rootTag.querySelectorAll('[data-focusable="all"]')).toHaveLength(1);
});
