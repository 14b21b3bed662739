/*
 * Answers the version log one page at a time; the total counts all releases, not just those on the
 * page.
 */
import { pageFrom1 } from '../core/pageFrom';
import { type GatewayFunctions, open } from '../core/types';
import { releases } from './data/releases';

export const releaseFunctions: GatewayFunctions = {
  'ostra.consume.versionLog.publicList': open(({ pageNum, pageSize }: { pageNum: number; pageSize: number }) => ({
    data: { list: pageFrom1(releases, pageNum, pageSize).content, total: releases.length },
  })),
};
