import { stored } from '../../core/store';

interface StoreTask {
  code: string;
  title: string;
  detail: string;
  /** The days until it is due. */
  days: number;
  /** Sent back by the office, with the reason. */
  correction?: string;
  /** A photo shows that it is done. */
  needsPhoto?: boolean;
}

/** What every store has to do this week. */
export const storeTasks: readonly StoreTask[] = [
  {
    code: 'S1',
    title: '元旦橱窗布置',
    detail: '按陈列图布置橱窗，灯箱全部点亮，拍一张正面照片',
    days: 1,
    needsPhoto: true,
  },
  { code: 'S2', title: '样机价签核对', detail: '逐台核对价签与系统价格，不一致的当天更换', days: 2 },
  {
    code: 'S3',
    title: '洗烘区样机通电检查',
    detail: '每台样机通电运行 5 分钟，拍一张整区照片',
    days: 3,
    needsPhoto: true,
  },
  {
    code: 'S4',
    title: '安全通道检查',
    detail: '通道内不放纸箱与样机，拍一张通道照片',
    days: 0,
    correction: '照片里仍有纸箱，请清理后重拍',
    needsPhoto: true,
  },
  {
    code: 'S5',
    title: '会员回访登记',
    detail: '回访上周成交的顾客，登记安装与使用情况',
    days: 1,
    correction: '还有 2 位顾客未登记',
  },
];

interface TaskReport {
  by: string;
  at: string;
  photo?: string;
}

/** What stores have done, by store and task: "1001 S1". */
const reports = stored<Record<string, TaskReport>>('storeTaskReports', () => ({}));

export const reportOf = (shopId: number, code: string): TaskReport | undefined => reports.value[`${shopId} ${code}`];

export const report = (shopId: number, code: string, done: TaskReport): void =>
  reports.change((all) => {
    all[`${shopId} ${code}`] = done;
  });

export const openTasksOf = (shopId: number): StoreTask[] => storeTasks.filter(({ code }) => !reportOf(shopId, code));
