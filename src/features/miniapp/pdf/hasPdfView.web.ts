/**
 * In the browser `PdfView.web.tsx` draws the pages without a native view.
 */
export const hasPdfView = () => true;
