import { act } from 'react';
import { Text } from 'react-native';
import { renderInPage } from '#/testing/renderInPage';
import { HoverWrapper } from './HoverWrapper';

const Probe = ({ isActive }: { isActive?: boolean }) => <Text>{String(isActive)}</Text>;
const Page = () => (
  <HoverWrapper>
    <Probe isActive />
  </HoverWrapper>
);

it.each([
  ['a wide window', false, 'true'],
  ['a narrow one', true, 'false'],
])('passes the hover state to its child in %s', (_case, isNarrow, isActive) => {
  const matchMedia = (query: string) => ({
    matches: query.includes('max-width') ? isNarrow : true,
  });
  Object.assign(globalThis, { matchMedia });
  const page = renderInPage(Page);
  expect(page.textContent).toBe('false');
  const arrival = new MouseEvent('pointerover', { bubbles: true });
  act(() => void page.querySelector('[role="presentation"]')?.dispatchEvent(arrival));
  expect(page.textContent).toBe(isActive);
});
