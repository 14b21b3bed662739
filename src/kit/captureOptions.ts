export interface CaptureOptions {
  format?: 'png' | 'jpg';
  /** From 0 to 1, where the format knows one. */
  quality?: number;
  /** "base64" gives the picture's bytes as text, "data-uri" an address of it. */
  result?: 'base64' | 'data-uri';
}
