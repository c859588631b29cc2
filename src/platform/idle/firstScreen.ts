import { sleep } from '#/lib/sleep';
import { waitForVisibleImages } from './waitForVisibleImages';
import { whenIdle } from './whenIdle';

/** Longest wait in milliseconds. The first screen may have no content, or never appear. */
const TIMEOUT = 3000;

let show = () => {};
const shown = new Promise<void>(resolve => {
  show = resolve;
});

/** Call it when the first screen has its content, which is shown once it is rendered with its images. */
export async function reportFirstScreen(): Promise<void> {
  await new Promise<void>(whenIdle);
  await waitForVisibleImages();
  show();
}

/** Resolves in an idle moment after the first screen was shown, so as not to compete with it. */
export async function afterFirstScreen(): Promise<void> {
  await Promise.race([shown, sleep(TIMEOUT)]);
  await new Promise<void>(whenIdle);
}
