/*
 * Registers the scan screens by route name and adds their types to FeatureRoutes. Each import sits
 * in a function, so its module loads when that is called.
 */
import { defineFeature, screen } from '#/shell/feature';

const routes = {
  ScanPage: screen(() => import('./ScanPage')),
  ScanPageV2: screen(() => import('./ScanPageV2')),
  ScanPageV3: screen(() => import('./ScanPageV3')),
  VideoCapture: screen(() => import('./media/VideoCaptureView')),
};

export const scanFeature = defineFeature({ name: 'scan', routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    scan: typeof routes;
  }
}
