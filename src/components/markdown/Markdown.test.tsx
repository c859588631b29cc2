import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import * as openLinkModule from '#/navigation/links/openLink';
import { setupTestApp } from '#/testing/setupTestApp';
import type { MarkdownRules, MarkdownStyles } from '#/text/markdown/types';
import { GlobalIcon } from '#/uikit/icons/GlobalIcon';
import { getMarkdownBadgeRules } from './getMarkdownBadgeRules';
import { Markdown } from './Markdown';
import { MarkdownImage } from './MarkdownImage';

const openLink = jest.spyOn(openLinkModule, 'openLink').mockResolvedValue(true);
beforeEach(() => openLink.mockClear());

interface Overrides {
  componentId?: string;
  rules?: MarkdownRules;
  style?: MarkdownStyles;
}

const render = (text: string, props: Overrides = {}) =>
  setupTestApp().render(<Markdown {...props}>{text}</Markdown>);
const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

it('labels links with their text and delegates opening them to the app', () => {
  render('See [the *card*](javascript:alert(1))', { componentId: 'news' });
  const link = screen.getByRole('link', { name: 'the card' });
  expect(link.props.href).toBeUndefined();
  fireEvent.press(link);
  // URL safety is checked centrally, in `openLink`.
  expect(openLink).toHaveBeenCalledWith('news', { link: 'javascript:alert(1)' }, false);
});

it('ignores link presses without a componentId', () => {
  render('[card](https://vantor.example)');
  fireEvent.press(screen.getByRole('link'));
  expect(openLink).not.toHaveBeenCalled();
});

it('strips HTML down to its text', () => {
  render('Hi <b onclick="x()">you</b><script>bad()</script> <!-- no -->&amp; I<br>left &#8217;em');
  expect(screen.getByText('Hi you & I\nleft ’em')).toBeTruthy();
});

it('renders only images with web URLs', () => {
  render(
    '![Ring](https://vantor.example/a.png) ![No](javascript:x) [![Ad](http://a.example/b)](c)',
  );
  const images = screen.UNSAFE_getAllByType(MarkdownImage);
  expect(images.map(({ props }) => props.alt)).toEqual(['Ring', 'Ad']);
});

it.each([
  ['from its first number', '3. three\n4. four', ['3.', '4.']],
  ['from one', '1) one\n1) two', ['1)', '2)']],
])('numbers a list %s', (_, text, numbers) => {
  render(text);
  expect(screen.getAllByText(/^\d[.)]$/).map(({ children }) => children.join(''))).toEqual(numbers);
});

it('renders check marks for the items of an unordered list, including nested ordered ones', () => {
  render('- one\n  1. two');
  expect(screen.UNSAFE_getAllByType(GlobalIcon)).toHaveLength(2);
  expect(screen.queryByText('1.')).toBeNull();
});

it('replaces the style of an element instead of merging it', () => {
  render('Words', { style: { paragraph: { fontSize: 20 } } });
  expect(styleOf('Words')).toMatchObject({ fontSize: 20, color: '#FFFFFF' });
  expect(styleOf('Words').textAlign).toBeUndefined();
});

it('renders code as a readable badge at the font size of the enclosing heading', () => {
  render('# Now `LIVE`', { rules: getMarkdownBadgeRules('#d20a0a') });
  expect(styleOf('LIVE')).toMatchObject({ color: '#ffffff', fontSize: 32 });
  expect(screen.getByRole('heading')).toBeTruthy();
});
