/** The older component set by name. */
export { KivCalendar } from '../calendar/KivCalendar';
export { KivLoading } from '../dialog/KivLoading';
export { KivToast } from '../dialog/KivToast';
export { KivWatermarkView } from '../page/KivWatermarkView';
export { KivCarousel } from './KivCarousel';
export { KivDot } from './KivDot';
export { KivFormInput } from './KivFormInput';
export { KivRadioButton } from './KivRadioButton';
export { KivScrollBar } from './KivScrollBar';
export { KivSelect } from './KivSelect';
export { KivShowTag } from './KivShowTag';
export { KivTabBar } from './KivTabBar';
export { Stepper } from './Stepper';
