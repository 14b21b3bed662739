interface SearchRule {
  rule: boolean;
  value: boolean;
}

/** Whether a search can be accurate: the value of the first entry whose rule holds. @public */
export const showAccurateSearchRule = (first: boolean, second: boolean): readonly SearchRule[] => [
  { rule: first, value: false },
  { rule: second, value: false },
  { rule: true, value: true },
];
