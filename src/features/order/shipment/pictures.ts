/*
 * Gathers the icons of the shipment pages under names for their use, so an icon can be changed
 * without touching the components that show it, and builds the picture for empty pages.
 */
import PackageOpen from 'lucide-react-native/icons/package-open';
import { shelf } from '#/components/images/drawings';

export { default as doneIcon } from 'lucide-react-native/icons/circle-check';
export { default as pendingIcon } from 'lucide-react-native/icons/clock';
export { default as toShipIcon } from 'lucide-react-native/icons/package';
export { default as tipsIcon } from 'lucide-react-native/icons/triangle-alert';
export { default as deliveryIcon } from 'lucide-react-native/icons/truck';

export const EmptyShipment = shelf(PackageOpen);
