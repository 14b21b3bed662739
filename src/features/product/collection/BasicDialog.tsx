/*
 * Draws a question with `KivDialog` and hands both answers to the caller, which owns `visible` and
 * so has to hide the dialog itself after either one.
 */
import type { ReactNode } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';

interface Props {
  visible: boolean;
  title: string;
  content?: string;
  /** Stands in place of `content`. */
  detail?: ReactNode;
  onClose: () => void;
  onSubmit: () => void;
}

/** Asks before something is changed. */
export const BasicDialog = ({ visible, title, content, detail, onClose, onSubmit }: Props) => (
  <KivDialog
    show={visible}
    titleText={title}
    contentText={detail ? undefined : content}
    contentElement={detail}
    onFocusUp
    onClose={onClose}
    onConfirm={onSubmit}
  />
);
