import { randomUUID } from 'node:crypto';
import { stored } from '../../core/store';

/** What was said, and where it stands in the recording. */
export interface Turn {
  text: string;
  beginTime: string;
  endTime: string;
  reply: string;
}

/** A talk with the AI, or a recording of the phone's screen: a practice, or an item of an exam. */
export interface Session {
  sessionKey: string;
  staffPin: string;
  tenant: string;
  scenarioCode: string;
  personaCode?: string;
  /** Of an exam. */
  paperCode?: string;
  itemCode?: string;
  begunAt: number;
  turns: Turn[];
  /** 0: goes on, 1: ended, 2: its video has arrived, 3: its video is lost. */
  status: 0 | 1 | 2 | 3;
  videoDuration: number;
  /** The file of its video, once there is an address for it. */
  video?: string;
}

type Begun = Pick<Session, 'staffPin' | 'tenant' | 'scenarioCode' | 'personaCode' | 'paperCode' | 'itemCode'>;

const book = stored<Session[]>('simulationSessions', () => []);

export function beginSession(begun: Begun): Session {
  const session: Session = {
    ...begun,
    sessionKey: `S${randomUUID().replaceAll('-', '')}`,
    begunAt: Date.now(),
    turns: [],
    status: 0,
    videoDuration: 0,
  };
  book.change((all) => void all.push(session));
  return session;
}

/** A session of the one who asks: nobody else may talk in it or give it a video. */
export const ownSession = (sessionKey: unknown, pin: string | undefined): Session | undefined =>
  book.value.find((one) => one.sessionKey === sessionKey && one.staffPin === pin);

/** The newest first. */
export const sessionsOf = (pin: string | undefined, tenant: string): Session[] =>
  book.value.filter((one) => one.staffPin === pin && one.tenant === tenant).toReversed();

export const changeSession = (session: Session, change: Partial<Session>): void =>
  book.change(() => void Object.assign(session, change));

/** How far a session has come. A video that was given up may still turn up; one that has arrived stays. */
const course: readonly Session['status'][] = [0, 1, 3, 2];

/** Ending it again changes nothing. */
export function endSession(session: Session, status: Session['status'], videoDuration?: number): void {
  if (course.indexOf(status) <= course.indexOf(session.status)) return;
  changeSession(session, { status, ...(videoDuration !== undefined && { videoDuration }) });
}
