import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/common/KivDialog';
import { KivInputItem } from '#/components/common/KivInputItem';
import { toast } from '#/components/common/KivToast';
import { makeStyles, useColors } from '#/components/common/styles';
import { KivMainUtil } from '#/host/KivMainUtil';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { dispatch } from '#/shell/store';
import type { Alone } from '#/shell/useAlone';
import { formatInputNumber, numberFixTwo } from '#/shell/utils/amounts';
import type { CartOwner, CartProduct } from '../records';
import { judgePrice } from './bargain';

interface Props {
  currentSku: CartProduct;
  owner: () => CartOwner;
  alone: Alone;
  onClose: () => void;
}

/** Another price for one line, as far as the store may go. */
export function BargainDialog({ currentSku, owner, alone, onClose }: Props) {
  const s = useStyles();
  const colors = useColors();
  const [discussionPrice, setDiscussionPrice] = useState('');
  const { depth } = judgePrice(discussionPrice, currentSku);
  useEffect(() => {
    // The dialog keeps clear of the keyboard by itself.
    KivMainUtil.setKeyboardManagerEnable(false);
    return () => KivMainUtil.setKeyboardManagerEnable(true);
  }, []);

  function isAllowed(): boolean {
    const { refusal, limit, duration, keepsPrice } = judgePrice(discussionPrice, currentSku);
    if (!refusal) return true;
    toast(t(refusal, limit === undefined ? undefined : [limit]), duration);
    if (!keepsPrice) setDiscussionPrice('');
    return false;
  }
  const commitPriceChange = (): Promise<void> =>
    alone(async () => {
      const { id, changedPromotionId } = currentSku;
      if (!discussionPrice || !changedPromotionId) return onClose();
      if (!isAllowed()) return;
      await dispatch({
        type: 'ProductCart/changePriceWithCart',
        params: { ...owner(), skuPrimaryId: id, changedPromotionId, price: discussionPrice },
        callBack(isChanged) {
          if (!isChanged) void dispatch({ type: 'ProductCart/getCartInfo', params: owner() });
          onClose();
        },
      });
    });

  const sign = getCurrencySymbolByTenant();
  const amount = (value: CartProduct['price']) => sign + (numberFixTwo(value) || '--');
  return (
    <KivDialog
      show
      onFocusUp
      titleText={t('negotiate')}
      contentElement={
        <View style={s.body}>
          <Text numberOfLines={1} style={[s.fontSubtitle14, s.textCenter]}>
            {currentSku.name}
          </Text>
          <KivInputItem
            autoFocus
            type="decimal-pad"
            aria-label={t('negotiate')}
            placeholder={t('negotiationRange', [amount(currentSku.lowPrice), amount(currentSku.highPrice)])}
            placeholderTextColorCss={colors.text2}
            inputStyleCss={s.input}
            value={discussionPrice}
            maxLength={12}
            onChange={(text) => setDiscussionPrice(formatInputNumber(text))}
          />
          <Text aria-live="polite" style={s.fontSubtitle14}>{`${t('negotiationDepth')}${depth ?? '--'}`}</Text>
        </View>
      }
      onClose={onClose}
      onConfirm={() => void commitPriceChange()}
    />
  );
}

const useStyles = makeStyles(() => ({
  body: { flex: 1, gap: 8 },
  // The line below tells where the focus is.
  input: { outlineWidth: 0 },
}));
