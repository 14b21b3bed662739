/*
 * Holds the exam papers of the demo, each a list of items that point to scenarios by code, and
 * finds a paper by its code.
 */
import type { Session } from './simulation';

/**
 * One scenario may serve several papers, as SC1001 does, so progress is looked up by `itemCode`,
 * which must be unique across all papers.
 */
export interface PlayedItem {
  itemCode: string;
  scenarioCode: string;
  /** How far everybody came before the demo. */
  before?: Session['status'];
}

export interface PlayedPaper {
  paperCode: string;
  paperName: string;
  /** Until it closes; below 0 it has. */
  daysLeft: number;
  /**
   * The order counts: an item's place becomes its `sortOrder`.
   */
  items: readonly PlayedItem[];
}

export const assessPapers: readonly PlayedPaper[] = [
  {
    paperCode: 'PA2601',
    paperName: '新人上岗考核',
    daysLeft: 6,
    items: [
      { itemCode: 'PA2601-1', scenarioCode: 'SC1001' },
      { itemCode: 'PA2601-2', scenarioCode: 'SC1004' },
      { itemCode: 'PA2601-3', scenarioCode: 'SC1003' },
    ],
  },
  {
    paperCode: 'PA2602',
    paperName: '空调旺季话术',
    daysLeft: 2,
    items: [
      { itemCode: 'PA2602-1', scenarioCode: 'SC1002', before: 2 },
      { itemCode: 'PA2602-2', scenarioCode: 'SC1001', before: 2 },
      { itemCode: 'PA2602-3', scenarioCode: 'SC1004', before: 3 },
    ],
  },
  {
    paperCode: 'PA2509',
    paperName: '换季陈列与分享',
    daysLeft: -20,
    items: [
      { itemCode: 'PA2509-1', scenarioCode: 'SC1004', before: 2 },
      { itemCode: 'PA2509-2', scenarioCode: 'SC1003' },
    ],
  },
];

/**
 * The comparison is strict, so a code that is not a string finds nothing.
 */
export const paperOf = (code: unknown): PlayedPaper | undefined =>
  assessPapers.find(({ paperCode }) => paperCode === code);
