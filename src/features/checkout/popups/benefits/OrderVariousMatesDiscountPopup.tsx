/*
 * Lists partner discounts as cards and reports which one was pressed. The choice lives in the
 * caller's records: a press only passes the activity to `onSelect`, and the tick moves once a new
 * `actInfoList` comes in.
 */
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { t } from '#/i18n/i18n';
import type { DiscountActivity } from '../../benefitRecords';
import { Cards, PopupPage } from '../PopupTabs';
import { usePopupStyles } from '../styleSheet';
import { PartnerDiscount } from './PartnerDiscount';

export type Activities = readonly DiscountActivity[] | null;

interface Props {
  actInfoList?: Activities;
  onSelect?: (activity: DiscountActivity) => void;
  /**
   * Gets the very list that was passed in, so it is null or undefined when the caller had none.
   */
  onSubmit?: (activities: Activities | undefined) => void;
  onHide?: () => void;
}

/** One discount through a partner company, or none. */
export function OrderVariousMatesDiscountPopup({ actInfoList, onSelect, onSubmit, onHide }: Props) {
  const { actions } = usePopupStyles();
  return (
    <PopupFrame
      title={t('storeExclusiveDiscount')}
      onHide={onHide}
      onConfirm={() => onSubmit?.(actInfoList)}
      bodyStyle={actions}
    >
      <PopupPage>
        <Cards items={actInfoList} keyOf={({ activityId }) => activityId} empty={t('noCrossIndustryDiscount')}>
          {(activity) => <PartnerDiscount activity={activity} onSelect={onSelect} />}
        </Cards>
      </PopupPage>
    </PopupFrame>
  );
}
