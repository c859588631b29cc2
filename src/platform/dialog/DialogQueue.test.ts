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

it('shows a notice once, until it is closed', () => {
  const dialogQueue = new DialogQueue();
  const notice = { message: 'Download failed', buttons: [{ text: 'OK' }] };
  const show = () => {
    dialogQueue.alert(notice);
    return dialogQueue.current.get();
  };
  const first = show();
  show();
  if (first) dialogQueue.close(first);
  expect(dialogQueue.current.get()).toBeUndefined();
  expect(show()?.message).toBe('Download failed');
});
