type Timer = ReturnType<typeof setTimeout>;

const { setTimeout: begin, clearTimeout: end } = globalThis;
/** Timers that are set, and what they do. */
const waiting = new Map<Timer, () => void>();

globalThis.setTimeout = ((run: (...args: unknown[]) => void, time?: number, ...args: unknown[]) => {
  const call = () => {
    waiting.delete(timer);
    run(...args);
  };
  const timer = begin(call, time);
  waiting.set(timer, call);
  return timer;
}) as typeof setTimeout;

globalThis.clearTimeout = (timer) => {
  waiting.delete(timer as Timer);
  end(timer as Timer);
};

/** Lets everything come about at once that a test has left waiting, before the next one could hear it. */
export async function endTimers(): Promise<void> {
  for (const [timer, call] of [...waiting]) {
    end(timer);
    call();
  }
  await new Promise(setImmediate);
}
