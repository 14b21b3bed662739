import { requireNativeComponent } from 'react-native';
import type { KivCameraViewProps } from './KivCamera';

/** The platform's camera view. */
export const KivCameraView = requireNativeComponent<KivCameraViewProps>('KivCameraView');
