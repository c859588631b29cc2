import { problems } from './problems';

interface Worklet {
  __closure?: Record<string, unknown>;
  __initData?: { code: string; location?: string };
}

/** Reanimated's own functions are worklets on a device, but not in its mock. */
export const libraryValues = new WeakSet<object>();

const SERIALIZABLE = new Set(['Object', 'Array', 'Map', 'Set', 'RegExp', 'Error']);

const isWorklet = (value: unknown): value is Required<Worklet> =>
  typeof value === 'function' && '__closure' in value && '__initData' in value;

/** Follows a property path from a captured value; describes the first link that would throw. */
function findFault(root: unknown, keys: string[], isCalled: boolean): string | undefined {
  let value = root;
  for (const key of keys) {
    if (typeof value === 'function' && !isWorklet(value)) return 'a member of a class or function';
    if (typeof value !== 'object' || value === null || libraryValues.has(value)) return undefined;
    const type = Object.getPrototypeOf(value)?.constructor.name ?? 'Object';
    if (!SERIALIZABLE.has(type)) return `a member of an instance of ${type}`;
    // Built-in methods exist on the UI thread too.
    if (!Object.hasOwn(value, key)) return undefined;
    value = Reflect.get(value, key);
  }
  if (typeof value !== 'function' || libraryValues.has(value)) return undefined;
  if (isWorklet(value)) checkWorklet(value);
  else if (isCalled) return "a function that isn't a worklet";
  return undefined;
}

const checked = new WeakSet<object>();

/** Reports whatever a worklet captures that throws on the UI thread. */
export function checkWorklet(worklet: unknown): void {
  if (typeof worklet !== 'function' || checked.has(worklet)) return;
  checked.add(worklet);
  if (!isWorklet(worklet)) {
    problems.add(`This function runs on the UI thread but isn't a worklet:\n${worklet}`);
    return;
  }
  const { code, location } = worklet.__initData;
  for (const [use, name = '', path = '', call] of code.matchAll(
    /(?<![\w$.])([\w$]+)((?:\??\.[\w$]+)*)(\(|\?\.\()?/g,
  )) {
    if (!Object.hasOwn(worklet.__closure, name)) continue;
    const fault = findFault(worklet.__closure[name], path.split(/\??\./).slice(1), Boolean(call));
    if (fault) {
      problems.add(`A worklet in ${location} uses ${use}, ${fault}: it throws on the UI thread.`);
    }
  }
}
