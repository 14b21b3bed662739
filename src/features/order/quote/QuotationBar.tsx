/*
 * Renders the foot of the quotation page: the price on the left and a button for each operation on
 * offer. Which operations are possible is decided elsewhere; the bar gives them a text and a
 * weight, keeps their order and reports the one pressed.
 */
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { QuotationDetail } from '../quotationRecords';
import { quotationOfferTexts } from '../rules/quotationOffers';
import type { DetailOffer } from './useQuotationOperations';

interface Props {
  price: QuotationDetail['price'];
  offers: readonly DetailOffer[];
  onPress: (offer: DetailOffer) => void;
}

/**
 * `pay` is set after the spread, so `payNow` wins over any text the shared table may have for it.
 */
const texts = { ...quotationOfferTexts, pay: 'payNow' } as const;
/** They bring the quotation to its payment. */
const nextSteps: readonly DetailOffer[] = ['submit', 'chooseVirtualAsset', 'fillInCode', 'pay'];

/** What the customer will pay, and what can be done now. */
export function QuotationBar({ price, offers, onPress }: Props) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  // With nothing to press there is no price either, but the height stays reserved, so that the
  // content above does not slide under the bottom bar of the device.
  if (!offers.length) return <View style={{ height: bottomBarHeight }} />;
  return (
    <PageFoot>
      <View style={s.flex1}>
        <Price amount={numberFixTwo(price)} />
      </View>
      {offers.map((offer) => {
        // Steps towards payment are drawn as main buttons and the others as secondary ones;
        // several main buttons can stand side by side.
        const isNext = nextSteps.includes(offer);
        return (
          <KivButton
            key={offer}
            kind={isNext ? 'main' : 'second'}
            title={t(texts[offer])}
            timeOut={500}
            contentContainerStyle={s.button}
            onPress={() => onPress(offer)}
          />
        );
      })}
    </PageFoot>
  );
}

const useStyles = makeStyles(() => ({
  button: { height: 48, paddingHorizontal: 16 },
}));
