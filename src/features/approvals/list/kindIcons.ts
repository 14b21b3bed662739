/*
 * Maps the screen name of an approval to the icon that its card shows. The keys are route names,
 * not flow keys, so a caller looks the flow key up in flowKeyRouteTable first.
 */
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import BadgePercent from 'lucide-react-native/icons/badge-percent';
import Coins from 'lucide-react-native/icons/coins';
import FileText from 'lucide-react-native/icons/file-text';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import Handshake from 'lucide-react-native/icons/handshake';
import Package from 'lucide-react-native/icons/package';
import Ticket from 'lucide-react-native/icons/ticket';
import Truck from 'lucide-react-native/icons/truck';
import Undo2 from 'lucide-react-native/icons/undo-2';
import Wallet from 'lucide-react-native/icons/wallet';
import type { PictureSource } from '#/components/images/Picture';

/** Stand for the kinds of approvals, by their screens. */
const icons: Readonly<Record<string, PictureSource>> = {
  ApprovalHandOutDeclare: HandCoins,
  ApprovalCommisRuleDeclare: Coins,
  ApprovalStraightDown: BadgePercent,
  ApprovalFullReturn: Ticket,
  ApprovalSellOnCredit: Wallet,
  ApprovalDiscountsDifferentBusinesses: Handshake,
  TransferApplicationFlow: ArrowLeftRight,
  InternalDeliveryFlow: Package,
  DepositApprovalDetails: Undo2,
  PrestoreApprovalDetails: Undo2,
  DeliveryApprovalDelivery: Truck,
  CircleFriendApprove: BadgeCheck,
};

/**
 * An unknown route and an absent one both end at FileText: undefined is looked up as '', which has
 * no entry. 'DeliveryApprovalDelivery' gives Truck. A new kind without an entry thus still gets a
 * picture.
 */
export const iconOf = (route: string | undefined): PictureSource => icons[route ?? ''] ?? FileText;
