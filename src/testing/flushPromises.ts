/** Lets all pending promise callbacks run. Needs the real `setImmediate`. */
export const flushPromises = (): Promise<void> => new Promise(resolve => setImmediate(resolve));
