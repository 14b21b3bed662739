export { AdjustableFourInOneOverlay } from './AdjustableFourInOneOverlay';
export { AdjustableFrame } from './AdjustableFrame';
export { ExampleViewDialog } from './ExampleViewDialog';
export { FourInOneOverlay } from './FourInOneOverlay';
export { FourInOnePreviewPanel } from './FourInOnePreviewPanel';
