/*
 * Keeps carrier and education papers and ties them to their approvals. Each kind has a book with
 * two stores: the papers made for the beginning, and those filed or changed since. Reading prefers
 * the second, so a changed copy hides the paper that it was made from. Filing keeps a paper and
 * then hands in its application; a decision or a withdrawal later moves its state on.
 */
import dayjs from 'dayjs';
import type { Application } from '../../approvals/data/approvalRecords';
import { fileApplication, withdraw } from '../../approvals/data/approvals';
import { refused } from '../../cart/cartAdd';
import { type Stored, stored } from '../../core/store';
import type { Answer } from '../../core/types';
import {
  applicationForCarrier,
  applicationForEducation,
  begunCarrierPapers,
  begunEducationPapers,
  flowOfPaper,
  type Paper,
  type PaperState,
} from './papersBegun';

type NewPaper<P extends Paper> = Omit<P, 'formNum' | 'createTime' | 'state'>;

/** The papers of one kind: what was filed before the demo began, and since. */
function paperBook<P extends Paper>(
  name: string,
  kind: 3 | 4,
  begunPapers: () => ReadonlyMap<string, P>,
  applicationFor: (paper: P) => Application,
) {
  const begun = stored(`${name}Begun`, begunPapers);
  const book: Stored<Record<string, P>> = stored(name, () => ({}));
  const keep = (paper: P): P =>
    book.change((all) => {
      all[paper.formNum] = paper;
      return paper;
    });
  const find = (formNum: unknown): P | undefined => book.value[String(formNum)] ?? begun.value.get(String(formNum));
  // Puts a copy with the new state into `book`, also for a paper from `begun`, which itself stays
  // as it was. An unknown number changes nothing.
  const change = (formNum: string, state: PaperState): void => {
    const paper = find(formNum);
    if (paper) keep({ ...paper, state });
  };
  return {
    find,
    /** The newest first. */
    all: (): P[] =>
      [...new Map([...begun.value, ...Object.entries(book.value)]).values()].sort((one, other) =>
        `${other.createTime} ${other.formNum}`.localeCompare(`${one.createTime} ${one.formNum}`),
      ),
    /** Sent again, a form gives no second paper, and with something else it is refused. */
    file(paper: NewPaper<P>): Answer {
      // Changed papers from `begun` count here too, so numbers may skip, but they don't repeat, as
      // nothing is taken out of `book`. With an empty book, kind 3 in store 1001 starts at
      // "310015001".
      const filed = Object.values(book.value);
      const known = paper.formId && filed.find(({ formId }) => formId === paper.formId);
      if (known) {
        // `paper` brings no number, time or state, so a form sent again after its approval still
        // counts as the same. The spread keeps the key order of `known`, on which comparing the
        // strings depends.
        const isSame = JSON.stringify({ ...known, ...paper }) === JSON.stringify(known);
        return isSame ? {} : refused('此单已提交，如需更改请重新填写');
      }
      // Those from before the demo began have lower numbers.
      const formNum = `${kind}${paper.shopId}${5001 + filed.length}`;
      const createTime = dayjs().format('YYYY-MM-DD HH:mm:ss');
      // `keep` runs first, so the paper can be found by the time its approval is asked for.
      fileApplication(applicationFor(keep({ ...paper, formNum, createTime, state: 'asked' } as P)));
      return {};
    },
    /** The approvers have decided. */
    settle: (formNum: string, isAgreed: boolean): void => change(formNum, isAgreed ? 'granted' : 'refused'),
    voidPaper(paper: P): void {
      withdraw(flowOfPaper(paper));
      change(paper.formNum, 'voided');
    },
  };
}

export const carrierPapers = paperBook('carrierPapers', 3, begunCarrierPapers, applicationForCarrier);
export const educationPapers = paperBook('educationPapers', 4, begunEducationPapers, applicationForEducation);
