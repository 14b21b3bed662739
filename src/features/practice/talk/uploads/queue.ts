import { KivLog } from '#/shell/log';
import { once } from '#/shell/once';
import { recall, remember } from '#/shell/storage';
import { parseRecord } from '#/shell/utils/records';
import { type AiSimulationMode, practiceUploadStatusEnum, type UploadStatus } from '../enums';
import { ageOf } from '../recordings';
import { STORED_UPLOADS } from './stored';

export const MAX_RETRY_TIMES = 3;
/** The host keeps no recording for longer. */
export const MAX_DAYS = 30;

/** A video on its way to the gateway. */
export interface UploadTask {
  /** Whose it is: it waits for them, and nobody else hears of it. */
  account: string;
  mode: AiSimulationMode;
  sessionKey: string;
  localVideoPath: string;
  durationSec: number;
  /** Of a practice. */
  scenarioCode?: string;
  /** Of an exam. */
  paperCode?: string;
  itemCode?: string;
  status: UploadStatus;
  /** Why the last attempt has failed. */
  errorMessage: string;
  /** Failed attempts. */
  retryCount: number;
}

type NewUpload = Omit<UploadTask, 'account' | 'status' | 'errorMessage' | 'retryCount'>;

export interface AttemptAnswer {
  success: boolean;
  errorMessage?: string;
}

interface Surroundings {
  /** Who is signed in, and for whom; empty for nobody. */
  account: () => string;
  /** Sends one video and reports it. */
  attempt: (task: UploadTask) => Promise<AttemptAnswer | undefined>;
  /** What to say of an attempt that doesn't tell why it has failed. */
  failure: () => string;
}

const { IN_PROGRESS, SUCCESS, FAILED } = practiceUploadStatusEnum;

/**
 * The videos that go to the gateway behind the staff member's back, one at a time and each in up to three attempts. They
 * outlast the application; those of a colleague wait until that colleague is back.
 */
export function createUploadQueue({ account, attempt, failure }: Surroundings) {
  let tasks: UploadTask[] = [];
  /** The session whose video is on its way, by account: one that was left behind may still be ending. */
  const underWay = new Map<string, string>();

  const load = once(async () => {
    const stored = parseRecord<{ tasks: UploadTask[] }>(await recall(STORED_UPLOADS))?.tasks ?? [];
    tasks = stored.filter(({ localVideoPath }) => ageOf(localVideoPath) < MAX_DAYS);
  });
  const save = () => remember(STORED_UPLOADS, JSON.stringify({ tasks }));

  const note = (event: string, task: UploadTask, level: 'i' | 'w' = 'i') => {
    const { mode, sessionKey, retryCount, errorMessage } = task;
    KivLog[level](`uploadQueue/${event}`, JSON.stringify({ mode, sessionKey, retryCount, errorMessage }));
  };

  const mine = () => tasks.filter((task) => task.account === account());

  function change(task: UploadTask, status: UploadStatus, errorMessage = ''): void {
    Object.assign(task, { status, errorMessage });
    void save();
  }

  /** Takes a video in, in the place of a failed one of the same session. */
  function enter(upload: NewUpload): void {
    const task = { ...upload, account: account(), status: IN_PROGRESS, errorMessage: '', retryCount: 0 };
    const old = mine().find(({ sessionKey }) => sessionKey === task.sessionKey);
    tasks = old ? tasks.map((other) => (other === old ? task : other)) : [...tasks, task];
    note('task_enqueued', task);
    void save();
    resume();
  }

  function drop(task: UploadTask): void {
    tasks = tasks.filter((other) => other !== task);
    void save();
  }

  function settle(task: UploadTask, answer: AttemptAnswer | undefined): void {
    // Given up or handed in anew meanwhile.
    if (task.status === FAILED || !tasks.includes(task)) return;
    if (answer?.success) {
      change(task, SUCCESS);
      note('task_done', task);
      return;
    }
    task.retryCount += 1;
    const isOver = task.retryCount >= MAX_RETRY_TIMES;
    change(task, isOver ? FAILED : IN_PROGRESS, answer?.errorMessage || failure());
    note(isOver ? 'task_failed' : 'task_retry', task, 'w');
  }

  async function work(owner: string): Promise<void> {
    await load();
    for (;;) {
      // Whoever has signed out finds the rest waiting.
      const task = account() === owner && mine().find(({ status }) => status === IN_PROGRESS);
      if (!task) break;
      underWay.set(owner, task.sessionKey);
      const answer = await attempt(task).catch((error: unknown) => ({ success: false, errorMessage: String(error) }));
      if (account() === owner) settle(task, answer);
    }
    underWay.delete(owner);
  }

  /** Sends what waits, unless that is being done. */
  function resume(): void {
    const owner = account();
    if (!owner || underWay.has(owner)) return;
    underWay.set(owner, '');
    void work(owner);
  }

  return {
    /** Comes first: what was left over last time has to be there. */
    load,
    /** The tasks of who is signed in. */
    own: mine,
    /** Everybody's that haven't arrived. */
    waiting: () => tasks.filter(({ status }) => status !== SUCCESS),
    enter,
    drop,
    change,
    resume,
    isUnderWay: ({ sessionKey }: UploadTask) => underWay.get(account()) === sessionKey,
  };
}
