import { ask, hear } from '../kit/bridge';
import { common } from '../kit/texts';

interface Answer {
  success: boolean;
  reason?: string;
  /** For the staff member. */
  message?: string;
  resCodeToMessage?: string;
}

/** Asks for something of the practice, and takes any answer. */
export const simulate = <T = object>(method: string, params: object = {}): Promise<Answer & Partial<T>> =>
  ask('aiSimulation', { method, params });

/** The same for what has to succeed. Rejects with a text for the staff member. */
export async function demand<T>(method: string, params: object = {}): Promise<T> {
  const answer = await simulate(method, params);
  if (!answer.success) throw new Error(answer.message || answer.resCodeToMessage || common('failed'));
  return answer as T;
}

interface Told {
  event: string;
  sessionKey: string;
  payload: Readonly<Record<string, string>>;
}

/** Hears what happens in a session. The one before is heard no more. */
export const follow = (session: string, listen: (event: string, payload: Told['payload']) => void): void =>
  hear<Told>('aiSimulationEvent', ({ event, sessionKey, payload }) => {
    if (sessionKey === session) listen(event, payload);
  });
