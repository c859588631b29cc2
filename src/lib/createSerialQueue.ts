/** Returns a function that runs each task after the earlier ones have settled. */
export function createSerialQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(task: () => Result | Promise<Result>): Promise<Result> => {
    const result = last.then(task);
    last = result.catch(() => {
      // The task's caller gets the rejection.
    });
    return result;
  };
}
