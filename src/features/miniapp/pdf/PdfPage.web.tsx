/*
 * Draws one PDF page with pdf.js onto a canvas and puts it into a div that reserves the space
 * beforehand. The page reports its real ratio before drawing, so the parent can correct the
 * height. A change of document, page, width or callback cancels the drawing and starts anew.
 */
import type { PDFDocumentProxy, RenderTask } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { memo, useEffect, useRef } from 'react';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';

/** More than this, phones refuse to draw. */
const MOST_PIXELS = 12_000_000;

interface Props {
  pdf: PDFDocumentProxy;
  page: number;
  /** On the screen, in CSS pixels. */
  width: number;
  /** Of the first page, until this one is there and tells its own. */
  ratio: number;
  /**
   * Needs a stable identity, because a new function restarts the drawing.
   */
  onRatio: (page: number, ratio: number) => void;
}

/** One page. */
export const PdfPage = memo(({ pdf, page, width, ratio, onRatio }: Props) => {
  const sheet = useRef<HTMLDivElement>(null);

  useEffect(() => {
    let task: RenderTask | undefined;
    let isOver = false;
    const draw = async () => {
      const content = await pdf.getPage(page);
      // getPage cannot be cancelled, so a late answer is dropped here.
      if (isOver) return;
      const natural = content.getViewport({ scale: 1 });
      onRatio(page, natural.height / natural.width);
      const height = (width * natural.height) / natural.width;
      // At 400 by 600 the limit is √50, about 7, so a device ratio of 3 holds. At 4000 by 6000 it
      // falls to about 0.71.
      const density = Math.min(window.devicePixelRatio, Math.sqrt(MOST_PIXELS / (width * height)));
      const viewport = content.getViewport({ scale: (width / natural.width) * density });
      // A fresh canvas each time: the previous drawing stays visible until the new one is
      // complete.
      const canvas = document.createElement('canvas');
      canvas.width = Math.round(viewport.width);
      canvas.height = Math.round(viewport.height);
      canvas.style.cssText = 'display: block; width: 100%; height: 100%';
      task = content.render({ canvas, viewport });
      await task.promise;
      if (!isOver) sheet.current?.replaceChildren(canvas);
    };
    // Cancelling rejects the render promise, which is no error worth logging.
    draw().catch((error) => isOver || KivLog.w('PDF', `${page}: ${error}`));
    return () => {
      isOver = true;
      task?.cancel();
    };
  }, [pdf, page, width, onRatio]);

  return (
    <div
      ref={sheet}
      role="img"
      aria-label={t('pdfPage', { page, count: pdf.numPages })}
      style={{ width, height: width * ratio, background: 'white' }}
    />
  );
});
