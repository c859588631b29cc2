import { DialogQueue } from './DialogQueue';

it('shows dialogs in order, including one opened by a button handler', () => {
  const line = new DialogQueue();
  const shown: (string | undefined)[] = [];
  line.current.subscribe(() => shown.push(line.current.get()?.title));
  const again = { text: 'Again', onPress: () => line.alert({ title: 'third' }) };
  line.alert({ title: 'first', buttons: [again] });
  line.alert({ title: 'second' });

  const first = line.current.get();
  if (first) line.close(first, first.buttons[0]);
  if (first) line.close(first, first.buttons[0]);
  for (let dialog = line.current.get(); dialog; dialog = line.current.get()) line.close(dialog);
  expect(shown).toEqual(['first', 'second', 'third', undefined]);
});
