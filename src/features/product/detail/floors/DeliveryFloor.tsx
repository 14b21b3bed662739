/*
 * Shows the region the product goes to and, below it, a radio group of the delivery modes. A press
 * on a mode marks nothing by itself: it has the product loaded again with that code, and the mark
 * moves once the detail names another mode. Until then the row that was pressed shows a spinner.
 */
import Store from 'lucide-react-native/icons/store';
import Truck from 'lucide-react-native/icons/truck';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import { useSelect } from '#/shell/store';
import { type DeliveryMode, deliveryMode, deliveryModesOf } from '../deliveryModes';
import { useDetailState } from '../useDetailState';
import type { Product } from '../useProduct';
import { DetailRow } from './DetailRow';

/**
 * Keyed by the mode codes, so a new code in `deliveryMode` needs an icon here too.
 */
const icons = { [deliveryMode.storePickUp]: Store, [deliveryMode.deliveryHome]: Truck };

interface RowProps {
  mode: DeliveryMode;
  isAwaited: boolean;
  onPress: () => void;
}

/**
 * A disabled row stays visible, with its name wrapped in the text for what isn't available. A
 * press on the selected row is dropped, since it would load the same product again.
 */
function ModeRow({ mode: { code, text, disabled, isSelected }, isAwaited, onPress }: RowProps) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity
      role="radio"
      aria-checked={isSelected}
      disabled={disabled}
      isNeedTimeOut={false}
      style={s.mode}
      onPress={() => !isSelected && onPress()}
    >
      <Picture source={icons[code]} size={20} color={disabled ? colors.off : colors.text} />
      <View style={s.line}>
        <Text numberOfLines={1} style={[s.fontTitle16, s.flex1, disabled && s.faint]}>
          {disabled ? t('notAvailable', [t(text)]) : t(text)}
        </Text>
        {isAwaited ? (
          <VexaLoadingView color={colors.text3} />
        ) : (
          <CheckMark isTicked={isSelected} isOff={disabled} style={disabled && s.faintMark} />
        )}
      </View>
    </KivTouchableOpacity>
  );
}

/** Where the product goes, and how. */
export function DeliveryFloor({ product, onAreaPress }: { product: Product; onAreaPress: () => void }) {
  const s = useStyles();
  const { detail, wishedDelivery, initProduct } = product;
  const region = useSelect((state) => state.Common.regionalAddress);
  // Only the value 1 counts as loading. If home was wished for while pick-up is still selected,
  // the spinner stands at home until the load ends or home becomes the selected mode.
  const isLoading = useDetailState((state) => state.productDetailLoading) === 1;
  // Empty names are dropped before joining, so that no double spaces arise; if none is left, the
  // row asks for a choice.
  const names = [region.provinceName, region.cityName, region.countyName, region.townName].filter(Boolean);
  return (
    <View style={s.bgColorWhite}>
      <DetailRow label={t('deliveryLabel')} onPress={onAreaPress}>
        <Text numberOfLines={1} style={s.fontTitle16}>
          {names.join(' ') || t('pleaseSelect')}
        </Text>
      </DetailRow>
      <View role="radiogroup" aria-label={t('deliveryMode')}>
        {deliveryModesOf(detail).map((mode) => (
          <ModeRow
            key={mode.code}
            mode={mode}
            isAwaited={isLoading && !mode.isSelected && wishedDelivery === mode.code}
            onPress={() => void initProduct(detail.skuId ?? '', mode.code)}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The line above a mode belongs to `line`, not to `mode`, so it begins after the icon instead of
 * running beneath it.
 */
const useStyles = makeStyles((c) => ({
  mode: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12 },
  line: {
    flex: 1,
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingRight: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  faint: { color: c.text2 },
  faintMark: { borderColor: c.line },
}));
