/** Apart from `time.ts`, whose library the start does without. */
export const currentTimestamp = (): number => Date.now();
export const wait = (milliseconds: number): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));

/** What a piece of work gives, or a failure when it takes too long: a host's service may never answer. */
export function within<T>(milliseconds: number, work: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, fail) => {
    const giveUp = () =>
      fail(Object.assign(new Error(`no answer within ${milliseconds} ms`), { name: 'TimeoutError' }));
    timer = setTimeout(giveUp, milliseconds);
  });
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
}
