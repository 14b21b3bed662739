/** Pictures of the customer authorisation. All together: `import * as CustomerAuthImages`. */
export { default as customerAuth_iconTips } from 'lucide-react-native/icons/info';
export { default as customerAuth_iconTipsClose } from 'lucide-react-native/icons/x';
