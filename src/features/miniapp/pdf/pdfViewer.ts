import { type ComponentType, useEffect, useState } from 'react';
import { KivLog } from '#/shell/log';
import { hasPdfView } from './hasPdfView';
import type { PdfViewProps } from './viewerProps';

type Viewer = ComponentType<PdfViewProps>;

let viewer: Promise<Viewer | undefined> | undefined;

export const isPdfViewerAvailable = (): boolean => hasPdfView();

export function resetPdfViewerCache(): void {
  viewer = undefined;
}

/** The viewer is large: it comes with the first document. Nothing when there is none. */
export async function loadPdfViewer(): Promise<Viewer | undefined> {
  if (!isPdfViewerAvailable()) return undefined;
  viewer ??= import('./PdfView').then(({ default: PdfView }) => PdfView);
  try {
    return await viewer;
  } catch (error) {
    KivLog.e('PDF', error);
    // The next document asks again.
    resetPdfViewerCache();
    return undefined;
  }
}

/** The viewer, `undefined` while it is on its way, and `null` when it can't be had. */
export function usePdfViewer(): Viewer | null | undefined {
  const [loaded, setLoaded] = useState<{ Viewer: Viewer | null }>();
  useEffect(() => {
    void loadPdfViewer().then((found) => setLoaded({ Viewer: found ?? null }));
  }, []);
  return isPdfViewerAvailable() ? loaded?.Viewer : null;
}
