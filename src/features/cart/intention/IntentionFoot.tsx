/*
 * Draws the bar below the list: a box that ticks everything, the sum of what is ticked, and one
 * button. The figures arrive ready in `total` and the actions come from the list's hook; only the
 * customer's pin is read from the store. With a pin the button adds to the cart, without one it
 * starts the authorization.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { CheckMark } from '#/components/form/CheckMark';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { numberFixTwo } from '#/shell/utils/amounts';
import { AllCheckStatus, type calculateTotal } from './intentionLines';
import type { IntentionList } from './useIntentionList';

interface Props extends Pick<IntentionList, 'checkAll' | 'addCart' | 'userAuthorization'> {
  total: ReturnType<typeof calculateTotal>;
}

/** What is ticked, what it comes to, and its way into the customer's cart. */
export function IntentionFoot({ total, checkAll, addCart, userAuthorization }: Props) {
  const s = useStyles();
  // Subscribed, so the button changes as soon as a customer is set or cleared.
  const currentCpin = useSelect((state) => state.Common.currentCpin);
  // The sum is hidden at 0, but the button goes by `checkedNum`: ticked goods that cost nothing
  // can still be added.
  const { allCheckStatus, checkedTotalPrice, checkedNum } = total;
  // `notOptional` blocks the box, which differs from being merely unticked: then both flags are
  // false and a press still works.
  const isOff = allCheckStatus === AllCheckStatus.notOptional;
  const isTicked = allCheckStatus === AllCheckStatus.yes;
  return (
    <PageFoot>
      <VexaTouchable role="checkbox" aria-checked={isTicked} disabled={isOff} style={s.all} onPress={checkAll}>
        <CheckMark isTicked={isTicked} isOff={isOff} />
        <Text style={s.fontTitle14}>{t('selectedAll')}</Text>
      </VexaTouchable>
      <View style={s.sum}>
        {checkedTotalPrice !== 0 && (
          <>
            <Text style={s.fontTitle14}>{t('total')}</Text>
            <Price amount={numberFixTwo(checkedTotalPrice)} style={s.red} />
          </>
        )}
      </View>
      {currentCpin ? (
        <KivButton
          kind="main"
          title={t('addToCart')}
          disabled={checkedNum === 0}
          timeOut={500}
          contentContainerStyle={s.button}
          onPress={() => void addCart()}
        />
      ) : (
        <KivButton
          kind="main"
          title={t('userAuthorization')}
          timeOut={500}
          contentContainerStyle={s.button}
          onPress={userAuthorization}
        />
      )}
    </PageFoot>
  );
}

/**
 * `sum` takes the free width even when it is empty, which keeps the button at the right edge.
 */
const useStyles = makeStyles((c) => ({
  all: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  sum: { flex: 1, flexDirection: 'row', alignItems: 'baseline', justifyContent: 'flex-end', flexWrap: 'wrap' },
  red: { color: c.actionText },
  button: { minWidth: 100, height: 48, paddingHorizontal: 12 },
}));
