/*
 * Readies two bar codes for a receipt, waits until they are drawn, then captures the receipt as
 * one picture and sends it to the POS printer. On mount `start` runs by itself; it puts the images
 * into state and sets a timer, which calls `print`. The hook also returns `start`, so its user can
 * run the whole sequence again. Errors from both halves end in `fail`, and `isGone` keeps late
 * results from acting after unmount.
 */
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { patience } from '#/host/hostService';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivPosUtil } from '#/host/KivPosUtil';
import { t } from '#/i18n/i18n';
import type { VexaViewShotHandle } from '#/kit/VexaViewShot';
import { within } from '#/shell/clock';
import { AppLog } from '#/shell/log';
import type { PrintReceiptInfo } from '../orderRecords';

/** So long the bar codes take to stand on the paper, in ms. */
const DRAWING = 3000;

/**
 * A missing or empty number gives an empty string, not an error, so a receipt without that code
 * still prints. An empty answer from the host throws, which stops `start` before any paper is
 * used.
 */
async function drawBarCode(text: string | number | undefined): Promise<string> {
  if (!text) return '';
  const image = await KivNativeUtil.createBarCodeImage({ content: String(text), width: 400, height: 200 });
  if (!image) throw new Error('The host has drawn no bar code.');
  return `data:image/jpeg;base64,${image}`;
}

/** Prints a receipt: its bar codes first, then the whole as one picture. */
export function usePrinting(info: PrintReceiptInfo, paper: RefObject<VexaViewShotHandle | null>) {
  const [rootOrderId, setRootOrderId] = useState('');
  const [goodsCode, setGoodsCode] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  const [message, setMessage] = useState<string>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isGone = useRef(false);

  function fail(error: unknown): void {
    AppLog.e('PrintReceiptView', error);
    if (isGone.current) return;
    setHasFailed(true);
    toast(t('imageGenerationFailedRetry'));
  }

  async function print(): Promise<void> {
    if (!paper.current) return;
    try {
      // The capture gets a time limit, so a picture that never comes ends in `fail` instead of
      // hanging.
      const image = await within(patience.work, paper.current.capture());
      if (isGone.current) return;
      const { code, msg } = await KivPosUtil.posPrintBase64(image);
      // The code may be a number or text: 0 and "0" both mean printed, while undefined becomes NaN
      // and counts as failed.
      const isPrinted = Number(code) === 0;
      setHasFailed(!isPrinted);
      setMessage(msg || t(isPrinted ? 'receiptPrinted' : 'printFailedRetry'));
    } catch (error) {
      fail(error);
    }
  }

  async function start(): Promise<void> {
    setHasFailed(false);
    try {
      setRootOrderId(await drawBarCode(info.rootOrderId));
      setGoodsCode(await drawBarCode(info.goodsCode));
    } catch (error) {
      fail(error);
      return;
    }
    // Setting state only asks for a new render, so the capture has to wait for it. After unmount
    // no timer is set, since the cleanup that would clear it has already run.
    if (!isGone.current) timer.current = setTimeout(() => void print(), DRAWING);
  }

  // An effect event sees the current `info` without being a dependency, so a changed `info`
  // doesn't print again.
  const begin = useEffectEvent(start);
  useEffect(() => {
    // React's strict mode runs effect, cleanup and effect again with the same refs; without this
    // reset the second run would count as gone.
    isGone.current = false;
    void begin();
    return () => {
      isGone.current = true;
      clearTimeout(timer.current);
    };
  }, []);

  return { rootOrderId, goodsCode, hasFailed, message, hideMessage: () => setMessage(undefined), start };
}
