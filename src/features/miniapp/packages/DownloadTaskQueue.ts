import { KivMiniAppConsole } from '../sdk/console';
import type { VersionRecord } from './database';
import { downloadMiniApp } from './install';

export const PriorityEnum = { NORMAL: 0, HIGH: 5, URGENT: 9 } as const;

export interface TaskResult {
  success: boolean;
  data: VersionRecord;
}

interface Task {
  data: VersionRecord;
  priority: number;
  settle: (result: TaskResult) => void;
}

/** Downloads and installs one package after the other, the most urgent first. */
export class DownloadTaskQueue {
  private static only?: DownloadTaskQueue;
  readonly queue: Task[] = [];
  processing = false;

  constructor() {
    DownloadTaskQueue.only ??= this;
    // biome-ignore lint/correctness/noConstructorReturn: there is one queue, whoever asks for it
    return DownloadTaskQueue.only;
  }

  /** Never rejects; `success` tells whether the version is installed. */
  add(data: VersionRecord, priority: number = PriorityEnum.NORMAL): Promise<TaskResult> {
    const { uid, version } = data;
    const { length } = this.queue;
    const state = { uid, version, priority, queueLength: length, processing: this.processing };
    KivMiniAppConsole.log('[Ostra下载] 任务入队', state);
    return new Promise((settle) => {
      this.insertByPriority({ data, priority, settle });
      void this.process();
    });
  }

  getStatus() {
    const [next] = this.queue;
    return {
      queueLength: this.queue.length,
      processing: this.processing,
      priorities: this.queue.map(({ priority }) => priority),
      nextTask: next ? { priority: next.priority, data: next.data } : null,
    };
  }

  /** Behind all that are as urgent, before all that are less so. */
  private insertByPriority(task: Task): void {
    const place = this.queue.findIndex(({ priority }) => priority < task.priority);
    this.queue.splice(place < 0 ? this.queue.length : place, 0, task);
  }

  private async process(): Promise<void> {
    if (this.processing) return;
    this.processing = true;
    for (let task = this.queue.shift(); task; task = this.queue.shift()) await this.handleData(task);
    this.processing = false;
  }

  private async handleData({ data, settle }: Task): Promise<void> {
    const { uid, version, resourceUrl } = data;
    KivMiniAppConsole.log('[Ostra下载] 队列开始处理任务', { uid, version, resourceUrl, waiting: this.queue.length });
    let success = false;
    try {
      success = await downloadMiniApp(data);
      KivMiniAppConsole.log('[Ostra下载] 队列任务处理结束', { uid, version, success });
    } catch (error) {
      KivMiniAppConsole.warn('[Ostra下载] 队列任务处理异常', { uid, version, error: String(error) });
    }
    settle({ success, data });
  }
}
