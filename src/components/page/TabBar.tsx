import type { ReactNode } from 'react';
import { ScrollTabBar } from '#/kit/ScrollTabBar';
import { makeStyles } from '../styles';
import { useColumns } from '../useColumns';

/** The tabs above the pages of a tab view, in the place of `ListTabs`. */
export function TabBar() {
  const s = useStyles();
  const isWide = useColumns() > 1;
  return <ScrollTabBar style={s.bgColorWhite} tabsContainerStyle={[s.tabs, isWide && s.ph12]} tabStyle={s.tab} />;
}

/** One of these pages, with the title of its tab. */
export const TabPage = ({ children }: { tabLabel: string; children: ReactNode }) => children;

const useStyles = makeStyles(() => ({ tabs: { justifyContent: 'flex-start' }, tab: { paddingHorizontal: 12 } }));
