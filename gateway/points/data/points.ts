/*
 * Keeps the ledger of points given and taken, and the number of cards each store can still grant.
 * A year of entries is made up from the staff list when the ledger has no content yet; later
 * bookings and appeals change it through the store. An entry holds no status: pointsRecordOf works
 * it out from the entry's age, its appeal and the clock at each reading, and pointsIn sums on top
 * of that. The latest entry has to stay first.
 */
import dayjs from 'dayjs';
import {
  APPEALED_APPEALING,
  APPEALED_EXPIRED,
  APPEALED_FAIL,
  APPEALED_PENDING,
  APPEALED_SUCCESS,
  type Direction,
  DirectionEnum,
  RECORD_STATUS_APPEALING,
  RECORD_STATUS_INVALID,
  RECORD_STATUS_USED,
  RECORD_STATUS_VALID,
} from '#/features/points/constants';
import type { PointsRecord } from '#/features/points/pointsRecords';
import { stored } from '../../core/store';
import { TIME } from '../../order/data/orderBook';
import { dice } from '../../product/data/goods';
import { staff } from '../../session/data/staff';
import { choicesOf, pointsItemOf } from './pointsRules';

interface Appeal {
  remark: string;
  pictures: readonly string[];
  /** When it is decided, in ms. */
  decidedAt: number;
  /**
   * Settled when the appeal is made, but not to be shown before decidedAt; stateOf keeps to that.
   */
  isPassed: boolean;
}

/** Points that somebody was given or has lost. */
export interface PointsEntry {
  /**
   * Unique in the ledger; appeals find their entry by it.
   */
  flowId: string;
  directionCode: Direction;
  pin: string;
  shopId: number;
  detailCode: string;
  /** "YYYY-MM-DD HH:mm:ss". */
  time: string;
  remark: string;
  /** Names of files, or addresses of pictures that everybody may see. */
  pictures: readonly string[];
  source: string;
  bookingNo?: string;
  isWithdrawn?: boolean;
  appeal?: Appeal;
}

const { POSITIVE, NEGATIVE } = DirectionEnum;
const DAY = 24 * 60 * 60 * 1000;
/** How long a deduction can be appealed, in days, and how long the decision takes, in ms. */
const APPEALABLE = 15;
/**
 * Short enough to watch: an appeal made now is decided 8 seconds later.
 */
const REVIEW = 8000;
const sources = ['店长登记', '总部巡检', '顾客反馈'];
const proofs = ['/selvo/points/shelf.svg', '/selvo/points/counter.svg'];

/** One every so many days, for a little more than a year. */
const DAYS = 400;
/**
 * Days between two entries. Over 400 days that makes 66 grants and 30 deductions for each person
 * in each shop.
 */
const pace = { [POSITIVE]: 6, [NEGATIVE]: 13 };

/**
 * Counts back from the newest deduction, which is 0. Numbers 0 and 2 stay without an appeal, so
 * that there is something left to try it on.
 */
function begunAppeal(at: number, seed: number, time: dayjs.Dayjs): Appeal | undefined {
  // The second latest still waits, of the older ones some were appealed.
  if (at !== 1 && (at < 3 || dice(3, seed, at, 7) > 0)) return undefined;
  // The waiting one is decided a day after the ledger is made. The others, from number 3 on, lie
  // at least 40 days back, so two days after the deduction is long past.
  const decidedAt = at === 1 ? Date.now() + DAY : time.valueOf() + 2 * DAY;
  return {
    remark: '当时正在接待其他顾客，已向店长说明',
    pictures: [proofs[1] ?? ''],
    decidedAt,
    isPassed: at % 2 === 0,
  };
}

/**
 * Days are counted back from midnight today, starting with yesterday, and the time of day begins
 * at 09:00. Each roll has its own number, 1 to 6, with 7 used by begunAppeal.
 */
function begunOf(pin: string, shopId: number, directionCode: Direction, seed: number): PointsEntry[] {
  const choices = choicesOf(directionCode);
  const [every, isTaken] = [pace[directionCode], directionCode === NEGATIVE];
  return Array.from({ length: Math.floor(DAYS / every) }, (_, at) => {
    const roll = (sides: number, nth: number) => dice(sides, 10 * seed + directionCode, at, nth);
    const item = choices[roll(choices.length, 1)];
    const time = dayjs()
      .startOf('day')
      .subtract(1 + roll(3, 2) + at * every, 'day')
      .add(9 * 60 + roll(600, 3), 'minute');
    // The last four digits fall as entries get older: the newest ends in 0400, the one before it
    // in 0399. Only deductions carry an appeal, and only the third latest grant is withdrawn.
    return {
      flowId: `JF${shopId}${directionCode}${String(seed).padStart(2, '0')}${String(DAYS - at).padStart(4, '0')}`,
      directionCode,
      pin,
      shopId,
      detailCode: item?.detailCode ?? '',
      time: time.format(TIME),
      remark: item?.reason ?? '',
      pictures: roll(3, 4) === 0 ? [proofs[roll(2, 5)] ?? ''] : [],
      source: sources[isTaken ? roll(3, 6) : 0] ?? '',
      ...(isTaken ? { appeal: begunAppeal(at, seed, time) } : { isWithdrawn: at === 2 }),
    };
  });
}

