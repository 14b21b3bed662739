export { default as leftIcon } from 'lucide-react-native/icons/chevron-left';
export { default as traceIconInactiveIcon } from 'lucide-react-native/icons/circle';
export { default as traceIconActiveIcon } from 'lucide-react-native/icons/circle-check';
export { default as placeIcon } from 'lucide-react-native/icons/map-pin';
export { default as addIcon } from 'lucide-react-native/icons/plus';
export { default as shopIcon } from 'lucide-react-native/icons/store';
export { default as deliveryBg } from 'lucide-react-native/icons/truck';
