/*
 * Shows the pickup codes of an order in a panel, one at a time, with tabs when there is more than
 * one. The parent owns the visibility, the chosen index and the copying; this component works out
 * the active entry from them and reports presses back. The picture, the grouped number and the
 * order number all come from that one entry, so they can't disagree.
 */
import { Image, ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { Sheet } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { labelled, t } from '#/i18n/i18n';
import type { RootState } from '#/shell/store';
import type { PickupEntry } from '../rapidRecords';

interface Props {
  visible: boolean;
  /**
   * When it is missing or empty nothing is rendered, even if visible is true.
   */
  pickupList?: readonly PickupEntry[];
  /**
   * Counts from zero. An index that the list doesn't have leads to the first entry.
   */
  activeIndex: number;
  commonModelStyles: RootState['commonModelStyles'];
  /**
   * Gets the position in pickupList, not an order number.
   */
  onSwitchTab: (index: number) => void;
  onClose: () => void;
  /**
   * Gets the order number of the active entry, not its pickup code.
   */
  onCopy: (orderId: string) => void;
}

/**
 * Puts a space after each full group of four: 1234567890 becomes 1234 5678 90. A length that
 * divides by four would end in a space, which trimEnd removes.
 */
export const inGroups = (code: string): string => code.replace(/.{4}/g, '$& ').trimEnd();

/** The codes with which an order is fetched: one for each part that it was split into. */
export function PickupCodeModal(props: Props) {
  const { visible, pickupList, activeIndex, commonModelStyles, onSwitchTab, onClose, onCopy } = props;
  const s = useStyles();
  // With two entries and index 2, left over from a longer list perhaps, the first entry is shown.
  // Only an empty or missing list leaves this undefined.
  const active = pickupList?.[activeIndex] ?? pickupList?.[0];
  if (!pickupList || !active) return null;
  const detail = (
    <Sheet title={t('rapidPickupCode')} onClose={onClose}>
      <View style={s.divider} />
      {pickupList.length > 1 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.tabs}>
          {pickupList.map(({ orderId }, index) => {
            // Compares with the active entry rather than with activeIndex, so that the first tab
            // is lit when the index has fallen back to it.
            const isOn = pickupList[index] === active;
            return (
              <KivTouchableOpacity
                key={orderId}
                role="tab"
                aria-selected={isOn}
                isNeedTimeOut={false}
                style={s.tab}
                onPress={() => onSwitchTab(index)}
              >
                <Text style={isOn ? [s.fontTitle16, s.fontBold] : s.fontSubtitle14}>
                  {t('rapidPickupTabIndex', [index + 1])}
                </Text>
                {isOn && <View style={s.underline} />}
              </KivTouchableOpacity>
            );
          })}
        </ScrollView>
      )}
      <View style={s.code}>
        <View style={s.place}>
          {active.barImage ? (
            <Image
              accessibilityLabel={t('rapidPickupCode')}
              source={{ uri: active.barImage }}
              resizeMode="contain"
              style={s.picture}
            />
          ) : null}
        </View>
        <Text selectable style={s.number}>
          {inGroups(active.goodsCode)}
        </Text>
        <View style={s.order}>
          <Text numberOfLines={1} style={[s.fontSubtitle14, s.shrink]}>
            {labelled(t('rapidInnerOrderNo')) + active.orderId}
          </Text>
          <KivTouchableOpacity hitSlop={12} onPress={() => onCopy(active.orderId)}>
            <Text style={s.fontRed14}>{t('copy')}</Text>
          </KivTouchableOpacity>
        </View>
      </View>
    </Sheet>
  );
  // The panel stays mounted while visible is false, as long as there is a code to show; closing is
  // left to the panel itself.
  return (
    <KivActionPanel
      visible={visible}
      title={t('rapidPickupCode')}
      commonModelStyles={commonModelStyles}
      detail={detail}
      onClose={onClose}
      onPressMaskClose
    />
  );
}

/**
 * The white place measures 264 by 94 with a padding of 8, which leaves 248 by 78 for a picture of
 * 240 by 78. A change to one size needs the others to follow. The place keeps its size without a
 * picture, so the number below doesn't jump between tabs.
 */
const useStyles = makeStyles((c) => ({
  divider: { height: 1, backgroundColor: c.line },
  tabs: { flexGrow: 1, justifyContent: 'center', gap: 24, paddingHorizontal: 12 },
  tab: { height: 44, justifyContent: 'center', alignItems: 'center' },
  underline: { position: 'absolute', bottom: 2, width: 24, height: 3, backgroundColor: c.mark },
  code: { alignItems: 'center', gap: 12, paddingVertical: 16, paddingHorizontal: 12 },
  // White in both themes: scanners read dark bars on light ground.
  place: { width: 264, height: 94, padding: 8, alignItems: 'center', borderRadius: 4, backgroundColor: '#FFFFFF' },
  picture: { width: 240, height: 78 },
  number: { fontSize: 20, lineHeight: 28, fontWeight: '600', letterSpacing: 2, textAlign: 'center', color: c.text },
  order: {
    maxWidth: '100%',
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  shrink: { flexShrink: 1 },
}));
