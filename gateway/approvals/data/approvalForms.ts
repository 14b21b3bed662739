/*
 * Holds the applications each store starts with, as templates without store, tenant or asker;
 * `flowsOfStore` adds those. Four forms are written out, and further entries spread them with
 * another number, age or ending. Number and store together make the flow's id, so a `document`
 * must not occur twice in the list.
 */
import { OPEN_FOR as DAY } from '../../core/demoStart';
import type { Application } from './approvalRecords';

/** What was asked for in every store before the demo began. */
interface Form extends Pick<Application, 'flowKey' | 'document' | 'reason' | 'fields'> {
  /** In minutes in which the store was open. */
  ago: number;
  /** A leader of the store asks, not a sales associate. */
  isOfLeader?: boolean;
  /** What became of it. */
  ending?: { isAgreed: boolean; remark?: string } | 'withdrawn';
}

/**
 * No `ending` leaves it open, and with 5 minutes it is the newest of the list.
 */
const sample: Form = {
  flowKey: 'samplePrice',
  document: 'A1',
  ago: 5,
  reason: '样机展示满 180 天，面板有轻微划痕',
  fields: [
    ['商品', '云朔云汐洗烘一体机'],
    ['原价', '¥4599.00'],
    ['申请价', '¥4139.00'],
  ],
};
const giveBack: Form = {
  flowKey: 'customerReturn',
  document: 'A4',
  ago: 95,
  reason: '签收第 3 天，尺寸与橱柜不符，未安装',
  fields: [
    ['商品', '嵌入式洗碗机'],
    ['退款金额', '¥3299.00'],
    ['包装', '完整'],
  ],
};
const clearance: Form = {
  flowKey: 'clearance',
  document: 'A5',
  ago: 160,
  reason: '型号已停产，换新样机',
  fields: [
    ['商品', '木澄青禾 6 升可视空气炸锅'],
    ['数量', '2 台'],
    ['出清价', '¥199.00'],
  ],
};
const overtime: Form = {
  flowKey: 'overtime',
  document: 'A6',
  ago: 230,
  reason: '元旦活动备货与布置',
  fields: [
    ['日期', '周六、周日'],
    ['时长', '每天 3 小时'],
    ['人数', '4 人'],
  ],
};

/**
 * What stands after the spread wins, the rest stays as in the base form. Ages count open minutes
 * alone: `DAY + 40` lies one full day of opening and 40 minutes back.
 */
export const approvalForms: readonly Form[] = [
  sample,
  giveBack,
  clearance,
  overtime,
  { ...overtime, document: 'B1', ago: 300, isOfLeader: true },
  { ...sample, document: 'B2', ago: DAY + 40, ending: { isAgreed: true } },
  {
    ...giveBack,
    document: 'B3',
    ago: DAY + 250,
    ending: { isAgreed: false, remark: '包装有开箱痕迹，请先联系售后检测' },
  },
  { ...clearance, document: 'B4', ago: 2 * DAY, ending: 'withdrawn' },
  { ...overtime, document: 'B5', ago: 3 * DAY, ending: { isAgreed: true, remark: '人数控制在 3 人' } },
  { ...clearance, document: 'B6', ago: 4 * DAY, isOfLeader: true, ending: { isAgreed: true } },
];
