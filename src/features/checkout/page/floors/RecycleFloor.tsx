/*
 * Offers to take back the customer's old goods, with a switch and, while that is on, a checkbox
 * for the terms. Both values live in the page's choices, not in this component. Flipping the
 * switch clears the agreement, and switching on also opens the terms page, whose confirmation
 * ticks the box. Nothing is drawn unless isRecycleOffered accepts the order check.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { Switch } from '#/components/form/Switch';
import { makeStyles } from '#/components/styles';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { useCheckoutPage } from '../CheckoutContext';
import { isRecycleOffered } from '../submit/orderRequest';
import { useCheckout } from '../useCheckout';

/**
 * Both values are truthy, so recycleFlag has to be compared with ON or OFF and never tested by
 * itself.
 */
const [ON, OFF] = [1, 2] as const;

/** Whether the customer's old goods are taken back, which has terms of its own. */
export function RecycleFloor() {
  const s = useStyles();
  const { choices, choose } = useCheckoutPage();
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  if (!isRecycleOffered(settlement)) return null;
  const { recycleFlag, isTermsAgreed } = choices;
  // Used by the switch and by the link in the text. Terms that are missing are passed on as empty
  // text.
  const openTerms = () =>
    openPage('RecycleAgreementPage', {
      htmlContent: settlement?.recycleSpecificationVo?.tradeinAgreement ?? '',
      // Runs when the terms page confirms, and passes on just the one field that changes.
      onConfirm: () => choose({ isTermsAgreed: true }),
    });
  function toggle(): void {
    // The flag and the agreement change in one call, so an agreement given before the switch was
    // flipped does not carry over to the next time.
    choose({ recycleFlag: recycleFlag === ON ? OFF : ON, isTermsAgreed: false });
    // recycleFlag still holds the value from this render. Going from 2 to 1, choose is given 1
    // while this line still sees 2, so the terms open on switching on and not on switching off.
    if (recycleFlag === OFF) openTerms();
  }
  return (
    <View style={s.band}>
      <View style={s.rowJustifyLeftRightCenter}>
        <Text style={[s.fontRed16, s.fontBold]}>{t('recycleServiceTitle')}</Text>
        <Switch
          aria-label={t('recycleServiceTitle')}
          width={40}
          height={20}
          value={recycleFlag === ON}
          onChange={toggle}
        />
      </View>
      {recycleFlag === ON && (
        <View style={s.terms}>
          <KivTouchableOpacity
            role="checkbox"
            aria-checked={isTermsAgreed}
            aria-label={`${t('recycleServiceTermsCheckboxTips')} ${t('recycleServiceTermsLink')}`}
            timeOut={300}
            hitSlop={12}
            onPress={() => choose({ isTermsAgreed: !isTermsAgreed })}
          >
            <CheckMark isTicked={isTermsAgreed} />
          </KivTouchableOpacity>
          <Text style={[s.fontTitle14, s.flex1]}>
            {`${t('recycleServiceTermsCheckboxTips')} `}
            <Text role="link" style={s.fontRed14} onPress={openTerms}>
              {t('recycleServiceTermsLink')}
            </Text>
          </Text>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { gap: 12, marginBottom: 12, padding: 12, backgroundColor: c.card },
  terms: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 4,
    backgroundColor: c.tint,
  },
}));
