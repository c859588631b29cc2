import { sleep } from '#/lib/sleep';
import { whenIdle } from '#/platform/idle/whenIdle';

/** The browser is also idle while the first screen waits for its content. */
const FIRST_SCREEN_HEAD_START = 500;

let headStart: Promise<void> | undefined;

/** Keeps the SDK's chunk from competing with the first screen. */
export async function waitToConnect(): Promise<void> {
  headStart ??= sleep(FIRST_SCREEN_HEAD_START);
  await headStart;
  await new Promise<void>(whenIdle);
}
