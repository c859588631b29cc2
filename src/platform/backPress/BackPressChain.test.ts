import { BackPressChain } from './BackPressChain';

it('calls top handlers first, then the newest handler, then the default', () => {
  const line = new BackPressChain();
  const asked: string[] = [];
  const responses: Record<string, boolean> = {};
  const handle = (name: string) => () => {
    asked.push(name);
    return responses[name] ?? false;
  };
  line.setDefault(handle('default'));
  line.addTopListener(handle('top'));
  const oldest = line.addListener(handle('oldest'));
  line.addListener(handle('newest'));

  expect(line.press()).toBe(false);
  responses['oldest'] = true;
  expect(line.press()).toBe(true);
  oldest.remove();
  responses['default'] = true;
  expect(line.press()).toBe(true);
  expect(asked).toEqual([
    ...['top', 'newest', 'oldest', 'default'],
    ...['top', 'newest', 'oldest'],
    ...['top', 'newest', 'default'],
  ]);
});
