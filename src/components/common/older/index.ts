/** The older component set by name. */
export { KivLoading } from '../KivLoading';
export { KivToast } from '../KivToast';
export { KivWatermarkView } from '../KivWatermarkView';
