import type { Step, Stop } from '../stops/types';
import type { LayoutProblem } from './layout/LayoutCheck';
import { getArea } from './layout/listVisibleViews';
import { NativeApp } from './NativeApp';
import { nodeRealm } from './nodeRealm';
import { phone } from './phone';
import { problems } from './problems';

const ARABIC_REALM = 'qor.second';

const changeToArabic: Step = {
  call: ({ store, LanguageThunks }) => {
    const change = { locale: 'ar_AE', shouldFetchMenu: true, shouldFetchTranslations: true };
    store.dispatch(LanguageThunks.updateAppLanguage(change));
  },
};

async function attempt(action: () => Promise<void>): Promise<void> {
  try {
    await action();
  } catch (error) {
    problems.add((error as Error).stack ?? String(error));
  }
}

function report(found: LayoutProblem[]): void {
  for (const { check, description } of found) problems.add(`${check}: ${description}`);
}

async function runSteps(app: NativeApp, stop: Stop): Promise<void> {
  await app.launch(stop);
  const { isArabic, isTablet } = phone.device;
  if (isArabic && stop.realm === ARABIC_REALM) await app.run(changeToArabic);
  for (const step of stop.steps) {
    if (!(isTablet && 'isPhoneOnly' in step)) await app.run(step);
  }
  for (const name of stop.screens) await app.waitForScreen(name);
}

/** Opens the keyboard on the lowest field that can be touched. */
async function checkKeyboard(app: NativeApp, name: string): Promise<void> {
  const { screen } = app;
  const field = screen
    .listVisibleViews()
    .findLast(
      ({ view, visible }) =>
        view.type === 'TextInput' && view.props['editable'] !== false && getArea(visible) > 0,
    )?.view;
  if (!field) return;
  screen.openKeyboard(field);
  await app.wait(600);
  report(screen.checkKeyboard(field));
  screen.save(`${name}-keyboard`);
  screen.closeKeyboard();
  await app.wait(0);
}

/** Scrolls the largest list to its end. */
async function checkEnd(app: NativeApp, name: string): Promise<void> {
  const { screen } = app;
  const { width, height } = screen.window;
  const find = () =>
    screen
      .listVisibleViews()
      .findLast(
        ({ box: { frame, scroll }, view, visible }) =>
          scroll &&
          !view.props.horizontal &&
          scroll.contentSize.height > frame.height + 4 &&
          getArea(visible) > 0.15 * width * height,
      )?.view;
  if (!find()) return;
  if (nodeRealm.save) {
    screen.scroll(find(), { y: height * 0.7 });
    await app.wait(500);
    screen.save(`${name}-scrolled`);
  }
  // A list can grow when its end is reached.
  for (let round = 0; round < 3; round += 1) {
    screen.scroll(find(), { y: Number.POSITIVE_INFINITY });
    await app.wait(0);
  }
  report(screen.check());
  screen.save(`${name}-end`);
}

/** Loads the app's code before the first stop, whose time limit doesn't allow for compiling it. */
export async function loadApp(): Promise<void> {
  // Some packages read the window's size as they load.
  const app = await NativeApp.create({ name: 'load', steps: [], screens: [] });
  require('#/app/App');
  require('#/app/registerScreens');
  await app.close();
}

/** Takes the app to a stop and fails on everything that would go wrong on a phone. */
export async function visitStop(original: Stop): Promise<void> {
  const { isArabic } = nodeRealm.getDevice();
  const stop = isArabic ? { ...original, realm: original.realm ?? ARABIC_REALM } : original;
  const app = await NativeApp.create(stop);
  await attempt(() => runSteps(app, stop));
  await attempt(async () => {
    // React renders deferred parts in slices, without new views or requests between them.
    await app.wait(1500);
    report(app.screen.check());
    app.screen.save(stop.name);
    await checkKeyboard(app, stop.name);
    await checkEnd(app, stop.name);
  });
  await app.close();
  const isExpected = (problem: string) =>
    stop.expectedErrors?.some(message => problem.includes(message));
  const unexpected = [...problems].filter(problem => !isExpected(problem));
  if (unexpected.length === 0) return;
  const error = new Error(unexpected.join('\n\n'));
  // The stack would only show this line.
  error.stack = error.message;
  throw error;
}
