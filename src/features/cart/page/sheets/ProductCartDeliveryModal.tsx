/*
 * Lets the customer's delivery type for one line be switched. The choice is kept locally, starts
 * from the type that the line has, and reaches the caller through `onSubmit` only on confirming.
 * Closing in another way drops it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { CartInfo, CartProduct } from '../../cartRecords';
import { deliveryTexts } from '../deliveryTypes';
import { LineSheet, Option } from './LineSheet';

interface Props {
  visible: boolean;
  onClose: () => void;
  currentSku?: CartProduct;
  cartInfos: Partial<CartInfo>;
  /** The line's own; a choice in the sheet goes before it. */
  selectedDeliveryMode?: number | null;
  onSubmit: (deliveryType: number | null) => void;
}

/** How one line gets to the customer. */
export function ProductCartDeliveryModal(props: Props) {
  // The default turns a missing type into null, the value that `onSubmit` accepts for "no type".
  const { visible, onClose, currentSku, cartInfos, selectedDeliveryMode = null, onSubmit } = props;
  const s = useCommonStyles();
  const [chosen, choose] = useState(selectedDeliveryMode);
  // Each opening, and each line, begins with what holds.
  const opening = visible ? `${currentSku?.id} ${selectedDeliveryMode}` : '';
  const [known, setKnown] = useState(opening);
  if (known !== opening) {
    setKnown(opening);
    choose(selectedDeliveryMode);
  }
  return (
    <LineSheet
      visible={visible}
      onClose={onClose}
      product={currentSku}
      imgPrefix={cartInfos.imgPrefix}
      code={t('itemCode')}
      title={t('switchDeliveryMethod')}
      onConfirm={() => {
        onSubmit(chosen);
        onClose();
      }}
    >
      <View role="radiogroup" aria-label={t('switchDeliveryMethod')} style={[s.row, { gap: 12 }]}>
        {deliveryTexts.map(({ code, text }) => {
          // Types that the line does not offer stay in the list, but disabled and never marked as
          // chosen. Without a list of available types, all are disabled.
          const isOffered = Boolean(currentSku?.availableDeliveryTypes?.includes(code));
          return (
            <Option
              key={code}
              text={isOffered ? t(text) : t('notAvailable', [t(text)])}
              isChosen={isOffered && chosen === code}
              disabled={!isOffered}
              onPress={() => choose(code)}
            />
          );
        })}
      </View>
    </LineSheet>
  );
}
