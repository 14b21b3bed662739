export { AdjustableFourInOneOverlay } from '../../capture/AdjustableFourInOneOverlay';
export { AdjustableFrame } from '../../capture/AdjustableFrame';
export { ExampleViewDialog } from '../../capture/ExampleViewDialog';
export { FourInOneOverlay } from '../../capture/FourInOneOverlay';
export { FourInOnePreviewPanel } from '../../capture/FourInOnePreviewPanel';
