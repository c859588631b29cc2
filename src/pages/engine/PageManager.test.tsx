import type { CMSElement, ElementProps } from '#/uikit/elements/types';
import { theme } from '#/uikit/theme/theme';
import { Viewport } from '#/uikit/theme/vocabulary';
import { PageManager } from './PageManager';
import type { BuiltPageElement } from './types';

const Button = () => null;
const Card = () => null;
const Other = () => null;
const Layout = () => null;

function openManager(viewport: Viewport = Viewport.MOBILE) {
  const manager = new PageManager({ button: Button, card: Card }, 'en');
  manager.setTheme({ ...theme, viewport });
  const build = (element: CMSElement) => {
    const built = manager.build(element, { key: 'elements[0]' });
    return built && (built.props as ElementProps<Record<string, unknown>>);
  };
  return { manager, build };
}

const button = (label: string): CMSElement => ({ $type: 'button', attributes: { label } });

test("builds an element's component with the attributes for the viewport", () => {
  const element: CMSElement = {
    $type: 'button',
    attributes: { label: 'a', wide: true, breakpoints: { tablet: { label: 'b' } } },
    style: {
      width: '100',
      border: '1px solid white',
      color: '#fff',
      tablet: { width: '50%' },
      mobile: { height: '12px' },
    },
  };
  const phone = openManager();
  const built = phone.manager.build(element, { key: 'elements[0]' });
  expect(built).toMatchObject({ type: Button, key: 'elements[0]' });
  expect(built?.props).toEqual({
    context: { key: 'elements[0]' },
    data: element,
    label: 'a',
    language: 'en',
    onAction: phone.manager.handleComponentAction,
    style: { width: 100, height: 12, border: '1px solid white', color: '#fff' },
    wide: true,
  });

  const tablet = openManager(Viewport.TABLET).build(element);
  expect(tablet).toMatchObject({ label: 'b', style: { width: 50 } });
  expect(tablet).not.toHaveProperty('breakpoints');
});

test("builds nested elements under the parent's key and omits empty ones", () => {
  const { build } = openManager();
  const built = build({
    $type: 'card',
    attributes: {
      image: button('image'),
      header: [button('one'), null, 'x', 0, { $type: 'null' }, { $type: 'unknown' }, button('two')],
    },
  });
  const image = built?.image as BuiltPageElement;
  const header = built?.header as BuiltPageElement[];
  expect(image).toMatchObject({ type: Button, key: 'elements[0]-image' });
  expect(header).toHaveLength(3);
  expect(header[1]).toBe('x');
  expect(header[2]).toMatchObject({ key: 'elements[0]-header[6]', props: { label: 'two' } });
});

test.each<[string, CMSElement]>([
  ['of the type for nothing', { $type: 'null' }],
  ['without a component', { $type: 'hologram' }],
  ['named like a built-in member', { $type: 'constructor' }],
  ['that this screen hides', { $type: 'button', style: { mobile: { display: 'none' } } }],
])('an element %s is not rendered', (_case, element) => {
  expect(openManager().build(element)).toBeUndefined();
});

test("a page can override a prop, but can't replace a handler or the context with a string", () => {
  const { build, manager } = openManager();
  const built = build({
    $type: 'button',
    attributes: { data: 'own', onAction: 'alert', onPress: 'alert', context: 'none' },
  });
  expect(built).toMatchObject({
    data: 'own',
    onAction: manager.handleComponentAction,
    context: { key: 'elements[0]' },
  });
  expect(built).not.toHaveProperty('onPress');
});

test('a transformer replaces an element and chooses the transformers for its children', () => {
  const { build, manager } = openManager();
  manager.setTransformers({
    button: (element, transformers) => ({
      element: { ...element, $type: 'card', attributes: { inner: button('kept') } },
      transformers: Object.fromEntries(
        Object.entries(transformers).filter(([type]) => type !== 'button'),
      ),
    }),
    card: () => {
      throw new Error('What a transformer gives is not transformed again.');
    },
  });
  expect(build(button('old'))?.inner).toMatchObject({ type: Button, props: { label: 'kept' } });
});

test('an action reaches only the handler for its type', () => {
  const { manager } = openManager();
  const play = jest.fn(() => 'played');
  manager.setHandlers({ play });
  expect(manager.handleAction({ type: 'play', data: { id: 4 } })).toBe('played');
  expect(play).toHaveBeenCalledWith({ id: 4 });
  for (const type of ['share', 'download', 'toString', undefined]) {
    expect(manager.handleAction({ type })).toBeUndefined();
  }
  manager.resetHandlers();
  expect(manager.handleAction({ type: 'play' })).toBeUndefined();
});

test('a layout places the elements by zone', () => {
  const { manager } = openManager();
  manager.registerLayout({ name: 'Page', component: Layout, zones: ['header'] });
  manager.contextRoot = 'day';
  const inZone = ($zone: string | undefined, label: string) => ({ ...button(label), $zone });
  const page = manager.render('Page', {
    elements: [
      inZone('header', 'a'),
      inZone('content', 'b'),
      inZone(undefined, 'c'),
      inZone('header', 'd'),
    ],
  });
  const { zone, getZoneElements, buildElements } = (page as NonNullable<typeof page>).props;
  const labelsOf = (built: BuiltPageElement[]) =>
    built.map(({ key, props }) => [key, (props as { label?: string }).label]);

  expect(labelsOf(zone('header'))).toEqual([
    ['day[0]', 'a'],
    ['day[1]', 'd'],
  ]);
  expect(labelsOf(zone())).toEqual([['day[0]', 'b']]);
  expect(getZoneElements('content')).toEqual([inZone('content', 'b')]);
  expect(labelsOf(buildElements([button('e')]))).toEqual([['day[0]', 'e']]);
  expect(manager.render('Other', {})).toBeNull();
});

test("overriding a component on one page doesn't affect other pages", () => {
  const { manager } = openManager();
  manager.setComponent('button', Other);
  expect(manager.build(button('a'), { key: 'k' })?.type).toBe(Other);
  expect(openManager().manager.build(button('a'), { key: 'k' })?.type).toBe(Button);
});
