/*
 * Keeps the open state and the typed text of a dialog; opening it pauses the scanner, closing it
 * resumes, and confirming hands the text over without resuming.
 */
import { useImperativeHandle, useState } from 'react';
import type { MaskProps } from './maskProps';

/** The dialog for typing on a scanner's mask. Nothing is read behind it. */
export function useManualInput({ ref, pauseScan, resumeScan, manualInputCallback }: MaskProps) {
  const [isOpen, setOpen] = useState(false);
  const [text, setText] = useState('');
  // Called with false, it hides the dialog but keeps the text and leaves the scanner as it is.
  const openDialog = (isNowOpen = true) => {
    if (isNowOpen) pauseScan();
    setOpen(isNowOpen);
  };
  useImperativeHandle(ref, () => ({ initManualInputText: setText, openDialog }));
  const close = () => {
    setOpen(false);
    setText('');
  };
  const dialog = {
    isOpen,
    text,
    onChange: setText,
    onClose() {
      close();
      resumeScan();
    },
    onConfirm(typed: string) {
      close();
      manualInputCallback(typed);
    },
  };
  return { dialog, openDialog: () => openDialog() };
}
