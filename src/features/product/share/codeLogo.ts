import { staticHost } from '#/shell/config';

/** Stands in the middle of codes. */
export const codeLogo = { uri: `${staticHost}/selvo/codeLogo.png` };
