/*
 * Chooses between two boards by the template of the home and fills the same row of columns from
 * the same dashboard answer. For a shopkeeper the card as a whole is one button that switches to
 * the data tab; for other templates each figure opens its own page of the data mini-app.
 */
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { t } from '#/i18n/i18n';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { wob_ma_uuid } from '#/shell/miniApps';
import { useSelect } from '#/shell/store';
import { figure, toWan } from '../../figures/figures';
import { newHomeTabTypeEnum } from '../../footerTabs';
import type { SectionProps } from '../sectionProps';
import { Card } from './Card';
import { FigureColumns } from './FigureColumns';
import { openWob } from './openWob';
import { useDashboard } from './useDashboard';

/** The figures of a store: a shopkeeper's own, or those of the day for who looks after several. */
export function StoreSalesBoard(props: SectionProps) {
  // With || an empty template in the store also falls back to the global one, which ?? would not
  // do.
  const template = useSelect((state) => state.NewHome.templateType) || Global.homeTemplateType;
  return template === 'shopkeeper' ? <SimpleSalesBoard {...props} /> : <OperateDataBoard {...props} />;
}

/**
 * Each of the two boards loads under its own section key.
 */
function OperateDataBoard({ topSpacing }: SectionProps) {
  const { dashboard, isLoading } = useDashboard('operateDataBoard');
  const { saleAmount, customerCnt } = dashboard?.homepageDataDashboardRes ?? {};
  const { shopId, userDeptType } = useSelect((state) => state.Common.userInfo);
  const items = [
    {
      label: t('dataBoardDailySales'),
      value: toWan(saleAmount),
      // Sales open for the user's own shop, with '' when there is none.
      onPress: () => openWob({ shopCode: shopId ?? '', targetPath: '/login' }),
    },
    {
      label: t('dataBoardDailyTraffic'),
      value: figure(customerCnt),
      // Traffic is asked for by user type and department instead of by shop code.
      onPress: () =>
        openWob({
          userType: 'kiv',
          targetPath: '/manageTopics/customerFlow',
          userDeptType,
          queryDefaultRoute: 'managerPlus',
        }),
    },
  ];
  return (
    <Card topSpacing={topSpacing}>
      <FigureColumns items={items} isLoading={isLoading} isDivided />
    </Card>
  );
}

/** A role of the franchise store itself has no data page. */
const NO_DATA_PAGE = 2;

function SimpleSalesBoard({ topSpacing }: SectionProps) {
  const { dashboard, isLoading } = useDashboard('simpleSalesBoard');
  const { saleAmount, orderCnt, dealCustomerCnt } = dashboard?.homepageDataDashboardRes ?? {};
  const franchiseStoreRole = useSelect((state) => state.Common.userInfo.franchiseStoreRole);
  // Emits an event for the tab bar instead of opening a page here, and names the page that the tab
  // is to show.
  const openData = () =>
    EventEmitter.emit(eventNameList.switchTab, {
      type: newHomeTabTypeEnum.DATA,
      pageRoute: 'CommonMiniApp',
      pageProps: { extras: { uuid: wob_ma_uuid, targetUuid: wob_ma_uuid } },
    });
  // The items have no handler of their own, so the touchable around them gets the press. Amounts
  // are shown in full here: 123456 stays '123456', where the other board would show 12.35.
  const items = [
    { label: t('dataBoardSalesAmount'), value: figure(saleAmount) },
    { label: t('dataBoardOrderCount'), value: figure(orderCnt) },
    { label: t('dataBoardServiceCustomers'), value: figure(dealCustomerCnt) },
  ];
  return (
    <Card topSpacing={topSpacing}>
      <KivTouchableOpacity activeOpacity={0.8} disabled={franchiseStoreRole === NO_DATA_PAGE} onPress={openData}>
        <FigureColumns items={items} isLoading={isLoading} isDivided />
      </KivTouchableOpacity>
    </Card>
  );
}
