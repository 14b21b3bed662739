export { default as waitIcon } from 'lucide-react-native/icons/clock';
export { default as phoneIcon } from 'lucide-react-native/icons/phone';
export { default as recycleIcon } from 'lucide-react-native/icons/recycle';
export { default as deliveryIcon } from 'lucide-react-native/icons/truck';
export { default as installationIcon } from 'lucide-react-native/icons/wrench';
