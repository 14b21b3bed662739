export { KivPdfPreview } from '../pdf/KivPdfPreview';
export { isPdfViewerAvailable, loadPdfViewer, resetPdfViewerCache } from '../pdf/pdfViewer';
