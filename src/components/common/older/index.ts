/** The older component set by name. */
export { KivCalendar } from '../../calendar/KivCalendar';
export { KivLoading } from '../KivLoading';
export { KivToast } from '../KivToast';
export { KivWatermarkView } from '../KivWatermarkView';
