import { UIManager } from 'react-native';

export const PDF_VIEW = 'KivPdfView';

/** Not every host brings one. */
export const hasPdfView = (): boolean => UIManager.hasViewManagerConfig(PDF_VIEW);
