/** The kit's components. Each one's code loads when its name is first read. */
export { VexaDevice } from './device';
export { VexaAppearance } from './VexaAppearance';
export { VexaButton } from './VexaButton';
export { VexaConfirmDialog } from './VexaConfirmDialog';
export { VexaDialog } from './VexaDialog';
export { VexaImage } from './VexaImage';
export { VexaLoadingView } from './VexaLoadingView';
export { VexaNativeToast } from './VexaNativeToast';
export { VexaRadio } from './VexaRadio';
export { VexaScrollView } from './VexaScrollView';
export { VexaText } from './VexaText';
export { VexaTextInput } from './VexaTextInput';
export { VexaThemeText } from './VexaThemeText';
export { VexaTouchable } from './VexaTouchable';
export { VexaTouchableWithoutFeedback } from './VexaTouchableWithoutFeedback';
