/** State of a quotation. */
export const quotationStateEnum = {
  CANCELLED: -1,
  IN_APPROVAL: 0,
  TO_SUBMIT: 1,
  SUBMITTED: 2,
  SUBMISSION_FAILED: 3,
  CONVERTING: 4,
  CONVERSION_FAILED: 5,
} as const;

/** The states to ask for: the chosen one, or all but submitted quotations, which are master orders by now. */
export const shownQuotationStates = (chosen?: string | number | null): readonly number[] =>
  chosen === null || chosen === undefined ? [-1, 0, 1, 3, 4, 5] : [Number(chosen)];
