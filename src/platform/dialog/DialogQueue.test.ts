import { DialogQueue } from './DialogQueue';

it('shows dialogs in order, including one opened by a button handler', () => {
  const dialogQueue = new DialogQueue();
  const shown: (string | undefined)[] = [];
  dialogQueue.current.subscribe(() => shown.push(dialogQueue.current.get()?.title));
  const again = { text: 'Again', onPress: () => dialogQueue.alert({ title: 'third' }) };
  dialogQueue.alert({ title: 'first', buttons: [again] });
  dialogQueue.alert({ title: 'second' });

  const first = dialogQueue.current.get();
  if (first) dialogQueue.close(first, first.buttons[0]);
  if (first) dialogQueue.close(first, first.buttons[0]);
  for (let dialog = dialogQueue.current.get(); dialog; dialog = dialogQueue.current.get())
    dialogQueue.close(dialog);
  expect(shown).toEqual(['first', 'second', 'third', undefined]);
});
