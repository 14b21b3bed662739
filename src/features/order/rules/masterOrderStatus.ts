import { t } from '#/i18n/i18n';

/** An entry of the bar that narrows a list of master orders. */
interface OrderStatus {
  id: number;
  statusName: string;
  /** The states that it stands for, joined by ","; null for all. */
  statusFlag: string | null;
}

export const masterOrderStatus = (): OrderStatus[] => [
  { id: 0, statusName: t('all'), statusFlag: null },
  { id: 1, statusName: t('pendingPayment'), statusFlag: '1' },
  { id: 2, statusName: t('toBeShipped'), statusFlag: '7' },
  { id: 3, statusName: t('toBeReceivedOrPickedUp'), statusFlag: '8,9,33' },
  { id: 4, statusName: t('completed'), statusFlag: '18' },
  { id: 5, statusName: t('canceled'), statusFlag: '-100' },
];
