/*
 * Holds the two lists of what points are given and taken for, and finds items in them. Cards are a
 * flat list, while deductions form a tree of headings and problems linked by pid. Only items with
 * a detailCode can be booked; the ledger stores that code, and pointsItemOf leads from it back to
 * name and points.
 */
import { DirectionEnum } from '#/features/points/constants';
import type { PointsRule, ProblemEntry } from '#/features/points/pointsRecords';

/** What points are given or taken for. */
interface PointsItem extends Omit<ProblemEntry, 'itemId' | 'pid'> {
  itemId: number;
  pid: number;
  /** Why, as a manager would put it. */
  reason?: string;
  /** Of a card. */
  picture?: string;
}

interface Rule extends PointsRule {
  items: readonly PointsItem[];
}

const PICTURES = '/selvo/points/';

/**
 * The itemId restarts at 1 in each rule, so card 1 and heading 1 share it. The detailCode, here
 * "JL01", is what tells items of both rules apart.
 */
const card = (itemId: number, detailName: string, points: number, picture: string, reason: string): PointsItem => ({
  itemId,
  pid: 0,
  level: 1,
  problemItemName: detailName,
  detailName,
  points,
  reason,
  detailCode: `JL0${itemId}`,
  picture: `${PICTURES}${picture}.svg`,
});
/**
 * Has no detailCode or points, which keeps it out of choicesOf.
 */
const heading = (itemId: number, pid: number, problemItemName: string): PointsItem => ({
  itemId,
  pid,
  problemItemName,
  level: pid === 0 ? 1 : 2,
});
/**
 * The number itself places the problem in the tree: 111 gets pid 11 and level 3, 21 gets pid 2 and
 * level 2. A new problem therefore needs a number that starts with its heading's.
 */
const problem = (itemId: number, problemItemName: string, points: number, reason: string): PointsItem => ({
  itemId,
  problemItemName,
  points,
  reason,
  pid: Math.floor(itemId / 10),
  level: itemId > 100 ? 3 : 2,
  detailCode: `KJ${itemId}`,
  detailName: problemItemName,
});

export const pointsRules: readonly Rule[] = [
  {
    ruleCode: 'GZ-JL',
    directionCode: DirectionEnum.POSITIVE,
    items: [
      card(1, '服务之星', 5, 'service', '主动服务顾客，获得顾客当面好评'),
      card(2, '销售先锋', 8, 'sales', '完成整套家电订单，带动门店业绩'),
      card(3, '团队之光', 3, 'team', '高峰时段主动协助同事接待顾客'),
      card(4, '金点子', 3, 'idea', '提出陈列改进建议并已落实'),
    ],
  },
  {
    ruleCode: 'GZ-KJ',
    directionCode: DirectionEnum.NEGATIVE,
    items: [
      heading(1, 0, '服务规范'),
      heading(11, 1, '顾客接待'),
      problem(111, '未主动接待顾客', 1, '顾客到店后无人接待'),
      problem(112, '离岗未交接', 2, '离岗时未安排同事接替'),
      heading(12, 1, '售后承诺'),
      problem(121, '承诺未兑现', 3, '未按约定时间回复顾客'),
      heading(2, 0, '门店陈列'),
      problem(21, '价签缺失或错误', 1, '价签与系统价格不一致'),
      problem(22, '样机未通电', 1, '营业时间内样机未通电演示'),
      heading(3, 0, '单据与优惠'),
      problem(31, '签收单未上传', 2, '送货后未在当天上传签收单'),
      problem(32, '违规使用优惠', 6, '为不符合条件的订单使用优惠'),
      heading(4, 0, '考勤纪律'),
      problem(41, '迟到', 1, '未按排班时间到岗'),
    ],
  },
];

/**
 * All headings fall on the one key undefined, which is why pointsItemOf tests the code before
 * looking it up. Changing a code here cuts booked entries off from their name and points.
 */
const items = new Map(pointsRules.flatMap((rule) => rule.items).map((item) => [item.detailCode, item]));

export const pointsItemOf = (detailCode: string | undefined): PointsItem | undefined =>
  detailCode ? items.get(detailCode) : undefined;

/** The items that can be chosen under a rule. */
export const choicesOf = (direction: number): PointsItem[] =>
  pointsRules
    .filter((rule) => rule.directionCode === direction)
    .flatMap((rule) => rule.items.filter((item) => item.detailCode));
