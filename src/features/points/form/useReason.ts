import { useEffect, useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { type MessageKey, t } from '#/i18n/i18n';
import { newestOnly } from '#/shell/newest';
import { suggestReason } from '../pointsService';
import type { PointsPicture } from './usePictures';

interface Question {
  /** What the reason is for; empty before it is chosen. */
  detailCode: string;
  pictures: readonly PointsPicture[];
  /** Asks for the choice that is missing. */
  chooseFirst: MessageKey;
}

export interface Reason {
  text: string;
  change: (text: string) => void;
  /** The AI looks at the pictures and writes. */
  isWriting: boolean;
  write: () => void;
}

/** The reason of a form, which the AI may write. What somebody has typed makes way only when they say so. */
export function useReason({ detailCode, pictures, chooseFirst }: Question): Reason {
  const [text, setText] = useState('');
  const [suggested, setSuggested] = useState('');
  const [isWriting, setWriting] = useState(false);
  const [requests] = useState(newestOnly);
  const isTyped = text.trim() !== '' && text !== suggested;

  // A suggestion for something else is no help.
  const [askedFor, setAskedFor] = useState(detailCode);
  if (askedFor !== detailCode) {
    setAskedFor(detailCode);
    setWriting(false);
    if (!isTyped) setText('');
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer counts for one choice
  useEffect(() => requests.drop, [requests, detailCode]);

  async function suggest(): Promise<void> {
    const isWanted = requests.begin();
    setWriting(true);
    const answer = await suggestReason({ detailCode, evidenceAttachments: pictures.map(({ ossUrl }) => ossUrl) });
    if (!isWanted()) return;
    setWriting(false);
    const { reason } = answer.data ?? {};
    if (!answer.success || !reason) return sayFailure(answer, 'pointsReasonFailed');
    setText(reason);
    setSuggested(reason);
  }
  function write(): void {
    if (isWriting) return;
    if (!detailCode) toast(t(chooseFirst));
    else if (isTyped) askToReplace();
    else void suggest();
  }
  function askToReplace(): void {
    KivDialog.showCommon({
      content: t('pointsReplaceReason'),
      confirm: t('pointsReplace'),
      onConfirm() {
        KivDialog.hide();
        void suggest();
      },
    });
  }
  return { text, change: setText, isWriting, write };
}
