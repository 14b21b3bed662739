import { useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { RemarkBox } from '#/components/form/RemarkBox';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { Alone } from '#/shell/useAlone';
import { type Opinion, opinionEnum } from './flow/flowRecords';

/** How one kind of approval is decided. */
export interface DecisionRules {
  /** Whether all is there that a decision needs; says what is missing. */
  isReady?: (opinion: Opinion) => boolean;
  /** Sends the decision; tells whether it was taken. */
  decide: (opinion: Opinion, remark: string) => Promise<boolean>;
  placeholder: (opinion: Opinion) => string;
  /** The remark that is there already, to be edited. */
  firstRemark?: (opinion: Opinion) => string | null | undefined;
  /** What remains of a typed remark; `before` is what stood there. */
  clean?: (typed: string, before: string) => string;
  /** Tells that a refusal needs a remark. Without it none is needed. */
  askForRemark?: () => void;
  /** The dialog goes as soon as the decision is sent; otherwise it stays, with its remark, until it was taken. */
  closesAtOnce?: boolean;
}

/** More than anybody writes at a counter. */
const LONGEST_REMARK = 50;

interface Props extends DecisionRules {
  opinion: Opinion;
  /** Outlives the dialog: one decision at a time. */
  alone: Alone;
  onClose: () => void;
  /** After every answer, also that of a failure: a colleague may have been faster. */
  onAnswer: () => Promise<void>;
}

/** Asks for a remark before an approval is decided. */
export function DecisionDialog({ opinion, alone, onClose, onAnswer, ...rules }: Props) {
  const s = useCommonStyles();
  const [remark, setRemark] = useState(rules.firstRemark?.(opinion) ?? '');
  const isRefusal = opinion === opinionEnum.REFUSE;
  const { clean = (typed) => typed } = rules;

  async function confirm(): Promise<void> {
    if (isRefusal && !remark && rules.askForRemark) return rules.askForRemark();
    if (rules.closesAtOnce) onClose();
    if (await rules.decide(opinion, remark.slice(0, LONGEST_REMARK))) onClose();
    await onAnswer();
  }
  const title = t(isRefusal ? 'rejectApproval' : 'approveApproval');
  return (
    <KivDialog
      show
      onFocusUp
      titleText={title}
      contentElement={
        <RemarkBox
          label={title}
          placeholder={rules.placeholder(opinion)}
          maxLength={LONGEST_REMARK}
          value={remark}
          style={s.flex1}
          onChange={(typed) => setRemark(clean(typed, remark))}
        />
      }
      contentBoxStyle={s.mt16}
      confirmText={t(isRefusal ? 'reject' : 'approve')}
      onClose={onClose}
      onConfirm={() => void alone(confirm)}
    />
  );
}
