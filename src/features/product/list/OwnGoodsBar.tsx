import ListFilter from 'lucide-react-native/icons/list-filter';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getProductIconByTenant, ProductIconKeyEnum } from '../floor/productIcons';

interface Props {
  isOn: boolean;
  onPress: () => void;
}

/** Shows only the firm's own products, or all again. */
export function OwnGoodsBar(props: Props) {
  const mark = getProductIconByTenant(ProductIconKeyEnum.QUORLA);
  return <ChoiceBar {...props} mark={mark && <Picture source={mark} size={18} />} />;
}

/** Shows only the products with a mark, or all again. */
export function ChoiceBar({ isOn, onPress, mark }: Props & { mark: ReactNode }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.place}>
      <RowTouchable aria-pressed={isOn} style={[s.bar, isOn && s.on]} onPress={onPress}>
        {isOn && <Picture source={ListFilter} size={14} color={colors.deep} />}
        <Text style={s.words}>{t(isOn ? 'following' : 'viewOnly')}</Text>
        {mark}
        <Text style={[s.words, s.flex1]}>{t('product')}</Text>
        {isOn && <Text style={s.cancel}>{t('cancel')}</Text>}
      </RowTouchable>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  place: { paddingHorizontal: 12, paddingTop: 8, paddingBottom: 4, backgroundColor: c.card },
  bar: {
    height: 36,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: c.field,
    backgroundColor: c.field,
  },
  on: { borderColor: c.action, backgroundColor: c.tint },
  words: { fontSize: 14, lineHeight: 20, color: c.text },
  cancel: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: c.deep },
}));
