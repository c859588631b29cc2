import { act } from 'react';
import { AppRegistry, Text } from 'react-native';
import { HoverWrapper } from './HoverWrapper';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const Probe = ({ isActive }: { isActive?: boolean }) => <Text>{String(isActive)}</Text>;
AppRegistry.registerComponent('page', () => () => (
  <HoverWrapper>
    <Probe isActive />
  </HoverWrapper>
));

it.each([
  ['a wide window', false, 'true'],
  ['a narrow one', true, 'false'],
])('passes the hover state to its child in %s', (_case, isNarrow, isActive) => {
  const matchMedia = (query: string) => ({
    matches: query.includes('max-width') ? isNarrow : true,
  });
  Object.assign(globalThis, { matchMedia });
  const rootTag = document.body.appendChild(document.createElement('div'));
  act(() => void AppRegistry.runApplication('page', { rootTag }));
  expect(rootTag.textContent).toBe('false');
  const arrival = new MouseEvent('pointerover', { bubbles: true });
  act(() => void rootTag.querySelector('[role="presentation"]')?.dispatchEvent(arrival));
  expect(rootTag.textContent).toBe(isActive);
});
