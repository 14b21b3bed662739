import type { SaleState } from '#/features/session/commonState';
import { salesSceneEnum } from '#/shell/enums';

type Scene = SaleState['salesScene'];

/** Sales of the smart-comfort services have carts of their own. */
export const handleCartBySmartComfort = <P extends object>(params: P, scene: Scene): P | (P & { cartType: string }) =>
  scene ? { ...params, cartType: salesSceneEnum[scene] } : params;

export const handleSettleParmasBySmartComfort = <P extends object>(
  params: P,
  scene: Scene,
): P | (P & { settleType: string }) => (scene ? { ...params, settleType: salesSceneEnum[scene] } : params);

type Sale = Pick<SaleState, 'salesScene'> & Partial<Pick<SaleState, 'smartOpportunityInfo' | 'smartContractInfo'>>;

/** The order in another system that the sale belongs to. */
export function getExternalOrderCode(sale: Sale): string | undefined {
  if (sale.salesScene === 'opportunitySales') return sale.smartOpportunityInfo?.externalOrderCode;
  if (sale.salesScene === 'contractSales') return sale.smartContractInfo?.externalOrderCode;
  return undefined;
}
