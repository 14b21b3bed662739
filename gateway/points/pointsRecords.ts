/*
 * Builds the lists of points that staff and managers read. The entries are first narrowed to the
 * caller's own or to those of the caller's store, then cut to one page, and only that page is
 * turned into full records with names, remarks and picture addresses. Totals are counted before
 * the cut, so they do not depend on the page.
 */
import { DirectionEnum, type FlowType } from '#/features/points/constants';
import type { PointsRecord } from '#/features/points/pointsRecords';
import { viewAddress } from '../core/files';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call } from '../core/types';
import { postOf, staffByPin } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';
import { cardsLeft, type PointsEntry, pointsEntries, pointsIn, pointsRecordOf } from './data/points';
import { pointsItemOf } from './data/pointsRules';

const { POSITIVE, NEGATIVE } = DirectionEnum;

/**
 * Without a store at the workplace this gives 0, so callers can compare it as a number.
 */
export const shopOf = ({ pin, tenant }: Call): number => workplaceOf(pin, tenant).shopId ?? 0;

/**
 * A name that begins with '/' is already an address and is kept; others get theirs from
 * `viewAddress`.
 */
const attachments = (pictures: readonly string[]) =>
  pictures.map((name) => ({ fileId: name, fileUrl: name.startsWith('/') ? name : viewAddress(name) }));

/**
 * The fields added here follow the spread, so they win over fields of the same name from
 * `pointsRecordOf`. Appeal fields are present only once there is an appeal.
 */
function recordOf(entry: PointsEntry): PointsRecord {
  const { picture } = pointsItemOf(entry.detailCode) ?? {};
  return {
    ...pointsRecordOf(entry),
    userName: staffByPin(entry.pin)?.name,
    evidenceRemark: entry.remark,
    evidenceAttachments: attachments(entry.pictures),
    detailAttachments: picture ? attachments([picture]) : [],
    ...(entry.appeal && {
      appealRemark: entry.appeal.remark,
      appealAttachments: attachments(entry.appeal.pictures),
    }),
  };
}

interface Page {
  page: number;
  pageSize: number;
}
const recordsOn = (entries: readonly PointsEntry[], { page, pageSize }: Page): PointsRecord[] =>
  pageFrom1(entries, page, pageSize).content.map(recordOf);

/** What concerns the one who asks. */
export const ownEntries = ({ pin, tenant }: Call) =>
  pointsEntries().filter((entry) => entry.pin === pin && entry.shopId === postOf(pin, tenant)?.shopId);

interface AccountQuery extends Page {
  flowType: FlowType;
  year?: number;
  month?: number;
}

/** The points of the one who asks, of one kind and one period. */
export function pointsAccount({ flowType, year, month, ...page }: AccountQuery, call: Call): Answer {
  // Year 2025 and month 3 give '2025-03', the year alone '2025', and neither gives '', with which
  // every time begins. A month needs its year, because the text is matched from the start.
  const period = [year, month && String(month).padStart(2, '0')].filter(Boolean).join('-');
  const entries = ownEntries(call).filter(({ time }) => time.startsWith(period));
  // Both directions are collected whichever one is listed, since the answer carries both totals.
  const [given, taken] = [POSITIVE, NEGATIVE].map((side) => entries.filter((one) => one.directionCode === side));
  return {
    data: {
      flowList: recordsOn((flowType === POSITIVE ? given : taken) ?? [], page),
      positivePointsTotal: pointsIn(given ?? []),
      negativePointsTotal: pointsIn(taken ?? []),
    },
  };
}

interface StoreQuery extends Page {
  startTime?: string;
  endTime?: string;
  detailCodes?: readonly string[];
}

/**
 * Times are compared as text. The default '' sorts before every time and '9' after any that begins
 * with a year such as 2025. No `detailCodes` means all of them.
 */
function storeEntries(direction: number, { startTime = '', endTime = '9', detailCodes = [] }: StoreQuery, call: Call) {
  const shopId = shopOf(call);
  return pointsEntries().filter(
    (entry) =>
      entry.shopId === shopId &&
      entry.directionCode === direction &&
      entry.time >= startTime &&
      entry.time <= endTime &&
      (!detailCodes.length || detailCodes.includes(entry.detailCode)),
  );
}

/** The cards that the store has granted, and how many it has left. */
export const grantedCards = (query: StoreQuery, call: Call): Answer => ({
  data: { flowList: recordsOn(storeEntries(POSITIVE, query, call), query), remainingGrant: cardsLeft(shopOf(call)) },
});

/**
 * Entries keep one remark for both directions; here it leaves under the name that the deduction
 * form uses.
 */
export const deductedPoints = (query: StoreQuery, call: Call): Answer => ({
  data: {
    flowList: recordsOn(storeEntries(NEGATIVE, query, call), query).map(({ evidenceRemark, ...record }) => ({
      ...record,
      deductReason: evidenceRemark,
    })),
  },
});
