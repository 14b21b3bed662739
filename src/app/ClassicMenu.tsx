import CirclePlus from 'lucide-react-native/icons/circle-plus';
import House from 'lucide-react-native/icons/house';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import User from 'lucide-react-native/icons/user-round';
import { t } from '#/i18n/i18n';
import { MESSAGE_ROUTE, MY_ROUTE } from '#/shell/footerMenu';
import { TabBar } from './TabBar';
import { TabItem } from './TabItem';

const entries = {
  home: { labelKey: 'newHomeFooterHome', icon: House },
  kaiDan: { labelKey: 'newHomeFooterCreateOrder', icon: CirclePlus },
  messageCenter: { labelKey: 'footerMessages', icon: MessageSquareText },
  personalCenter: { labelKey: 'newHomeFooterMine', icon: User },
} as const;
export type ClassicMenuKey = keyof typeof entries;

interface Props {
  keys: readonly ClassicMenuKey[];
  bottomBarHeight: number;
  selectedTab: string | undefined;
  unreadMessageCount: number;
  onMenuPress: (key: ClassicMenuKey) => void;
}

const keyOfTab = (selectedTab: string | undefined): ClassicMenuKey => {
  if (selectedTab === MESSAGE_ROUTE) return 'messageCenter';
  return selectedTab === MY_ROUTE ? 'personalCenter' : 'home';
};

/** The bar under the homes of the single editions. */
export function ClassicMenu({ keys, bottomBarHeight, selectedTab, unreadMessageCount, onMenuPress }: Props) {
  return (
    <TabBar bottomBarHeight={bottomBarHeight}>
      {keys.map((key) => (
        <TabItem
          key={key}
          label={t(entries[key].labelKey)}
          icon={entries[key].icon}
          isSelected={keyOfTab(selectedTab) === key}
          badge={key === 'messageCenter' ? unreadMessageCount : 0}
          onPress={() => onMenuPress(key)}
        />
      ))}
    </TabBar>
  );
}