/** The latest first. */
const ledger = stored('points', () =>
  staff
    .flatMap(({ pin, posts }, seed) =>
      posts.flatMap(({ shopId }) =>
        shopId ? [POSITIVE, NEGATIVE].flatMap((direction) => begunOf(pin, shopId, direction, seed)) : [],
      ),
    )
    .sort((a, b) => (a.time < b.time ? 1 : -1)),
);

export const pointsEntries = (): readonly PointsEntry[] => ledger.value;

export const bookPoints = (entry: Omit<PointsEntry, 'flowId' | 'time'>): void =>
  ledger.change((all) => {
    // The length is read before the entry goes in, and entries are not removed, so the number
    // rises by one with each booking. Adding at the front keeps the latest first.
    all.unshift({ ...entry, flowId: `JF${entry.shopId}9${all.length}`, time: dayjs().format(TIME) });
  });

/** What is proved by a picture passes. */
export const appealAgainst = (flowId: string, remark: string, pictures: readonly string[]): void =>
  ledger.change((all) => {
    // An unknown flowId changes nothing. An earlier appeal would be overwritten, so whether one is
    // allowed has to be settled before this call.
    const entry = all.find((one) => one.flowId === flowId);
    if (entry) entry.appeal = { remark, pictures, decidedAt: Date.now() + REVIEW, isPassed: pictures.length > 0 };
  });

function stateOf({
  directionCode,
  time,
  appeal,
  isWithdrawn,
}: PointsEntry): Pick<PointsRecord, 'status' | 'isAppealed'> {
  // Grants can't be appealed, so they return without isAppealed.
  if (directionCode === POSITIVE) return { status: isWithdrawn ? RECORD_STATUS_INVALID : RECORD_STATUS_VALID };
  // Whole days count: after 14 days and 23 hours the difference is 14 and an appeal is open, at 15
  // days it has expired. An expired deduction still counts in the sum.
  if (!appeal)
    return dayjs().diff(dayjs(time), 'day') < APPEALABLE
      ? { status: RECORD_STATUS_VALID, isAppealed: APPEALED_PENDING }
      : { status: RECORD_STATUS_USED, isAppealed: APPEALED_EXPIRED };
  // Has to come before isPassed is looked at, or the outcome would show while the appeal is
  // pending. A passed appeal makes the deduction invalid, and pointsIn then leaves it out.
  if (Date.now() < appeal.decidedAt) return { status: RECORD_STATUS_APPEALING, isAppealed: APPEALED_APPEALING };
  return appeal.isPassed
    ? { status: RECORD_STATUS_INVALID, isAppealed: APPEALED_SUCCESS }
    : { status: RECORD_STATUS_VALID, isAppealed: APPEALED_FAIL };
}

/** An entry as it stands now, without its pictures. */
export function pointsRecordOf(entry: PointsEntry): PointsRecord {
  // An unknown code gives an empty name and no points, which pointsIn adds as 0.
  const { detailName = '', points } = pointsItemOf(entry.detailCode) ?? {};
  return {
    flowId: entry.flowId,
    detailName: detailName ?? '',
    createTime: entry.time,
    points,
    ...stateOf(entry),
    feedbackSourceName: entry.source,
    bookingNo: entry.bookingNo,
  };
}

/** What entries come to; those that no longer count are left out. */
export const pointsIn = (entries: readonly PointsEntry[]): number =>
  entries
    .map(pointsRecordOf)
    .filter(({ status }) => status !== RECORD_STATUS_INVALID)
    .reduce((sum, { points = 0 }) => sum + points, 0);

/** Cards that stores may still grant. */
const cards = stored<Record<number, number>>('pointsCards', () => ({ 1002: 2 }));
const CARDS = 12;

/**
 * A stored 0 stays 0; only a shop without an entry has the full 12.
 */
export const cardsLeft = (shopId: number): number => cards.value[shopId] ?? CARDS;
export const takeCard = (shopId: number): void =>
  cards.change((all) => {
    // The first card of a shop without an entry writes 11. Nothing stops at zero here, so
    // cardsLeft has to be asked first.
    all[shopId] = cardsLeft(shopId) - 1;
  });
