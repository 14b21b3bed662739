/*
 * Draws one pack as a card with a pressable header, a body, and a footer with the price and the
 * cart button. Open, the body lists the goods as display rows with their attributes and presale
 * note; closed, it is a strip of pictures. The card keeps no open state of its own: presses go out
 * through callbacks and the result comes back as new props. Both forms of the body get their
 * picture addresses from the same helper.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { numberFixTwo } from '#/shell/utils';
import type { DiscountPack, SuitMember } from '../detail/productRecords';
import { ProductBaseComponent } from '../floor/ProductBaseComponent';
import { ProductDiscountImgs } from './ProductDiscountImgs';
import { attributesOf } from './packAddition';

interface Props {
  pack: DiscountPack;
  /** Counted from 1. */
  number: number;
  addrPrefix: string;
  isOpen: boolean;
  onSelect: () => void;
  onAdd: () => void;
}

/** A discount pack: what is in it, what it costs, and the way into the cart. */
export function PackCard({ pack, number, addrPrefix, isOpen, onSelect, onAdd }: Props) {
  const s = useStyles();
  const colors = useColors();
  // A pack without a list counts as empty, so the header, price and button still show.
  const goods = pack.poolList ?? [];
  // A good without a picture gives null, not the bare prefix, which would look like a real
  // address. The closed strip draws null as an empty slot; the open row turns it into undefined to
  // fit its optional url.
  const urlOf = ({ mainPic }: SuitMember) => (mainPic ? addrPrefix + mainPic : null);
  const title = `${t('discountedPackage')} ${number}`;
  return (
    <View style={s.card}>
      <KivTouchableOpacity aria-expanded={isOpen} isNeedTimeOut={false} style={s.header} onPress={onSelect}>
        <Text style={[s.fontTitle16, s.fontBold]}>{title}</Text>
        <Picture source={isOpen ? ChevronUp : ChevronDown} size={20} color={colors.text3} />
      </KivTouchableOpacity>
      {isOpen ? (
        goods.map((member) => <Member key={member.skuId} member={member} url={urlOf(member) ?? undefined} />)
      ) : (
        <View style={s.divided}>
          <ProductDiscountImgs items={goods.map((member) => ({ path: urlOf(member) }))} />
        </View>
      )}
      <View style={s.footer}>
        <View style={s.flex1}>
          <Price amount={numberFixTwo(pack.packPromotionPrice)} style={s.red} />
          <Text style={s.fontSubtitle12}>
            {t('saveDes')}
            {moneyText(pack.suitDiscount) || '--'}
          </Text>
        </View>
        <KivButton
          kind="main"
          title={t('addToCart')}
          hitSlop={4}
          contentContainerStyle={s.button}
          textStyle={s.buttonWords}
          onPress={onAdd}
        />
      </View>
    </View>
  );
}

function Member({ member, url }: { member: SuitMember; url?: string }) {
  const s = useStyles();
  // Blank values are already gone here, so the line of choices shows when at least one real value
  // is left. 白 and 大 read "白 大" after the label.
  const attributes = attributesOf(member);
  // Boolean() turns an empty arrival time into false, which React skips. Without it the bare value
  // itself would be rendered outside a Text, which React Native does not allow.
  const facts = (
    <>
      {Boolean(member.presaleArrivalTime) && (
        <Text style={s.fontSubtitle12}>
          <Text style={s.red}>{t('purchasing')}</Text>
          {t('estimate')}
          {member.presaleArrivalTime}
          {t('availableLater')}
        </Text>
      )}
      {attributes.length > 0 && <Text style={s.fontSubtitle12}>{t('selectedDes') + attributes.join(' ')}</Text>}
    </>
  );
  return (
    <View style={s.divided}>
      <ProductBaseComponent
        onlyShow
        item={{ name: member.skuName, url }}
        code={member.skuId}
        componentStyle={s.row}
        style={s.tall}
        titleStyle={s.fontBold}
        bottomViewStyle={s.nothing}
        bottomCon={facts}
      />
    </View>
  );
}

/**
 * The card clips its children, so the header and rows follow its rounded corners.
 */
const useStyles = makeStyles((c) => ({
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  header: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  divided: { borderBottomWidth: 1, borderBottomColor: c.line },
  row: { width: '100%' },
  tall: { minHeight: 96 },
  nothing: { display: 'none' },
  red: { color: c.actionText },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
  },
  button: { height: 36 },
  buttonWords: { fontSize: 14 },
}));
