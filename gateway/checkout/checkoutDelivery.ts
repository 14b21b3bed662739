/*
 * Answers which days the goods of a checkout can come, and saves the days and shipment types that
 * were chosen. The query builds a list of calendars for each delivery kind asked about and marks
 * one day in it, by preference the one kept in the settlement. Saving merges the choice into a
 * copy of the kept settlement, has that copy settled on trial, and refuses when the day that then
 * counts is no longer the chosen one. Kept days are filed by seller, with an empty key for the
 * store's own goods.
 */
import type { ChosenDelivery, DeliveryAnswer, DeliveryPlan, SkuShipment } from '#/features/checkout/deliveryRecords';
import { allDeliveryKinds, deliveryKinds, skusOf } from '#/features/checkout/model/deliveryKinds';
import type { SettleRequest } from '#/features/checkout/settlementRecords';
import { refused } from '../cart/cartAdd';
import type { Answer, GatewayFunctions } from '../core/types';
import { goodsBySku } from '../product/data/goods';
import { DELIVERY } from '../product/data/goodsInStore';
import { answerFor, isClosed, settlementFor, tried } from './checkout';
import { calendarsFor, type Deadline, isOffered, marked, soonest } from './data/settleDays';
import { isInstalled } from './data/settleGoods';
import { settlementAskedAbout } from './data/settlements';
import { daysIn, shipmentKey } from './settleDelivery';

interface Question {
  settleVO: DeliveryPlan & Partial<Pick<SettleRequest, 'userPin' | 'settleType' | 'locationId'>>;
  mainActivityVo?: Deadline | null;
  storeId?: string | number;
}

/**
 * Takes the second part of a location: '1-330100-5' gives 330100. Without a location the result is
 * NaN, which equals no near city, so the days from far are offered.
 */
const cityOf = (locationId = '') => Number(locationId.split('-')[1]);

/** Goods that are picked up have no days; the soonest counts until another is chosen. */
function daysFor({ settleVO, mainActivityVo, storeId = '' }: Question): DeliveryAnswer {
  const { userPin = '', settleType = 0, locationId } = settleVO;
  const kept = settlementAskedAbout({ userPin, settleType: Number(settleType) });
  const lists = allDeliveryKinds.flatMap((kind) => {
    const { goods, calendars, pieceType } = deliveryKinds[kind];
    if (!settleVO[goods]) return [];
    // A kind whose goods are all picked up still gets its entry in the answer, but with an empty
    // list of calendars.
    const delivered = skusOf(kind, settleVO[goods]).filter(({ shipmentSelect }) => shipmentSelect === DELIVERY.home);
    const hasInstallation = delivered.some(({ skuId }) => {
      const one = goodsBySku(skuId);
      return one && isInstalled(one);
    });
    // The location in the question goes before the one in the settlement, so days can be asked for
    // an address that is not chosen yet.
    const to = { cityId: cityOf(locationId ?? kept?.locationId), deadline: mainActivityVo, hasInstallation };
    const offered = delivered.length ? calendarsFor(kind, to) : [];
    const wish = kept?.days[storeId]?.find((day) => day.pieceType === pieceType);
    // A kept day holds only while the calendars still offer it. With no calendars at all `day` is
    // undefined, and nothing gets marked.
    const day = wish && isOffered(kind, offered, wish) ? wish : soonest(kind, offered)[0];
    return [[calendars, marked(kind, offered, day)]];
  });
  return { ...Object.fromEntries(lists), ...(storeId && { storeId }) };
}

interface Choice {
  settleRequestDTO: SettleRequest;
  settleCalendarRequestDTOList?: readonly ChosenDelivery[];
  settleSkuShipmentRequestDTOS?: readonly SkuShipment[];
  /** The merchant whose goods it is about; none for the store's own. */
  storeId?: string | number;
}

/** The lists hold the choices for all sellers; those of the others stay as they were. */
function save(choice: Choice): Answer {
  const { settleRequestDTO, settleCalendarRequestDTOList = [], settleSkuShipmentRequestDTOS = [], storeId } = choice;
  const kept = settlementFor(settleRequestDTO);
  if (!kept) return isClosed;
  // Checked against the trade-ins already kept, before any change is made.
  const pickedUp = settleSkuShipmentRequestDTOS.filter(({ shipmentType }) => shipmentType === DELIVERY.pickUp);
  if (pickedUp.some(({ skuUuid }) => skuUuid && kept.tradeIns[skuUuid]))
    return refused('自提商品不参加换新补贴，请先取消换新补贴');
  // A row without a shipment type is left out, so that it does not overwrite the kept one with
  // undefined.
  const shipments = Object.fromEntries(
    settleSkuShipmentRequestDTOS.flatMap((sku) =>
      sku.shipmentType === undefined ? [] : [[shipmentKey(sku), sku.shipmentType]],
    ),
  );
  const seller = String(storeId ?? '');
  // Shipment types are merged one by one, but the days of this seller are replaced as a whole: an
  // empty list clears them.
  const next = {
    ...kept,
    shipments: { ...kept.shipments, ...shipments },
    days: { ...kept.days, [seller]: settleCalendarRequestDTOList.map((day) => ({ ...day })) },
  };
  const settlement = tried(next);
  const counted = settlement && daysIn(settlement)[seller];
  // Compares by piece type: if 09:00-15:00 was chosen and the trial counts 15:00-19:00, the choice
  // is lost. A piece type that the trial does not count at all is no loss.
  const lost = next.days[seller]?.find((day) =>
    counted?.some(
      ({ pieceType, shipmentDate, shipmentTime }) =>
        pieceType === day.pieceType && (shipmentDate !== day.shipmentDate || shipmentTime !== day.shipmentTime),
    ),
  );
  if (lost) return refused(`${lost.shipmentDate} 已约满，请重新选择时间`);
  const answer = answerFor(next);
  return answer.data ? { data: { settleVO: answer.data } } : answer;
}

/** When and how the goods can come. */
export const checkoutDeliveryFunctions: GatewayFunctions = {
  'app.cart.settle.queryDeliveryInfo': (question: Question) => ({ data: daysFor(question) }),
  'app.cart.settle.submitDeliveryInfo': save,
};
