/*
 * Lists the tabs of the circle's home, each with its name, label, icon and lazily loaded screen.
 * The bar draws its buttons from this list, and the home finds the chosen screen in it by name, so
 * the order here is the order on the bar.
 */
import type { LucideIcon } from 'lucide-react-native';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import Contact from 'lucide-react-native/icons/contact';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import QrCode from 'lucide-react-native/icons/qr-code';
import type { MessageKey } from '#/i18n/i18n';
import { type Screen, screen } from '#/shell/feature';

/**
 * Names must differ, since they serve as React keys and as the selection.
 */
interface Tab {
  name: string;
  label: MessageKey;
  icon: LucideIcon;
  content: Screen;
}

/** What the circle's home shows, one at a time; the first one to begin with. */
export const tabs = [
  {
    name: 'solve',
    label: 'circleOpportunities',
    icon: Lightbulb,
    content: screen(() => import('../opportunities/CircleSolveView')),
  },
  {
    name: 'achievements',
    label: 'circleAchievements',
    icon: ChartColumn,
    content: screen(() => import('../achievements/CircleAchievementsView')),
  },
  {
    name: 'circleContacts',
    label: 'circleContacts',
    icon: Contact,
    content: screen(() => import('../contacts/CircleContactView')),
  },
  {
    name: 'update',
    label: 'circleUpgrades',
    icon: BadgeCheck,
    content: screen(() => import('../upgrades/ApproveList')),
  },
  { name: 'invite', label: 'circleInvite', icon: QrCode, content: screen(() => import('../upgrades/InvitedCode')) },
] as const satisfies readonly Tab[];

/**
 * The literal names survive through "as const", so this is a union such as 'solve' |
 * 'achievements', and a misspelt tab name fails to compile.
 */
export type TabName = (typeof tabs)[number]['name'];
