const LIMIT = 120_000;

/** Rejects if a wait that has no time limit of its own, such as one inside a page, doesn't end. */
export async function limitTime<T>(wait: Promise<T>, name: string): Promise<T> {
  let timer: NodeJS.Timeout | undefined;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error(`Waited two minutes for ${name}`)), LIMIT);
  });
  return Promise.race([wait, limit]).finally(() => clearTimeout(timer));
}
