/** Pictures of the pay-out identity. All together: `import * as PayOutImages`. */
export { default as camera_circle } from 'lucide-react-native/icons/camera';
export { default as error_white } from 'lucide-react-native/icons/circle-alert';
export { default as done_white, default as uploaded } from 'lucide-react-native/icons/circle-check';
export { default as info_flag } from 'lucide-react-native/icons/credit-card';
export { default as profile_flag } from 'lucide-react-native/icons/id-card';
export { default as tips_white } from 'lucide-react-native/icons/info';
export {
  BlueGround as rect_blue,
  CardBack as backImg,
  CardFront as frontImg,
  GreyGround as rect_grey,
  OrangeGround as rect_orange,
} from './payOutDrawings';
