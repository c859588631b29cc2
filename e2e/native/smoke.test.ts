import { stops } from '../stops/stops';
import { NativeApp } from './NativeApp';
import { problems } from './problems';

for (const stop of stops) {
  it(stop.name, async () => {
    const app = await NativeApp.create(stop);
    try {
      await app.launch(stop);
      for (const step of stop.steps) await app.run(step);
      for (const name of stop.screens) await app.waitForScreen(name);
    } catch (error) {
      problems.add((error as Error).stack ?? String(error));
    }
    await app.close();
    const isExpected = (problem: string) =>
      stop.expectedErrors?.some(message => problem.includes(message));
    const unexpected = [...problems].filter(problem => !isExpected(problem));
    if (unexpected.length > 0) throw new Error(unexpected.join('\n\n'));
  });
}
