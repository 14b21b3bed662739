/*
 * Supplies the four steps of the trade-in guide, from valuation to the final check, and leaves the
 * drawing of them to GuidePage.
 */
import Calculator from 'lucide-react-native/icons/calculator';
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import Refrigerator from 'lucide-react-native/icons/refrigerator';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Truck from 'lucide-react-native/icons/truck';
import { GuidePage } from './GuidePage';

/**
 * The order counts: GuidePage numbers the steps by their place.
 */
const steps = [
  { icon: Calculator, title: 'guideValuation', text: 'guideValuationText' },
  { icon: ShoppingBag, title: 'guideOrder', text: 'guideOrderText' },
  { icon: Truck, title: 'guideCollect', text: 'guideCollectText' },
  { icon: ClipboardCheck, title: 'guideCheck', text: 'guideCheckText' },
] as const;

/** How an old product is traded in for a new one. */
export default function Compass1() {
  // The height belongs to a page 780 wide; at a width of 390 it becomes 1186.
  return <GuidePage title="oldForNewGuide" drawing={Refrigerator} height={2372} steps={steps} />;
}
