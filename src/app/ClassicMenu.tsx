/*
 * Draws one tab for each key that the caller lists, in the caller's order. A constant table gives
 * each key its label, icon and skin pictures, and the type of the permitted keys is derived from
 * that table. Which tab is marked follows from the current route at each render; no state is kept
 * here, and a press only hands the key back.
 */
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import House from 'lucide-react-native/icons/house';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import User from 'lucide-react-native/icons/user-round';
import { t } from '#/i18n/i18n';
import { MESSAGE_ROUTE, MY_ROUTE } from '#/shell/footerMenu';
import { footMenuThemeImageInfoKeyConfig } from './homeFooterMenu';
import type { ThemeImages } from './neighbours';
import { TabBar } from './TabBar';
import { TabItem } from './TabItem';

/**
 * An entry added here widens ClassicMenuKey by itself. The pictures of kaiDan are undefined, so no
 * skin picture is ever passed for it.
 */
const entries = {
  home: { labelKey: 'newHomeFooterHome', icon: House, pictures: footMenuThemeImageInfoKeyConfig.home },
  kaiDan: { labelKey: 'newHomeFooterCreateOrder', icon: CirclePlus, pictures: undefined },
  messageCenter: {
    labelKey: 'footerMessages',
    icon: MessageSquareText,
    pictures: footMenuThemeImageInfoKeyConfig.message,
  },
  personalCenter: { labelKey: 'newHomeFooterMine', icon: User, pictures: footMenuThemeImageInfoKeyConfig.my },
} as const;
export type ClassicMenuKey = keyof typeof entries;

interface Props {
  keys: readonly ClassicMenuKey[];
  bottomBarHeight: number;
  selectedTab: string | undefined;
  unreadMessageCount: number;
  themeImageInfo: ThemeImages;
  onMenuPress: (key: ClassicMenuKey) => void;
}

/**
 * Undefined and every route but these two count as home. The result is never kaiDan, so that tab
 * is not marked.
 */
const keyOfTab = (selectedTab: string | undefined): ClassicMenuKey => {
  if (selectedTab === MESSAGE_ROUTE) return 'messageCenter';
  return selectedTab === MY_ROUTE ? 'personalCenter' : 'home';
};

/** The bar under the homes of the single editions, in the pictures of the current skin where it has them. */
export function ClassicMenu(props: Props) {
  const { keys, bottomBarHeight, selectedTab, unreadMessageCount, themeImageInfo, onMenuPress } = props;
  return (
    <TabBar bottomBarHeight={bottomBarHeight}>
      {keys.map((key) => {
        const { labelKey, icon, pictures } = entries[key];
        // Also decides which picture key is looked up: a skin with only the unselected picture
        // yields undefined once the tab is selected, not the picture of the other state.
        const isSelected = keyOfTab(selectedTab) === key;
        return (
          <TabItem
            key={key}
            label={t(labelKey)}
            icon={icon}
            picture={pictures && themeImageInfo[isSelected ? pictures.selectedKey : pictures.defaultKey]}
            isSelected={isSelected}
            badge={key === 'messageCenter' ? unreadMessageCount : 0}
            onPress={() => onMenuPress(key)}
          />
        );
      })}
    </TabBar>
  );
}
