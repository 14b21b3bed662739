/*
 * Shows one order to the warehouse as a page of facts and goods rows. The record handed over by
 * the list names the order; the detail is asked for by its number and the current shop, and the
 * two are merged before anything is drawn. Until then the page gets no application, just the
 * failure flag and a way to load again.
 */
import { useDetail } from '#/components/page/useDetail';
import { t } from '#/i18n/i18n';
import { GoodsLine } from '../GoodsLine';
import { ApplicationPage } from '../goods/ApplicationPage';
import { withDetail } from '../goods/withDetail';
import { withShop } from '../goods/withShop';
import type { PlanLine, PoPlan } from './deliveryRecords';
import { getPoPlanDetail } from './deliveryService';
import { stateOfPlan } from './planStates';

/**
 * The skuId is the row's key, so the lines of one order need different ones. A line without an
 * amount shows 0.
 */
const goodsRow = ({ skuId, skuName, completeMainPic, skuPlanNum }: PlanLine) => (
  <GoodsLine
    key={skuId}
    picture={completeMainPic ?? ''}
    code={t('itemCodeFormatted', [skuId])}
    name={skuName}
    facts={[[t('requestQuantityColon'), skuPlanNum ?? 0]]}
  />
);

/** An order to the store's warehouse. */
export default function InternalDeliveryDetailView({ plan }: { plan: PoPlan }) {
  const { poPlanNo } = plan;
  const {
    detail: loaded,
    isFailed,
    load,
  } = useDetail(() => withShop(({ id: shopId }) => getPoPlanDetail({ poPlanNo, shopId })), 'queryFailed');
  // Stays undefined until the detail has come, so the list's record is not drawn by itself.
  const detail = loaded && withDetail(plan, loaded);
  const application = detail && {
    number: detail.poPlanNo,
    state: stateOfPlan(detail.flwStatus),
    stateName: detail.flwStatusStr,
    facts: [
      [t('applicationTime'), detail.planDate],
      [t('applicant'), detail.planByName],
      [t('category'), detail.firstCategoryName],
      [t('remark'), detail.reason],
      [t('applicationRemark'), detail.approveRemark],
    ] as const,
    rows: (detail.poPlanItemDtoList ?? []).map(goodsRow),
  };
  return (
    <ApplicationPage
      title={t('internalOrderDetail')}
      application={application}
      isFailed={isFailed}
      onReload={() => void load()}
    />
  );
}
