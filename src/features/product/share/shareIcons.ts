export { default as workWechatIcon } from 'lucide-react-native/icons/briefcase-business';
export { default as saveImageIcon } from 'lucide-react-native/icons/image-down';
export { default as copyLinkIcon } from 'lucide-react-native/icons/link';
export { default as wechatIcon } from 'lucide-react-native/icons/message-circle-more';
export { default as storeIcon } from 'lucide-react-native/icons/store';
