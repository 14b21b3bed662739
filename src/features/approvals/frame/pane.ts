import { createContext } from 'react';

/** The room beside the list of approvals where one of them shows, on wide screens. */
export interface ApprovalPane {
  width: number;
  /** The list has to load again. */
  onDecided: () => void;
}

/** Nothing for an approval that has a page of its own. */
export const PaneContext = createContext<ApprovalPane | undefined>(undefined);
