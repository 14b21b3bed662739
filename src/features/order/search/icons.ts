export { default as branchIcon } from 'lucide-react-native/icons/building-2';
export { default as searchIcon } from 'lucide-react-native/icons/file-search';
export { default as numberIcon } from 'lucide-react-native/icons/keyboard';
export { default as agreeIcon } from 'lucide-react-native/icons/user-check';
