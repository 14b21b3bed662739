import { within } from '#/shell/clock';
import { hostModule } from '#/shell/hostModule';

/** How long the host may take, in ms. */
export const patience = {
  /** What it knows or does by itself. */
  own: 8000,
  /** Pictures, files, the network. */
  work: 30_000,
  /** Videos, and whatever the user takes part in. */
  long: 600_000,
  /** Money, and downloads that nobody waits for: they end when they end. */
  open: Number.POSITIVE_INFINITY,
} as const;

/**
 * A module of the host that answers in time or fails, so that nobody waits for it for ever. Whoever asks tells the user
 * when it fails. `slow` names what may take longer than a moment.
 */
export function hostService<T extends object>(
  name: string,
  slow: Partial<Record<keyof T, number>> = {},
): Partial<T> | undefined {
  const module = hostModule<T>(name);
  if (!module) return undefined;
  const inTime = (key: PropertyKey, answer: unknown) => {
    const limit = slow[key as keyof T] ?? patience.own;
    if (!(answer instanceof Promise) || limit === patience.open) return answer;
    const timed = within(limit, answer);
    // Much is only told to the host, and nobody looks at the answer.
    timed.catch(() => {});
    return timed;
  };
  return new Proxy<Partial<T>>(
    {},
    {
      get(_, key) {
        const member: unknown = Reflect.get(module, key);
        return typeof member === 'function'
          ? (...values: unknown[]) => inTime(key, member.apply(module, values))
          : member;
      },
    },
  );
}
