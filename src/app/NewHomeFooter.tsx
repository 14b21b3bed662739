/*
 * Turns the tab configuration of a template type into a raised bar of tabs. A press hands the
 * tab's type, route and page props to the caller, who in turn sets the selected route.
 */
import { getTabConfig } from '#/features/home/footerTabs';
import { t } from '#/i18n/i18n';
import type { TabTarget } from '#/shell/EventEmitter';
import { useThrottled } from '#/shell/throttle';
import { TabBar } from './TabBar';
import { TabItem } from './TabItem';

interface Props {
  bottomBarHeight: number;
  /** Route of the chosen tab. */
  selectedTab: string | undefined;
  templateType: string | null;
  onChangeTab: (tab: TabTarget) => void;
}

/** The new home's tabs. */
export function NewHomeFooter({ bottomBarHeight, selectedTab, templateType, onChangeTab }: Props) {
  // One throttled function serves all tabs, so presses on different tabs share the same 500.
  const change = useThrottled(onChangeTab, 500);
  // Where a tab has matchRoutes, that list alone decides the selection; pageRoute then counts only
  // if listed.
  return (
    <TabBar isRaised bottomBarHeight={bottomBarHeight}>
      {getTabConfig(templateType).map(({ type, labelKey, icon, pageRoute, pageProps, matchRoutes, isCenter }) => (
        <TabItem
          key={type}
          label={t(labelKey)}
          icon={icon}
          isCenter={isCenter}
          isSelected={matchRoutes ? matchRoutes.some((route) => route === selectedTab) : selectedTab === pageRoute}
          onPress={() => change({ type, pageRoute, pageProps })}
        />
      ))}
    </TabBar>
  );
}
