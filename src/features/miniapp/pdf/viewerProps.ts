import type { ViewProps } from 'react-native';

export interface PdfError {
  /** For the user; where it is missing, the screen says what went wrong in its own words. */
  message?: string;
  /** For the log. */
  cause?: unknown;
}

export interface PdfViewProps extends Pick<ViewProps, 'style'> {
  source: {
    uri: string;
    /** Keeps the document on the device, for `expiration` seconds. */
    cache: boolean;
    expiration: number;
  };
  /** A new record brings the pages to its factor, also after fingers have changed it. */
  zoom?: { factor: number };
  minScale: number;
  maxScale: number;
  /** Scrolls page by page. */
  enablePaging?: boolean;
  /** Fingers have changed the factor. */
  onScaleChanged?: (factor: number) => void;
  onError?: (error: PdfError) => void;
}
