/** The component library by name. Each component can as well be taken from its own file. */
export { VexaDialog as KivVexaDialog } from '#/kit/VexaDialog';
export { KivWebView } from '../webView/KivWebView';
export { Contact } from './Contact';
export { KivSplitLine } from './dividers';
export { Kiv_Stepper } from './Kiv_Stepper';
export { KivActionPanel } from './KivActionPanel';
export { KivButton } from './KivButton';
export { KivCharts } from './KivCharts';
export { KivDialog } from './KivDialog';
export { KivDialog2 } from './KivDialog2';
export { KivFormInput, KivInput } from './KivFormInput';
export { KivGridLayout } from './KivGridLayout';
export { KivHtmlWebView } from './KivHtmlWebView';
export { KivInputItem } from './KivInputItem';
export { KivTouchableOpacity } from './KivTouchableOpacity';
export { KivDefaultImage, ListEmptyImage } from './ListEmptyImage';
export { ModalDialog } from './ModalDialog';
export { SelectPanel } from './SelectPanel';
