import { stored } from '../../core/store';

/** A visit at which the customer's home is measured before something is installed there. */
export interface Survey {
  shopId: number;
  customerPin: string;
  skuId: string;
  /** "YYYY-MM-DD" */
  day: string;
}

export const surveys = stored<Survey[]>('surveys', () => []);

export const surveyFor = ({ customerPin, skuId }: Pick<Survey, 'customerPin' | 'skuId'>): Survey | undefined =>
  surveys.value.find((one) => one.customerPin === customerPin && one.skuId === skuId);
