/*
 * Lays out the common frame of the cart's line sheets: picture, price, id and name of the product
 * on top, scrolling choices in the middle, a confirm button at the foot. The caller passes the
 * choices as children, usually built from `Option`, and keeps the chosen value itself. Nothing
 * here remembers a choice; presses go straight to the caller's handlers.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { CartProduct } from '../../cartRecords';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** The line that it is about. */
  product?: CartProduct;
  imgPrefix?: string;
  /** Stands before the sku's id. */
  code: string;
  /**
   * Serves twice, as the panel's title and as the heading above the choices. Without it the panel
   * takes the product's name and the heading is left out.
   */
  title?: string;
  children?: ReactNode;
  /** Stands beside the button. */
  foot?: ReactNode;
  /**
   * Confirming does not close the sheet by itself; the handler has to call its own `onClose`.
   */
  onConfirm: () => void;
}

/** A sheet in which something about one line is chosen. */
export function LineSheet({ visible, onClose, ...content }: Props) {
  // Takes `visible` and `onClose` for the panel and hands the rest on. `onClose` goes to the
  // content too, because the inner `Sheet` needs it as well.
  return (
    <SheetPanel visible={visible} title={content.title ?? content.product?.name ?? ''} onClose={onClose}>
      <SheetContent {...content} onClose={onClose} />
    </SheetPanel>
  );
}

function SheetContent(props: Omit<Props, 'visible'>) {
  const { product, imgPrefix = '', code, title, children, foot, onClose, onConfirm } = props;
  const s = useStyles();
  const height = useSelect((state) => state.commonModelStyles.height);
  // Passed to `Sheet` as its title, so it stays outside the scrolling part. The frame is drawn
  // even without a picture, which keeps the texts in place. Prefix and image path are joined as
  // they are, so any separator between them must be part of one of the two; the same holds for
  // `code` and the sku's id.
  const goods = (
    <View style={s.head}>
      <View style={s.frame}>
        {product?.imgUrl && (
          <VexaImage source={{ uri: imgPrefix + product.imgUrl }} resizeMode="contain" style={s.picture} />
        )}
      </View>
      <View style={s.texts}>
        <Price amount={numberFixTwo(product?.showPrice)} />
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {code + (product?.skuId ?? '')}
        </Text>
        <Text numberOfLines={1} style={s.fontTitle14}>
          {product?.name}
        </Text>
      </View>
    </View>
  );
  const button = (
    <FootButton title={t('confirm')} onPress={onConfirm}>
      {foot}
    </FootButton>
  );
  // The height is four fifths of the stored one: 800 gives 640. Only the children scroll, so the
  // product and the button stay in view when there are many choices.
  return (
    <Sheet title={goods} height={height * 0.8} foot={button} onClose={onClose}>
      <ScrollView style={s.scroll} contentContainerStyle={s.body}>
        {title && (
          <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
            {title}
          </Text>
        )}
        {children}
      </ScrollView>
    </Sheet>
  );
}

interface OptionProps {
  text?: string;
  isChosen: boolean;
  disabled?: boolean;
  /** As wide as the sheet. */
  isWide?: boolean;
  onPress: () => void;
}

/** One of the things to choose from. */
export function Option({ text, isChosen, disabled, isWide, onPress }: OptionProps) {
  const s = useStyles();
  // Later styles win in React Native, so the order matters: an option that is both chosen and
  // disabled takes its border, background and word colour from the disabled styles.
  return (
    <VexaTouchable
      role="radio"
      aria-checked={isChosen}
      disabled={disabled}
      style={[s.option, isWide && s.wide, isChosen && s.chosen, disabled && s.off]}
      onPress={onPress}
    >
      <Text numberOfLines={2} style={[s.fontTitle14, isChosen && s.chosenWord, disabled && s.offWord]}>
        {text}
      </Text>
    </VexaTouchable>
  );
}

/**
 * In a wrapping row the 40% basis puts two options side by side: at a width of 300 with a gap of
 * 12, two need 252 and a third would need 384. `flexGrow` then shares out the remaining 48, which
 * makes each 144 wide. The `wide` basis of 100% gives an option a row of its own.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', gap: 12, padding: 12, borderBottomWidth: 1, borderBottomColor: c.line },
  frame: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
  picture: { width: 64, height: 64 },
  texts: { flex: 1, justifyContent: 'space-between', paddingRight: 32 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { gap: 12, padding: 12, paddingBottom: 24 },
  option: {
    minHeight: 44,
    flexGrow: 1,
    flexBasis: '40%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: c.field,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  wide: { flexBasis: '100%', alignItems: 'flex-start' },
  chosen: { borderColor: c.action, backgroundColor: c.tint },
  chosenWord: { color: c.deep },
  off: { borderColor: c.field, backgroundColor: c.field },
  offWord: { color: c.off },
}));
