/*
 * Describes the home footers as data: which tabs stand left, in the middle and right, and which
 * skin pictures belong to them. Both footers share the message and my slots and differ only in the
 * route of the home slot. The picture names are keyed by slot type, so a slot's type leads to its
 * plain and selected picture.
 */
import type { LucideIcon } from 'lucide-react-native';
import House from 'lucide-react-native/icons/house';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import User from 'lucide-react-native/icons/user-round';
import type { MessageKey } from '#/i18n/i18n';
import { footerMenuTypeEnum, homePageEnum, MESSAGE_ROUTE, MY_ROUTE } from '#/shell/footerMenu';

interface FooterSlot {
  type: 'home' | 'message' | 'my';
  labelKey: MessageKey;
  icon: LucideIcon;
  pageRoute: string;
}

/**
 * Lacks a route and so isn't a complete FooterSlot; each footer below adds its own.
 */
const home = { type: footerMenuTypeEnum.HOME, labelKey: 'newHomeFooterHome', icon: House } as const;
const message: FooterSlot = {
  type: footerMenuTypeEnum.MESSAGE,
  labelKey: 'footerMessages',
  icon: MessageSquareText,
  pageRoute: MESSAGE_ROUTE,
};
const my: FooterSlot = {
  type: footerMenuTypeEnum.MY,
  labelKey: 'newHomeFooterMine',
  icon: User,
  pageRoute: MY_ROUTE,
};

/** Footers with three slots, by product app type. */
export const homeFooterMenuConfig = {
  cpos: { left: { ...home, pageRoute: homePageEnum.CPOS }, middle: message, right: my },
  newHome: { left: { ...home, pageRoute: homePageEnum.DEFAULT }, middle: message, right: my },
} as const satisfies Record<string, Record<'left' | 'middle' | 'right', FooterSlot>>;

/** Names of a skin's pictures for each slot. */
export const footMenuThemeImageInfoKeyConfig = {
  home: { defaultKey: 'homepageIcon', selectedKey: 'selectedHomepageIcon' },
  message: { defaultKey: 'msgIcon', selectedKey: 'selectedMsgIcon' },
  my: { defaultKey: 'mineIcon', selectedKey: 'selectedMineIcon' },
} as const;
