import { masterOrderStateEnum } from '#/features/order/enums';
import { quotationStateEnum } from '#/features/order/rules/quotationStates';
import { stored } from '../../core/store';
import { orders } from '../../order/data/orderBook';
import { quotationByCode } from '../../order/data/orderQuotations';
import type { Quotation } from '../../order/data/orderRecords';
import type { Piece } from '../../product/data/goodsPieces';

/** By code of a single piece: the quotation that was last made for it. */
const sales = stored<Record<string, string>>('pieceSales', () => ({}));

/** The sale that has a piece; none once it has come to nothing. */
export function saleOfPiece(code: string): Quotation | undefined {
  const quotation = quotationByCode(sales.value[code]);
  if (!quotation || quotation.state === quotationStateEnum.CANCELLED) return undefined;
  const order = quotation.orderId ? orders.find(quotation.orderId) : undefined;
  return order?.state === masterOrderStateEnum.CANCELLED ? undefined : quotation;
}

export const isPieceSold = ({ code, isSold }: Pick<Piece, 'code' | 'isSold'>): boolean =>
  isSold || saleOfPiece(code) !== undefined;

export const sellPiece = ({ code }: Piece, quotation: Quotation): void =>
  sales.change((all) => {
    all[code] = quotation.code;
  });
