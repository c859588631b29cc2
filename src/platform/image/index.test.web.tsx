import { act, type ComponentProps, useState } from 'react';
import { renderInPage } from '#/testing/renderInPage';
import { Image } from './index';

const uri = 'https://vantor.example/a.png';
let page: HTMLElement;
let change: (props: ComponentProps<typeof Image>) => void;

function open(first: ComponentProps<typeof Image>) {
  page = renderInPage(() => {
    const [props, setProps] = useState(first);
    change = next => act(() => setProps(next));
    return <Image {...props} />;
  });
}

const getImages = () => [...page.querySelectorAll('img')];
const isSeen = ({ style }: HTMLElement) => style.opacity !== '0' && style.display !== 'none';

it.each([
  [uri, 1],
  ['', 0],
  [undefined, 0],
])('renders an image only if there is a URL: %s', (url, count) => {
  open({ source: { uri: url } });
  expect(getImages()).toHaveLength(count);
});

it('shows the placeholder until the image loads, and reports its size', () => {
  const onLoad = jest.fn();
  const placeholder = { uri: 'before.png' };
  open({ source: { uri }, placeholder, recyclingKey: 'a', onLoad });
  expect(getImages().map(isSeen)).toEqual([true, false]);
  const [, image] = getImages();
  Object.defineProperties(image, { naturalWidth: { value: 16 }, naturalHeight: { value: 9 } });
  act(() => void image?.dispatchEvent(new Event('load')));
  expect(getImages().map(isSeen)).toEqual([false, true]);
  expect(onLoad).toHaveBeenCalledWith({ width: 16, height: 9 });

  // A recycled view must not show its previous image.
  change({ source: { uri: 'https://vantor.example/b.png' }, placeholder, recyclingKey: 'b' });
  expect(getImages().map(isSeen)).toEqual([true, false]);
});

it('keeps an image visible while another size of it loads', () => {
  open({ source: { uri } });
  act(() => void getImages()[0]?.dispatchEvent(new Event('load')));
  change({ source: { uri: `${uri}?large` } });
  expect(getImages().map(isSeen)).toEqual([true]);
});
