import { appVersionConfig, downloadPages, env } from '#/shell/config';
import { fullAddress } from './fullAddress';

export type EditionType = 'app' | 'pad' | 'largeScreen';

export const editionTypes: readonly EditionType[] = ['app', 'pad', 'largeScreen'];

const pages: Partial<Record<string, string>> = downloadPages;

/** Where an edition can be had, for whoever scans the code; the page speaks this language. */
export const downloadAddress = (type: EditionType, language: string): string =>
  fullAddress(`${pages[env] ?? downloadPages.prd}${type}&lang=${language}`);

const { showVersion, showPadVersion, showLargeScreenVersion } = appVersionConfig[env];

export const editionVersions: Readonly<Record<EditionType, string>> = {
  app: showVersion,
  pad: showPadVersion,
  largeScreen: showLargeScreenVersion,
};
