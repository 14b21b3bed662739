/*
 * Turns one promotion into text, in one of three layouts. A return activity is recognized first,
 * by its label, and handed to its own component; then come single-item promotions that list their
 * prices; whatever is left shows its dates with either its gifts or its general text. The order
 * matters, since the label wins over the promotion's type.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { promotionLabelEnum, promotionTypeEnum } from '#/shell/enums';
import { times } from '#/shell/utils/amounts';
import type { Promotion } from '../detail/productRecords';
import { datesOf, isReturnActivity } from './promotions';

interface Props {
  promotion: Promotion;
}

/** What a promotion offers. */
export function PromotionContent({ promotion }: Props) {
  const s = useStyles();
  if (isReturnActivity(promotion)) return <ReturnActivity promotion={promotion} />;
  const prices = promotion.extendedInfo?.disPriceInfos;
  // An empty list of prices still counts here and leaves the place blank; without a list the
  // promotion falls through to the layout below. Dates aren't shown in this case.
  if (promotion.promType === promotionTypeEnum.singleItemPromotion && prices) {
    return (
      <View style={s.flex1}>
        {prices.map(({ promContent }) => (
          <Text key={promContent} style={s.fontTitle14}>
            {promContent}
          </Text>
        ))}
      </View>
    );
  }
  const dates = datesOf(promotion);
  // Gifts take the place of promContent: with one gift or more that text is left out, with none it
  // is all there is besides the dates.
  const gifts = promotion.giftPromInfoVos ?? [];
  return (
    <View style={s.flex1}>
      {dates !== '' && <Text style={s.fontSubtitle12}>{`${t('activityDate')}${dates}`}</Text>}
      {gifts.length === 0 && <Text style={s.fontTitle14}>{promotion.promContent}</Text>}
      {gifts.map(({ nm, num, gt }) => (
        <View key={nm} style={s.line}>
          <Text style={[s.fontTitle14, s.flex1]}>{`${gt === ATTACHMENT ? t('attachmentDes') : ''}${nm ?? ''}`}</Text>
          <Text style={[s.fontTitle14, s.fontBold]}>{times(num)}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * A gift whose gt has this value gets the word for attachments before its name, any other gt just
 * the name.
 */
const ATTACHMENT = 1;

function ReturnActivity({ promotion }: Props) {
  const s = useStyles();
  // The label alone makes a return activity, so extendedInfo may be missing; the empty object then
  // leaves each part below out or blank.
  const { activeName, activityId, remainingAmount, minItems, limitRules } = promotion.extendedInfo ?? {};
  // Decides whether what remains is worded as an amount or as stock, and whether the minimum per
  // order is told. A remaining amount of 0 is still shown, since just undefined and null are left
  // out.
  const isSet = promotion.promotionLabel === promotionLabelEnum.setReturn;
  const dates = datesOf(promotion);
  return (
    <View style={s.flex1}>
      <View style={s.line}>
        <Text style={[s.fontTitle14, s.fontBold, s.name]}>{`${activeName ?? ''}${activityId ?? ''}`}</Text>
        {remainingAmount !== undefined && remainingAmount !== null && (
          <Text style={[s.fontRed14, s.remaining]}>
            {t(isSet ? 'remainingAmount' : 'remainingStock', [remainingAmount])}
          </Text>
        )}
      </View>
      {dates !== '' && <Text style={s.fontSubtitle12}>{`${t('activityTimeDes')}${dates}`}</Text>}
      {isSet && minItems !== undefined && minItems !== null && (
        <Text style={s.fontSubtitle12}>{`${t('orderLimit')}${minItems}${t('units')}`}</Text>
      )}
      {limitRules?.map(({ limitAmount, returnAmount, quota }) => (
        <Text key={`${limitAmount} ${returnAmount}`} style={s.fontTitle14}>
          {t('cashback', [limitAmount ?? '', returnAmount ?? '', quota ?? ''])}
        </Text>
      ))}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  name: { maxWidth: '60%' },
  remaining: { maxWidth: '40%' },
}));
