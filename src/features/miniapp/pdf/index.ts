export { KivPdfPreview } from './KivPdfPreview';
export { isPdfViewerAvailable, loadPdfViewer, resetPdfViewerCache } from './pdfViewer';
