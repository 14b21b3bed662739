import type { BindMethod, MainLine, MainOrder, SelectedLine } from './bindingRecords';

/** What tells a line from the others of its order. */
export const identityOf = ({ skuCode, skuUuid }: MainLine, bindMethod: BindMethod): string | undefined =>
  bindMethod === 'phone' ? skuCode : skuUuid;

export function pictureOf({ imgUrl, imagePrefix = '' }: MainLine & Pick<MainOrder, 'imagePrefix'>, by: BindMethod) {
  return imgUrl && by !== 'phone' ? imagePrefix + imgUrl : imgUrl || undefined;
}

/** An order as its card shows it, with its lines ready to be chosen. */
export function readOrder(order: MainOrder, bindMethod: BindMethod) {
  const isOfOther = bindMethod === 'phone';
  const { bizCode, imagePrefix } = order;
  const orderNo = (isOfOther ? order.dispatcherOrderSN : order.orderIdStr) ?? '';
  const payTime = isOfOther ? order.payTime : order.orderPayTime;
  const lines: readonly MainLine[] = isOfOther ? [order] : (order.customerOrderSubs ?? []);
  const chosen = (line: MainLine): SelectedLine => ({ ...line, orderNo, payTime, bizCode, imagePrefix });
  return { orderNo, payTime, lines, chosen };
}

export const isSameLine = (one: SelectedLine, other: SelectedLine, bindMethod: BindMethod): boolean =>
  one.orderNo === other.orderNo && identityOf(one, bindMethod) === identityOf(other, bindMethod);

/** A pressed line comes in or goes out. */
export const toggleLine = (
  selected: readonly SelectedLine[],
  line: SelectedLine,
  bindMethod: BindMethod,
): readonly SelectedLine[] => {
  const rest = selected.filter((one) => !isSameLine(one, line, bindMethod));
  return rest.length < selected.length ? rest : [...selected, line];
};

/** All lines of an order come in, or go out when all were in. */
export function toggleOrder(
  selected: readonly SelectedLine[],
  lines: readonly SelectedLine[],
  bindMethod: BindMethod,
): readonly SelectedLine[] {
  const missing = lines.filter((line) => !selected.some((one) => isSameLine(one, line, bindMethod)));
  if (missing.length) return [...selected, ...missing];
  return selected.filter((one) => !lines.some((line) => isSameLine(one, line, bindMethod)));
}
