/** A visit to an activity, booked on the customer's phone. */
export interface Appointment {
  voucherCode: string;
  activityCode: string;
  activityName: string;
  customerPin: string;
  /** In which the store that it was booked for works. */
  isHongKong?: boolean;
  /** From today; negative for days that are over. */
  inDays: number;
  answers: ReadonlyArray<{ title: string; value: string }>;
  receiveFormNum?: string;
}

const kitchen = { activityCode: 'HD26120701', activityName: '冬日厨房烘焙课' };
const audio = { activityCode: 'HD26121402', activityName: '家庭影院试听会' };
const homeDay = { activityCode: 'HD26122041', activityName: '冬日家電體驗日' };
const answers = (title: string, value: string, people: string) => [
  { title, value },
  { title: '同行人数', value: people },
  { title: '备注', value: '' },
  { title: '联系时间', value: '上午' },
];

export const appointments: readonly Appointment[] = [
  {
    voucherCode: '261200010101',
    ...kitchen,
    customerPin: 'su_wan',
    inDays: 0,
    answers: answers('感兴趣的家电', '蒸烤一体机', '2 位'),
  },
  {
    voucherCode: '261200010102',
    ...audio,
    customerPin: 'lu_chen',
    inDays: 0,
    answers: answers('客厅面积', '28 平方米', '1 位'),
  },
  { voucherCode: '261200010103', ...kitchen, customerPin: 'ye_zhiqiu', inDays: 1, answers: [] },
  { voucherCode: '261200010104', ...audio, customerPin: 'cen_yang', inDays: -9, answers: [] },
  {
    voucherCode: '261200010401',
    ...homeDay,
    customerPin: 'ho_ka_yan',
    isHongKong: true,
    inDays: 0,
    answers: [{ title: '同行人數', value: '2 位' }],
    receiveFormNum: '2026120000000401',
  },
  {
    voucherCode: '261200010402',
    ...homeDay,
    customerPin: 'lam_tsz_kit',
    isHongKong: true,
    inDays: 0,
    answers: [{ title: '同行人數', value: '1 位' }],
  },
];

/** What a customer's phone shows: each region has a format of its own. */
export const scannedCodeOf = ({ voucherCode, isHongKong, receiveFormNum }: Appointment): string =>
  JSON.stringify(isHongKong ? { id: voucherCode, receiptId: receiveFormNum } : { couponCode: voucherCode });
