import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { t } from '#/i18n/i18n';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { wob_ma_uuid } from '#/shell/miniApps';
import { dispatch, useSelect } from '#/shell/store';
import { figure, toWan } from '../../figures/figures';
import { newHomeTabTypeEnum } from '../../footerTabs';
import { useRegisterRefresh } from '../refresh';
import type { SectionProps } from '../sections';
import { Card } from './Card';
import { FigureColumns } from './FigureColumns';
import { openWob } from './openWob';

const load = () => dispatch({ type: 'NewHome/fetchDataDashboard' });
const useFigures = () => useSelect((state) => state.NewHome.dataDashboardRes)?.homepageDataDashboardRes ?? {};

/** The figures of a store: a shopkeeper's own, or those of the day for who looks after several. */
export function StoreSalesBoard(props: SectionProps) {
  const template = useSelect((state) => state.NewHome.templateType) || Global.homeTemplateType;
  return template === 'shopkeeper' ? <SimpleSalesBoard {...props} /> : <OperateDataBoard {...props} />;
}

export function OperateDataBoard({ topSpacing }: SectionProps) {
  useRegisterRefresh('operateDataBoard', { onInit: load, onRefresh: load });
  const { saleAmount, customerCnt } = useFigures();
  const { shopId, userDeptType } = useSelect((state) => state.Common.userInfo);
  const items = [
    {
      label: t('dataBoardDailySales'),
      value: toWan(saleAmount),
      onPress: () => openWob({ shopCode: shopId ?? '', targetPath: '/login' }),
    },
    {
      label: t('dataBoardDailyTraffic'),
      value: figure(customerCnt),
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
    <Card topSpacing={topSpacing || 12}>
      <FigureColumns items={items} isDivided />
    </Card>
  );
}

/** A role of the franchise store itself has no data page. */
const NO_DATA_PAGE = 2;

export function SimpleSalesBoard({ topSpacing }: SectionProps) {
  useRegisterRefresh('simpleSalesBoard', { onInit: load, onRefresh: load });
  const { saleAmount, orderCnt, dealCustomerCnt } = useFigures();
  const franchiseStoreRole = useSelect((state) => state.Common.userInfo.franchiseStoreRole);
  const openData = () =>
    EventEmitter.emit(eventNameList.switchTab, {
      type: newHomeTabTypeEnum.DATA,
      pageRoute: 'CommonMiniApp',
      pageProps: { extras: { uuid: wob_ma_uuid, targetUuid: wob_ma_uuid } },
    });
  const items = [
    { label: t('dataBoardSalesAmount'), value: figure(saleAmount) },
    { label: t('dataBoardOrderCount'), value: figure(orderCnt) },
    { label: t('dataBoardServiceCustomers'), value: figure(dealCustomerCnt) },
  ];
  return (
    <Card topSpacing={topSpacing || 12}>
      <KivTouchableOpacity disabled={franchiseStoreRole === NO_DATA_PAGE} onPress={openData}>
        <FigureColumns items={items} isDivided />
      </KivTouchableOpacity>
    </Card>
  );
}
