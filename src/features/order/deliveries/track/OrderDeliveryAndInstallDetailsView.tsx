/*
 * Shows the delivery and the installation of one order, each on a tab that exists only if there is
 * something to tell. Opening the page clears the store's OrderDeliveryAndInstallDetails state of
 * the former order and then dispatches the query; the page itself renders from that state. Until a
 * tab can be shown there is a placeholder while a question is under way, and after that an error
 * or a general text. Closing the page clears the result again and returns to the delivery tab.
 */
import { useEffectEvent, useLayoutEffect } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { emptyIcon1 } from '#/components/images/icons';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { BarButton } from '#/components/page/NavigationBar';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaScrollTabView } from '#/kit/VexaScrollTabView';
import { Actions } from '#/shell/Actions';
import { type Sale, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import type { TrackInfo } from '../../model/orderDeliveryService';
import type { MasterOrderDetail } from '../../orderRecords';
import { leftIcon } from '../icons';
import { CopyRow } from './CopyRow';
import { type Stage, Timeline } from './Timeline';
import { tabs } from './trackModel';

const { ScrollTabView, ScrollTabBar } = VexaScrollTabView;

interface Props {
  /** The order, out of a list or a detail. */
  item?: Pick<MasterOrderDetail, 'orderId'> &
    Partial<Pick<MasterOrderDetail, 'orderIdStr' | 'pin' | 'orderTrackInfo'>> & { userPin?: string };
}

/**
 * One filled field is enough for the tab to exist. Empty strings and an empty distributionResult
 * count as nothing.
 */
const hasDelivery = ({ distributionResDTO: delivery }: TrackInfo) =>
  Boolean(delivery?.carrierName || delivery?.logisticsOrderNo || delivery?.distributionResult?.length);
/**
 * An installInfoDTO counts as soon as it is there, even as an empty list; the tab then shows the
 * text for no data.
 */
const hasInstallation = ({ installationResDTO: installation }: TrackInfo) =>
  Boolean(installation?.installNumber || installation?.installInfoDTO);

/**
 * Storing a null result also sets asked to null in the reducer. A query still under way thereby
 * loses its claim to be the newest, and its answer is dropped.
 */
function forget({ dispatch }: Sale): void {
  dispatch({ type: 'OrderDeliveryAndInstallDetails/setTrackInfoResultDetail', trackInfoResultDetail: null });
  dispatch({ type: 'OrderDeliveryAndInstallDetails/setErrorMessage', errorMessage: null });
}

/** How the goods of an order travel, and how their installation goes on. */
export default function OrderDeliveryAndInstallDetailsView({ item }: Props) {
  const s = useStyles();
  const { trackInfoResultDetail, changeTab, errorMessage, asked } = useSelect(
    (state) => state.OrderDeliveryAndInstallDetails,
  );
  const { statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  const sale = useSale();
  const { dispatch } = sale;
  // As an effect event it reads the current item and sale though the effect below has no
  // dependencies. Forgetting has to come before the query: the other way round it would wipe the
  // new question from asked, and the answer would be ignored.
  const load = useEffectEvent(() => {
    // An answer for the last order may have come after its page had closed.
    forget(sale);
    // Without an order nothing is asked, so the page ends at the empty image.
    if (!item) return;
    // Callers hold different shapes of an order: the customer comes as pin or userPin, and
    // orderIdStr goes before orderId when it is filled.
    const payload = { userPin: item.pin || item.userPin, orderId: item.orderIdStr || item.orderId };
    void dispatch({ type: 'OrderDeliveryAndInstallDetails/getTrackInfoResultForShow', payload });
  });
  // A layout effect runs before the screen is painted, so the former order's result is cleared
  // ahead of the first paint. The empty list makes it load once per mount, not for a changed item.
  useLayoutEffect(() => load(), []);
  useRouteClosed(() => {
    forget(sale);
    dispatch({ type: 'OrderDeliveryAndInstallDetails/setChangeTab', changeTab: tabs.delivery });
  });

  // Null, for nothing loaded or a failure, and an empty answer both end as {} here, and so give no
  // tabs.
  const track = trackInfoResultDetail ?? {};
  const back = <BarButton icon={leftIcon} label={t('back')} style={s.back} onPress={() => Actions.pop()} />;
  const frame = [s.flex1, s.bgColorGray, { paddingBottom: bottomBarHeight }];
  // Delivery comes before installation, and the index arithmetic of the tab view relies on that
  // order. A half without data leaves false in the list, which the filter takes out.
  const pages = [
    hasDelivery(track) && { tab: tabs.delivery, label: t('deliveryInformation') },
    hasInstallation(track) && { tab: tabs.installation, label: t('installationInfo') },
  ].filter((page) => page !== false);
  // Covers loading, failure and an order without any track; asked tells the first from the others,
  // and errorMessage goes before the general text.
  if (!pages.length) {
    return (
      <View style={frame}>
        <View style={[s.bar, { paddingTop: statusBarHeight }]}>{back}</View>
        {asked ? (
          <PlaceholderRows count={3} />
        ) : (
          <ListEmptyImage type={emptyIcon1} text={errorMessage || t('deliveryInstallationInfoLost')} />
        )}
      </View>
    );
  }
  // The stored tab counts from 1 and the view's page from 0, so installation, 2, is page 1. That
  // holds only with both tabs there: with installation alone its page is 0, whatever changeTab
  // says, and its content is shown without comparing the tab.
  const isAlone = pages.length === 1;
  return (
    <View style={frame}>
      <View style={[s.bgColorWhite, { height: statusBarHeight }]} />
      <ScrollTabView
        key={pages.length}
        page={isAlone ? 0 : changeTab - 1}
        renderTabBar={() => (
          <ScrollTabBar
            style={s.tabs}
            tabStyle={s.tab}
            underlineStyle={s.underline}
            tabsContainerStyle={s.inTabs}
            tabsFontSize={px2dp(18)}
            tabActiveFontSize={px2dp(22)}
          />
        )}
        onChangeTab={({ i }) =>
          dispatch({
            type: 'OrderDeliveryAndInstallDetails/setChangeTab',
            changeTab: i ? tabs.installation : tabs.delivery,
          })
        }
      >
        {pages.map(({ tab, label }) => (
          <View key={tab} {...{ tabLabel: label }} style={s.flex1}>
            {(isAlone || changeTab === tab) &&
              (tab === tabs.delivery ? (
                <Delivery {...track.distributionResDTO} promiseTime={item?.orderTrackInfo?.promiseTime} />
              ) : (
                <Installation {...track.installationResDTO} />
              ))}
          </View>
        ))}
      </ScrollTabView>
      <View style={[s.floating, { top: statusBarHeight }]}>{back}</View>
    </View>
  );
}

/**
 * The promised time comes with the order that opened the page, not with the loaded track, so it
 * can be missing even when the track is complete.
 */
type DeliveryProps = NonNullable<TrackInfo['distributionResDTO']> & { promiseTime?: string };

function Delivery({ carrierName, logisticsOrderNo, distributionResult, promiseTime }: DeliveryProps) {
  const s = useStyles();
  // A group without messages keeps its title and gets an empty news list, as Timeline needs an
  // array. A missing distributionResult stays undefined, and Stages then shows the text for no
  // data.
  const stages = distributionResult?.map(({ groupTypeName, groupTypeInfoResDTO }) => ({
    title: groupTypeName,
    news: (groupTypeInfoResDTO ?? []).map(({ content, msgTime }) => ({ content, time: msgTime })),
  }));
  return (
    <ScrollView style={s.flex1} contentContainerStyle={s.page}>
      <View style={s.card}>
        <CopyRow label={t('carrier')} value={carrierName} />
        {logisticsOrderNo ? <CopyRow canCopy label={t('logisticsNumber')} value={logisticsOrderNo} /> : null}
        {promiseTime ? <CopyRow label={t('estimatedDeliveryTime')} value={promiseTime} /> : null}
      </View>
      <Stages stages={stages} />
    </ScrollView>
  );
}

function Installation({ installNumber, installInfoDTO }: NonNullable<TrackInfo['installationResDTO']>) {
  const s = useStyles();
  // Each installation entry becomes a stage of its own with exactly one piece of news, unlike a
  // delivery group, which can hold several.
  const stages = installInfoDTO?.map(({ installCodeName, installContent, installTime }) => ({
    title: installCodeName,
    news: [{ content: installContent, time: installTime }],
  }));
  return (
    <ScrollView style={s.flex1} contentContainerStyle={s.page}>
      {installNumber ? (
        <View style={s.card}>
          <CopyRow canCopy label={t('serviceNumber')} value={installNumber} />
        </View>
      ) : null}
      <Stages stages={stages} />
    </ScrollView>
  );
}

/**
 * Takes a missing list and an empty one alike, so neither caller has to check before passing its
 * stages.
 */
function Stages({ stages }: { stages?: readonly Stage[] }) {
  const s = useStyles();
  return stages?.length ? <Timeline stages={stages} /> : <Text style={s.none}>{t('noData')}</Text>;
}

/**
 * The back button floats over the tab bar at the same height of 50. The tab bar's left padding of
 * 52 keeps the first tab from starting beneath it, so these values belong together.
 */
const useStyles = makeStyles((c) => ({
  bar: { alignItems: 'flex-start', backgroundColor: c.card },
  back: { height: 44 },
  floating: { position: 'absolute', left: 0, height: 50, justifyContent: 'center' },
  tabs: { height: 50, paddingLeft: 52, backgroundColor: c.card },
  inTabs: { justifyContent: 'flex-start' },
  tab: { minWidth: 100 },
  underline: { width: 68, height: 4 },
  page: { width: '100%', maxWidth: 720, alignSelf: 'center', gap: 12, padding: 12 },
  card: { paddingVertical: 4, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  none: { paddingVertical: 32, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
}));
