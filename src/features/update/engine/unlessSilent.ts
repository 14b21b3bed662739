/**
 * An answer that may take long, as long as something is heard of it. After `limit` ms of silence it fails, so that work
 * that has never begun is not waited for.
 */
export function unlessSilent<T>(
  work: Promise<T>,
  listen: (hear: () => void) => () => void,
  limit: number,
  reason: string,
): Promise<T> {
  return new Promise<T>((resolve, reject) => {
    const giveUp = () => reject(new Error(reason));
    let timer = setTimeout(giveUp, limit);
    const stop = listen(() => {
      clearTimeout(timer);
      timer = setTimeout(giveUp, limit);
    });
    work.then(resolve, reject).finally(() => {
      clearTimeout(timer);
      stop();
    });
  });
}
