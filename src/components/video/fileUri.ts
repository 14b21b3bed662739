/** A path as players and pictures take it; what is an address already stays as it is. */
export const fileUri = (path: string): string => (/^[a-z][a-z\d+.-]*:/i.test(path) ? path : `file://${path}`);
