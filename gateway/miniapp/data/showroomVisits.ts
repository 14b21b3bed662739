import dayjs from 'dayjs';
import { stored } from '../../core/store';

/** A customer who comes to choose what is installed before a home is finished. */
interface ShowroomVisit {
  code: string;
  customer: string;
  wish: string;
  home: string;
  /** "HH:mm", today. */
  time: string;
  prepare: readonly string[];
}

export const showroomVisits: readonly ShowroomVisit[] = [
  {
    code: 'V1',
    customer: '周女士',
    wish: '中央空调',
    home: '3 室 2 厅，118 平方米，水电施工中',
    time: '15:00',
    prepare: ['一拖四方案与报价', '同户型安装案例', '室外机尺寸图'],
  },
  {
    code: 'V2',
    customer: '陈先生',
    wish: '全屋净水',
    home: '2 室 1 厅，76 平方米，橱柜待测量',
    time: '16:30',
    prepare: ['厨下净水器样机', '前置过滤器安装位置图'],
  },
  {
    code: 'V3',
    customer: '何女士',
    wish: '嵌入式冰箱',
    home: '4 室 2 厅，143 平方米，橱柜已下单',
    time: '19:00',
    prepare: ['柜体预留尺寸表', '两款门板样品'],
  },
];

interface Reception {
  by: string;
  /** "HH:mm". */
  at: string;
}

/** Who has received the customers, by store, day and visit. */
const receptions = stored<Record<string, Reception>>('showroomReceptions', () => ({}));
const keyOf = (shopId: number, code: string) => `${shopId} ${dayjs().format('YYYY-MM-DD')} ${code}`;

export const receptionOf = (shopId: number, code: string): Reception | undefined =>
  receptions.value[keyOf(shopId, code)];

export const receive = (shopId: number, code: string, reception: Reception): void =>
  receptions.change((all) => {
    all[keyOf(shopId, code)] = reception;
  });
