import type { Talk } from '../talk/talk';
import type { Persona } from '../talk/talkRecords';
import type { AutoEnd } from './useLiveSimulationFlow';

/** Wherein a practice and an exam differ: where their talk begins, and what becomes of it. */
export interface Ending {
  /** Of the page, which is also its name in the log. */
  name: 'LiveSimulationPractice' | 'LiveSimulationExam';
  isExam: boolean;
  scenarioCode?: string;
  /** Whom the AI may play, in place of what the scenario offers. */
  personas: readonly Persona[];
  /** Gives the key of a new session, or fails with a text for the staff member. */
  createSession: (persona?: Persona) => Promise<string>;
  /** Hands the recording in, or fails with a text for the staff member. What it gives tells the result and closes the page. */
  submit: (talk: Talk, persona?: Persona) => Promise<() => void>;
  /** Closes a page that has nothing to show; staff have been told why. */
  refuse: (reason: string, resCodeToMessage?: string) => void;
  /** Closes the page without a result. */
  leave: () => void;
  /** Says why a talk ended without a press. */
  tellEnd: (end: AutoEnd) => void;
}
