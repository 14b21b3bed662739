/*
 * Slides the changeable basket up over its parent's area, with a dimmed mask behind it. It holds
 * no state of its own: the mask, the close button and the back key all call `onClose`, and the
 * parent then stops rendering it. The rows take their goods from the store.
 */
import { Pressable, ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { SlideIn } from '#/components/sheet/SlideIn';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Fade } from '#/kit/Fade';
import { useBackKey } from '#/shell/useBackKey';
import { BasketRows } from './BasketRows';

/** The basket over the results. The bar at the foot of the page stays free, for the next step. */
export function BasketSheet({ onClose }: { onClose: () => void }) {
  const s = useStyles();
  // Returning true follows the convention of React Native's back handler, where it marks the key
  // as dealt with, so that the page beneath isn't left as well.
  useBackKey(() => {
    onClose();
    return true;
  });
  // The mask comes before the sheet, so the sheet is drawn over it and presses on the sheet don't
  // close it. The mask is hidden from screen readers and keyboard focus, which have the labelled
  // close button instead.
  return (
    <View role="dialog" aria-label={t('orderGoods')} style={s.layer}>
      <Fade style={s.whole}>
        <Pressable tabIndex={-1} aria-hidden style={s.mask} onPress={onClose} />
      </Fade>
      <SlideIn style={s.sheet}>
        <View style={s.head}>
          <Text role="heading" style={[s.fontTitle18, s.fontBold]}>
            {t('orderGoods')}
          </Text>
          <KivTouchableOpacity
            aria-label={t('close')}
            isNeedTimeOut={false}
            hitSlop={12}
            style={s.close}
            onPress={onClose}
          >
            <Picture source={closeIcon} size={20} />
          </KivTouchableOpacity>
        </View>
        <ScrollView contentContainerStyle={s.rows}>
          <BasketRows />
        </ScrollView>
      </SlideIn>
    </View>
  );
}

/**
 * `layer` fills only the view that it is placed in, which is what keeps a bar outside that view
 * uncovered. In a layer 600 high the sheet takes 420 at the bottom and leaves 180 of mask to
 * press.
 */
const useStyles = makeStyles((c) => ({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, justifyContent: 'flex-end' },
  whole: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  mask: { flex: 1, backgroundColor: c.mask },
  sheet: {
    height: '70%',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: c.card,
    overflow: 'hidden',
  },
  head: { height: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 12 },
  rows: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 12, paddingBottom: 12 },
}));
