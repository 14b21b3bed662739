import { type GatewayFunctions, open } from '../core/types';
import { releases } from './data/releases';

export const releaseFunctions: GatewayFunctions = {
  'ostra.consume.versionLog.publicList': open(({ pageNum, pageSize }: { pageNum: number; pageSize: number }) => ({
    data: { list: releases.slice((pageNum - 1) * pageSize, pageNum * pageSize), total: releases.length },
  })),
};
