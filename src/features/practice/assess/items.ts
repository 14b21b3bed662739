import type { AISimulationAssessState } from './assessModel';
import type { AssessItem, AssessPaper } from './assessRecords';

/** The items of a test in their order. */
export const itemsOf = (paper: AssessPaper | null | undefined): AssessItem[] =>
  [...(paper?.assessPaperItemList ?? [])].sort((a, b) => (a.sortOrder ?? 0) - (b.sortOrder ?? 0));

export const openItemOf = ({ paperDetail, currentItemIndex }: AISimulationAssessState): AssessItem | undefined =>
  itemsOf(paperDetail)[currentItemIndex];

/** Which item of which test is open. */
export const codesOf = (state: AISimulationAssessState) => ({
  paperCode: state.paperCode,
  itemCode: openItemOf(state)?.itemCode ?? '',
});
