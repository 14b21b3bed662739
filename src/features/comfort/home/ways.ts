import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import FileSignature from 'lucide-react-native/icons/file-pen-line';
import FileUser from 'lucide-react-native/icons/file-user';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import type { PictureSource } from '#/components/images/Picture';
import type { MessageKey } from '#/i18n/i18n';
import { PROJECT_MANAGER } from '../enums';

export interface Way {
  icon: PictureSource;
  title: MessageKey;
  routeName: string;
  props?: object;
}

/** What is looked after once it was sold. */
export const services: readonly Way[] = [
  {
    icon: FileUser,
    title: 'butlerContract',
    routeName: 'SmartComfortHomeContract',
    props: { fromPage: PROJECT_MANAGER },
  },
  { icon: ClipboardList, title: 'menu-orderList', routeName: 'OrderList' },
];

/** What a sale can begin with. */
export const beginnings: ReadonlyArray<Way & { hint: MessageKey }> = [
  {
    icon: FileSignature,
    title: 'contractSale',
    hint: 'contractSaleHint',
    routeName: 'SmartComfortHomeContract',
  },
  {
    icon: Lightbulb,
    title: 'opportunitySale',
    hint: 'opportunitySaleHint',
    routeName: 'SelectOpportunitiesView',
  },
];
