import { BackPressChain } from './BackPressChain';

it('calls top handlers first, then the newest handler, then the default', () => {
  const line = new BackPressChain();
  const asked: string[] = [];
  const answers: Record<string, boolean> = {};
  const handle = (name: string) => () => {
    asked.push(name);
    return answers[name] ?? false;
  };
  line.setDefault(handle('default'));
  line.addTopListener(handle('top'));
  const oldest = line.addListener(handle('oldest'));
  line.addListener(handle('newest'));

  expect(line.press()).toBe(false);
  answers['oldest'] = true;
  expect(line.press()).toBe(true);
  oldest.remove();
  answers['default'] = true;
  expect(line.press()).toBe(true);
  expect(asked).toEqual([
    ...['top', 'newest', 'oldest', 'default'],
    ...['top', 'newest', 'oldest'],
    ...['top', 'newest', 'default'],
  ]);
});
