import type { LucideIcon } from 'lucide-react-native';
import BookOpen from 'lucide-react-native/icons/book-open';
import ChartColumn from 'lucide-react-native/icons/chart-no-axes-column';
import ListTodo from 'lucide-react-native/icons/list-todo';
import Megaphone from 'lucide-react-native/icons/megaphone';
import Ruler from 'lucide-react-native/icons/ruler';
import Speech from 'lucide-react-native/icons/speech';
import Stamp from 'lucide-react-native/icons/stamp';
import Target from 'lucide-react-native/icons/target';
import UserSearch from 'lucide-react-native/icons/user-round-search';
import Wallet from 'lucide-react-native/icons/wallet';
import * as uuids from '#/shell/miniApps';

/** Icons of mini-apps whose menu brings none. */
export const miniAppIcons: Readonly<Partial<Record<string, LucideIcon>>> = {
  [uuids.ai_simulation_uuid]: Speech,
  [uuids.growth_center_ma_uuid]: BookOpen,
  [uuids.kiv_salesTarget_qz_uuid]: Target,
  [uuids.kiv_selvo_survey_order_management_uuid]: Ruler,
  [uuids.marketing_activity_uuid]: Megaphone,
  [uuids.mobile_approval_ma_uuid]: Stamp,
  [uuids.my_customer_ma_uuid]: UserSearch,
  [uuids.personnel_commision_ma_uuid]: Wallet,
  [uuids.store_tasks_ma_uuid]: ListTodo,
  [uuids.wob_ma_uuid]: ChartColumn,
};
