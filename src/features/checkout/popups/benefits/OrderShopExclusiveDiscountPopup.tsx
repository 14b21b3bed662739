/*
 * Offers the order's discounts on a partner tab and a store tab, or on the store page alone. The
 * parent owns the list and its selection, while the popup keeps the one amount being typed. That
 * amount reaches the parent twice: when its field loses focus, and merged into the list on
 * confirming, where withAmount may refuse it instead.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import {
  ActDiscountTypeEnum,
  getShopExclusiveDialogTitleKeyByTenant,
} from '#/features/order/detail/floors/exclusiveDiscount';
import { t } from '#/i18n/i18n';
import type { DiscountActivity } from '../../benefitRecords';
import { Cards, PopupPage, PopupTabs } from '../PopupTabs';
import { usePopupStyles } from '../styleSheet';
import { ExclusiveDiscount } from './ExclusiveDiscount';
import { amountOf, isExclusive, type TypedAmount, withAmount } from './exclusiveAmount';
import type { Activities } from './OrderVariousMatesDiscountPopup';
import { PartnerDiscount } from './PartnerDiscount';

interface Props {
  actInfoList?: Activities;
  /** Leaves the discounts through partner companies out. */
  onlyExclusiveDiscountTab?: boolean;
  onSelect?: (activity: DiscountActivity) => void;
  /** An amount has been typed. */
  onChangeDiscount?: (activity: DiscountActivity) => void;
  /**
   * Gets the list with the typed amount worked in, or undefined if there was no list.
   */
  onSubmit?: (activities: Activities | undefined) => void;
  onHide?: () => void;
}

/** One discount for the order, or none: through a partner company, or granted by the store. */
export function OrderShopExclusiveDiscountPopup(props: Props) {
  const { actInfoList, onlyExclusiveDiscountTab, onSelect, onChangeDiscount, onSubmit, onHide } = props;
  const { actions } = usePopupStyles();
  // Holds one amount along with the activity it belongs to, so typing for another activity
  // replaces it.
  const [typed, setTyped] = useState<TypedAmount>();
  // Computed on the first render only, so that choosing a discount later doesn't move the starting
  // tab.
  const [startsExclusive] = useState(() => actInfoList?.some((one) => one.selected && isExclusive(one)));

  function select(activity: DiscountActivity): void {
    // Another choice begins without an amount.
    setTyped(undefined);
    onSelect?.(activity);
  }
  function confirm(): void {
    // The result carries either a refusal, which is a text key for the toast, or the activities. A
    // refusal submits nothing.
    const result = withAmount(actInfoList ?? [], typed);
    if ('refusal' in result) toast(t(result.refusal));
    else onSubmit?.(actInfoList && result.activities);
  }

  // The same id ties the typed amount to its card.
  const keyOf = ({ activityId }: DiscountActivity) => activityId;
  const exclusive = (
    <PopupPage tabLabel={t('exclusiveDiscount')}>
      <Cards items={actInfoList?.filter(isExclusive)} keyOf={keyOf} empty={t('noExclusiveDiscount')}>
        {(activity) => (
          <ExclusiveDiscount
            activity={activity}
            amount={amountOf(activity, typed) ?? ''}
            onSelect={() => select(activity)}
            onType={(discount) => setTyped({ activityId: activity.activityId, discount })}
            onTyped={() => {
              // Leaving a field in which nothing was typed reports nothing. Otherwise a copy with
              // the new discount goes out, and the activity in the list stays as it was.
              if (typed?.activityId === activity.activityId)
                onChangeDiscount?.({ ...activity, discount: typed.discount });
            }}
          />
        )}
      </Cards>
    </PopupPage>
  );
  return (
    <PopupFrame
      title={t(getShopExclusiveDialogTitleKeyByTenant())}
      onHide={onHide}
      onConfirm={confirm}
      bodyStyle={actions}
    >
      {onlyExclusiveDiscountTab ? (
        exclusive
      ) : (
        <PopupTabs start={startsExclusive ? 1 : 0}>
          <PopupPage tabLabel={t('partnerDiscount')}>
            <Cards
              items={actInfoList?.filter(
                ({ discountTypeCode }) => discountTypeCode === ActDiscountTypeEnum.variousMatesDiscount,
              )}
              keyOf={keyOf}
              empty={t('noCrossIndustryDiscount')}
            >
              {(activity) => <PartnerDiscount activity={activity} hasReason onSelect={select} />}
            </Cards>
          </PopupPage>
          {exclusive}
        </PopupTabs>
      )}
    </PopupFrame>
  );
}
