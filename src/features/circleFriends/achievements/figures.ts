import { t } from '#/i18n/i18n';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { Achievement } from './achievementService';

/** What is known: the sum and the count of sales through links, or of those to customers whom friends have sent. */
function figuresOf(isCps: boolean, achievement: Achievement) {
  const { commissionAmount, orderNum, drainageSaleAmount, drainageSaleQuantity } = achievement;
  const [amount, count] = isCps ? [commissionAmount, orderNum] : [drainageSaleAmount, drainageSaleQuantity];
  return [numberFixTwo(amount) || '--', `${count ?? ''}` || '--'] as const;
}

type Figures = ReadonlyArray<readonly [label: string, figure: string]>;

/** What one friend has brought in. */
export function friendFigures(isCps: boolean, friend: Achievement): Figures {
  const [sum, count] = figuresOf(isCps, friend);
  return [
    [t(isCps ? 'validCommissionAmount' : 'salesAmountSimple'), sum],
    [t(isCps ? 'totalValidOrders' : 'salesQuantity'), count],
  ];
}

/** What the rows below them come to. */
export function totalFigures(isCps: boolean, total: Achievement): Figures {
  const [sum, count] = figuresOf(isCps, total);
  return [
    [t(isCps ? 'totalValidCommissionAmountYuan' : 'amountYuan'), sum],
    [t(isCps ? 'validOrderQuantityPieces' : 'totalPieces'), count],
  ];
}
