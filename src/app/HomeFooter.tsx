/*
 * Draws three tabs, left, middle and right, from a configuration chosen by edition. The marked tab
 * also decides which of its two skin pictures is looked up. A press goes through a throttle and
 * then to the caller, with the type and route of the tab; nothing moves here.
 */
import { t } from '#/i18n/i18n';
import type { TabTarget } from '#/shell/EventEmitter';
import { useThrottled } from '#/shell/throttle';
import { footMenuThemeImageInfoKeyConfig, homeFooterMenuConfig } from './homeFooterMenu';
import type { ThemeImages } from './neighbours';
import { TabBar } from './TabBar';
import { TabItem } from './TabItem';

interface Props {
  bottomBarHeight: number;
  selectedTab: string | undefined;
  currentProductAppType: keyof typeof homeFooterMenuConfig;
  unreadMessageCount: number;
  themeImageInfo: ThemeImages;
  onChangeMenu: (tab: TabTarget) => void;
}

/** Home, messages and the personal center, in the pictures of the current skin where it has them. */
export function HomeFooter(props: Props) {
  const { bottomBarHeight, selectedTab, currentProductAppType, unreadMessageCount, themeImageInfo, onChangeMenu } =
    props;
  // The three tabs share this one throttled function, so a quick press on a second tab falls under
  // the same limit.
  const change = useThrottled(onChangeMenu, 500);
  const { left, middle, right } = homeFooterMenuConfig[currentProductAppType];
  return (
    <TabBar bottomBarHeight={bottomBarHeight}>
      {[left, middle, right].map(({ type, labelKey, icon, pageRoute }) => {
        // Compared exactly: on a route that none of the three has, no tab is marked, whereas
        // ClassicMenu falls back to home.
        const isSelected = selectedTab === pageRoute;
        const { defaultKey, selectedKey } = footMenuThemeImageInfoKeyConfig[type];
        return (
          <TabItem
            key={type}
            label={t(labelKey)}
            icon={icon}
            picture={themeImageInfo[isSelected ? selectedKey : defaultKey]}
            isSelected={isSelected}
            badge={type === 'message' ? unreadMessageCount : 0}
            onPress={() => change({ type, pageRoute })}
          />
        );
      })}
    </TabBar>
  );
}
