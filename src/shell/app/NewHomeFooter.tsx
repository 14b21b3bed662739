/*
 * Draws the tab bar of a home template, with one `TabItem` for each entry of its tab config. The
 * component keeps no selection of its own: `selectedTab` comes in from the parent, and a press
 * goes out through `onChangeTab` as a tab target.
 */
import { View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { getTabConfig } from '#/home/footerTabs';
import { t } from '#/i18n/i18n';
import type { TabTarget } from '../EventEmitter';
import { useThrottled } from '../throttle';
import { TabItem } from './TabItem';

interface Props {
  /**
   * Becomes padding below the tabs, so the bar's background fills that strip too.
   */
  bottomBarHeight: number;
  /** Route of the chosen tab. */
  selectedTab: string | undefined;
  templateType: string | null;
  onChangeTab: (tab: TabTarget) => void;
}

/** The new home's tabs. */
export function NewHomeFooter({ bottomBarHeight, selectedTab, templateType, onChangeTab }: Props) {
  const s = useStyles();
  // All tabs share this one throttled callback rather than having one each.
  const change = useThrottled(onChangeTab, 500);
  return (
    <View role="tablist" style={[s.footer, { paddingBottom: bottomBarHeight }]}>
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
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  footer: {
    flexDirection: 'row',
    justifyContent: 'center',
    backgroundColor: c.card,
    boxShadow: '0 -4px 8px rgba(0,0,0,0.08)',
  },
}));
