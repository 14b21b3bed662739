/*
 * Draws one quotation of a batch as a card: a heading with the name of its state, a row of
 * pictures that scrolls sideways, a button for more, and the total. The groups are flattened for
 * the pictures, so what comes with goods stands right behind them. The card keeps no state of its
 * own and loads nothing; a press on the button goes straight to the handler it was given.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { numberFixTwo } from '#/shell/utils/amounts';
import { isService, pictureOf, type ShownQuotation } from './quotationRows';

interface Props {
  title: string;
  /**
   * withGroups adds the groups that the pictures are drawn from, already in the order of their
   * classes.
   */
  quotation: ShownQuotation;
  onOpen: () => void;
}

/** What the customer is offered in one go. */
export function QuotationCard({ title, quotation, onOpen }: Props) {
  const s = useStyles();
  const { text3 } = useColors();
  // A group of goods a with the extra a+, followed by a service s, gives three pictures in the
  // order a, a+, s. Without groups the row is empty, while the heading and the total still show.
  const { stateName, totalPrice, groups } = quotation;
  return (
    <View style={s.card}>
      <View style={s.head}>
        <View>
          <Text role="heading" style={[s.fontTitle16, s.fontMedium]}>
            {title}
          </Text>
          <View style={s.underline} />
        </View>
        <Text style={s.fontSubtitle14}>{stateName}</Text>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.pictures}>
        {groups
          .flatMap(({ main, extras }) => [main, ...extras])
          .map((row, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there twice, and never change places
            <GoodsPicture key={at} uri={pictureOf(row)} isService={isService(row)} />
          ))}
      </ScrollView>
      <View style={s.foot}>
        <KivTouchableOpacity role="button" aria-label={`${title} ${t('viewMore')}`} style={s.more} onPress={onOpen}>
          <Text style={s.fontSubtitle14}>{t('viewMore')}</Text>
          <Picture source={ChevronRight} size={14} color={text3} />
        </KivTouchableOpacity>
      </View>
      <View style={s.total}>
        <Text style={s.fontTitle14}>{t('quotationTotalAmount')}</Text>
        <Price amount={numberFixTwo(totalPrice)} />
      </View>
    </View>
  );
}

/**
 * The gap of 12 stands between the four blocks of the card: head, pictures, foot and total.
 */
const useStyles = makeStyles((c) => ({
  card: { marginBottom: 12, padding: 12, gap: 12, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  underline: { width: 24, height: 3, marginTop: 2, borderRadius: 2, backgroundColor: c.action },
  pictures: { gap: 8 },
  foot: { flexDirection: 'row', justifyContent: 'flex-end' },
  more: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 2 },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
