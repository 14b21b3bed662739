/*
 * Lets the user pick one merchant from a sheet of radio rows. A press on a row only moves the
 * tick, which is held in Choice; the caller hears of it when the button confirms. Closing the
 * sheet passes nothing on, so a pick that wasn't confirmed has no effect outside.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { makeStyles } from '#/components/styles';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import { getMerchantOptions } from './rapidEnums';
import type { Merchant } from './rapidRecords';

interface Props {
  visible: boolean;
  merchantList: readonly Merchant[];
  /**
   * Compared with the ids of the options to place the tick; a null is matched like any other
   * value.
   */
  currentMerchantId: string | null;
  onClose: () => void;
  /**
   * Gets the ticked id, even if it hasn't changed. The sheet doesn't close itself here, so that is
   * up to the caller.
   */
  onConfirm: (merchantId: string | null) => void;
}

/** Whose orders the list shows. */
export function MerchantSheet({ visible, onClose, ...choice }: Props) {
  return (
    <DetailSheet title={t('rapidSelectMerchant')} visible={visible} onClose={onClose}>
      <Choice {...choice} />
    </DetailSheet>
  );
}

/** Begins with the merchant on show whenever it opens. */
function Choice({ merchantList, currentMerchantId, onConfirm }: Omit<Props, 'visible' | 'onClose'>) {
  const s = useStyles();
  // The prop is read when Choice mounts; a later change to it doesn't move the tick.
  const [pending, setPending] = useState(currentMerchantId);
  return (
    <View>
      {getMerchantOptions(merchantList).map(({ channelMerchantId: id, channelMerchantName }, at) => (
        <KivTouchableOpacity
          key={id}
          role="radio"
          aria-checked={id === pending}
          isNeedTimeOut={false}
          style={[s.row, at > 0 && s.borderT_lightGray]}
          onPress={() => setPending(id)}
        >
          <Text numberOfLines={1} style={[id === pending ? [s.fontRed16, s.fontMedium] : s.fontTitle16, s.flex1]}>
            {channelMerchantName}
          </Text>
          <CheckMark isTicked={id === pending} />
        </KivTouchableOpacity>
      ))}
      <KivButton kind="main" title={t('confirm')} contentContainerStyle={s.button} onPress={() => onConfirm(pending)} />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { height: 44, marginTop: 16 },
}));
