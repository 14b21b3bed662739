import { isPrdEnv } from '#/shell/config';
import { defineFeature, screen } from '#/shell/feature';
import { DebugLayer } from './DebugLayer';

/** Calls that would fill the network panel by themselves. */
const networkBlacklist = ['ostra.consume.recordLogs', 'app.authorize.getBindResultByQrCodeUuid'];

const routes = {
  TestPage: screen(() => import('./testPage/TestPage')),
};

/** What test builds show to whoever looks into a fault. Production has nothing of it. */
export const debugFeature = defineFeature({
  name: 'debug',
  ...(!isPrdEnv && {
    routes,
    overlays: { debugTools: DebugLayer },
    start: () => void import('./init').then(({ init }) => init({ networkBlacklist })),
  }),
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    debug: typeof routes;
  }
}
