/*
 * Puts together a home from a store's figures, a banner, the message card and favourites on the
 * left and the menu groups on the right. useEditionHome starts the loads and hands back the
 * refresh and waiting state for the frame, the figures and the messages. The figures themselves
 * don't pass through that hook: StoreFigures reads them from the store, from the slice that the
 * hook's request is addressed to.
 */
import { View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { Favourites } from '../classic/Favourites';
import { HomeBanner } from '../classic/HomeBanner';
import { MenuGroups } from '../classic/MenuGroups';
import { openMenu } from '../classic/openMenu';
import { figure } from '../figures/figures';
import { NewMessages } from '../MessageCard';
import { useMenuSections } from '../menuSections';
import { FigureColumns } from '../newHome/boards/FigureColumns';
import { OperateBanner } from './banners';
import { Columns, EditionFrame } from './EditionFrame';
import { useEditionHome } from './useEditionHome';

/** The home of those who look after the stores: how the store does, and their tools. */
export default function OperateHomeView() {
  const s = useStyles();
  // The name picks both the slice that is read and the action sent, here
  // OperateHomeView/getHomeDataInfo, so it must stay the same as the slice StoreFigures selects.
  // Without 'figures' in the list isWaiting would never be true.
  const home = useEditionHome('OperateHomeView', ['tools', 'figures', 'weather']);
  const sections = useMenuSections();
  return (
    <EditionFrame hasFixedHead refreshing={home.refreshing} onRefresh={home.refresh}>
      <Columns
        left={
          <>
            <StoreFigures isWaiting={home.isWaiting} />
            <HomeBanner bannerImg={OperateBanner} style={s.banner} />
            <NewMessages unreadMessageNotice={home.unreadMessageNotice} isWaiting={home.isWaiting} />
            <Favourites style={s.favourites} onPress={openMenu} onReload={home.loadTools} />
          </>
        }
        right={sections.length > 0 && <MenuGroups sections={sections} style={s.menus} onPress={openMenu} />}
      />
    </EditionFrame>
  );
}

/** The store's month, and how many came today. */
function StoreFigures({ isWaiting }: { isWaiting: boolean }) {
  const s = useStyles();
  const { monthlyPerformance, customerTraffic } = useSelect((state) => state.OperateHomeView);
  // While waiting the card stays, to show its loading state. Once the wait is over it goes if
  // neither part came; with only one of them, all three columns still show and the absent values
  // reach figure as undefined.
  if (!isWaiting && !monthlyPerformance && !customerTraffic) return null;
  const items = [
    { label: t('performanceGmvTitle'), value: figure(monthlyPerformance?.gmvSaleReal) },
    { label: t('performanceCompletion'), value: figure(monthlyPerformance?.gmvCompletionRate) },
    { label: t('dataBoardDailyTraffic'), value: figure(customerTraffic?.customerCnt) },
  ];
  return (
    <View style={s.figures}>
      <FigureColumns items={items} isLoading={isWaiting} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  figures: { marginTop: 8, marginHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  banner: { marginTop: 12 },
  favourites: { marginTop: 12, marginHorizontal: 12 },
  menus: { marginHorizontal: 12 },
}));
