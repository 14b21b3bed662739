/*
 * Sums up delivery in one row. A sample gets a fixed pick-up text, while clearance goods get their
 * way and days from the settlement in `Distribution`, with the days staff chose there laid over
 * it.
 */
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { DayLines, sendTypeText } from '../page/DeliveryFloor';
import { deliveryLines, installableKinds } from '../page/deliveryLines';
import { FloorRow } from '../page/FloorRow';
import { sendTypes } from '../page/sale';

interface Props {
  isClearance: boolean;
  onPress?: () => void;
}

/** Samples are taken along; clearance goods may be brought to the customer, on a day that is chosen. */
export function PieceDeliveryFloor({ isClearance, onPress }: Props) {
  const { orderCheck: settlement, selectLagVo, selectKivLagVo } = useSelect((state) => state.Distribution);
  const hasAddress = useSelect((state) => state.OrderSettlement.settleAddress !== null);
  // Stands below both `useSelect` calls, since hooks have to run in the same order on each render.
  if (!isClearance) return <FloorRow label={t('delivery')} value={sendTypeText(sendTypes.pickUp)} />;
  // One entry is shown as that way, two as `sendTypes.both`: ["1"] gives Number("1"), so 1. An
  // empty or missing set leaves the value undefined.
  const [way, other] = settlement?.shipmentTypeSet ?? [];
  const { smallMediumVO, largeAppliancesVO, kivLargeAppliancesVO } = settlement ?? {};
  const hasChoice = [
    smallMediumVO?.smallMediumSkuVOList,
    largeAppliancesVO?.largeAppliancesSkuVOList,
    kivLargeAppliancesVO?.kivLargeAppliancesSkuVOList,
  ].some((skus) => skus?.length);
  const choices = { selectLagVo: selectLagVo ?? {}, selectKivLagVo: selectKivLagVo ?? {}, skuBasicSpecialMap: null };
  // `deliveryLines` is given the chosen days under the spelling `VOs`, but the settlement has them
  // as `Vos`; without this copy they would not be found there.
  const days = settlement && { ...settlement, selectedSettleCalendarVOs: settlement.selectedSettleCalendarVos };
  return (
    <FloorRow
      label={t('delivery')}
      value={way === undefined ? undefined : sendTypeText(other === undefined ? Number(way) : sendTypes.both)}
      hasArrow={hasChoice}
      // Without an address, it says that one is needed.
      onPress={hasChoice || !hasAddress ? onPress : undefined}
    >
      <DayLines lines={deliveryLines(days, installableKinds(choices))} />
    </FloorRow>
  );
}
