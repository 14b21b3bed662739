/*
 * Shows one product of a quotation as a pressable row with its picture, tagged name, price and
 * quantity, and an installation label where the line asks for one. A prototype code gets a strip
 * of its own beneath, with a control that copies it. The strip is a sibling of the pressable row
 * and not its child, so copying the code doesn't open the product.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { RowTouchable } from '#/components/button/RowTouchable';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { SPM_B, SPM_C } from '#/shell/spm';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import { TaggedName } from '../detail/floors/TaggedName';
import { jumpToProductDetail } from '../detail/jumpToProductDetail';
import type { QuotationLine } from '../quotationRecords';
import { quotationLineTags } from '../rules/lineTags';

interface Props {
  line: QuotationLine;
  /**
   * Goes both to the rules that pick the tags and along to the product page.
   */
  orderType?: number;
}

/**
 * Compared with itemType to tell the picture that the line is a service; nothing else in the row
 * depends on it.
 */
const SERVICE = 5;

/** One line of a quotation; a press opens its product. */
export function QuotedLine({ line, orderType }: Props) {
  const s = useStyles();
  // The prefix falls back to an empty text, so an imgUrl that comes without one is used as it
  // stands. Without an imgUrl the picture gets undefined and not a bare prefix, which would look
  // like an address.
  const { skuId, skuName, price, num, imgPrefix = '', imgUrl, itemType, installFlag, prototypeCode } = line;
  // Hands the quoted price along as skuPrice, so the product page is told what the quotation says.
  const open = () =>
    jumpToProductDetail({
      skuId,
      skuPrice: price,
      orderType,
      resetBusinessType: true,
      eventTrackParams: { spmB: SPM_B.ProvisionalOrderDetail, spmC: SPM_C.ProvisionalOrderDetail_Operate },
    });
  return (
    <View style={s.goods}>
      <RowTouchable style={s.line} onPress={open}>
        <GoodsPicture uri={imgUrl ? imgPrefix + imgUrl : undefined} isService={itemType === SERVICE} />
        <View style={s.words}>
          <TaggedName name={skuName} tags={quotationLineTags(line, orderType)} />
          <View style={s.sum}>
            <Price size={16} amount={numberFixTwo(price ?? 0)} />
            <Text style={[s.fontTitle14, s.fontBold]}>{times(num)}</Text>
          </View>
          {installFlag === 1 && <Text style={s.installFlag}>{t('installationServiceLabel')}</Text>}
        </View>
      </RowTouchable>
      {prototypeCode ? <PrototypeCode code={prototypeCode} /> : null}
    </View>
  );
}

/** Tells a sample from others of its kind. */
function PrototypeCode({ code }: { code: string }) {
  const s = useStyles();
  // Copies the bare code, without the label that the strip puts in front of it.
  const copy = () => copyToClipboard(code);
  return (
    <View style={s.code}>
      <Text numberOfLines={1} style={[s.fontSubtitle14, s.flex1]}>
        {t('prototypeCodeLabel') + code}
      </Text>
      <KivTouchableOpacity hitSlop={10} timeOut={500} onPress={copy}>
        <Text style={s.fontTitle14}>{t('copy')}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  goods: { paddingVertical: 12 },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minHeight: 72, gap: 4, justifyContent: 'space-between' },
  sum: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  installFlag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 6,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 20,
    color: c.deep,
    backgroundColor: c.tint,
    overflow: 'hidden',
  },
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 32,
    marginTop: 8,
    marginLeft: 84,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: c.field,
  },
}));
