/*
 * Shows a `GoodsLine` with a delete button beside it. The component holds no state: all props but
 * `onDelete` go on to the line unchanged, and taking the goods out of the choice is left to the
 * caller.
 */
import Trash from 'lucide-react-native/icons/trash-2';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { GoodsLine } from '../GoodsLine';

interface Props extends ComponentProps<typeof GoodsLine> {
  onDelete: () => void;
}

/** Goods that are chosen for an application, and the way to leave them out again. */
export function ChosenGoods({ onDelete, ...goods }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  return (
    <View style={s.row}>
      <View style={s.flex1}>
        <GoodsLine {...goods} />
      </View>
      <KivTouchableOpacity
        aria-label={`${t('delete')} ${goods.name ?? ''}`}
        isNeedTimeOut={false}
        style={s.delete}
        onPress={onDelete}
      >
        <Picture source={Trash} size={20} color={text2} />
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * The button is 44 square around an icon of 20, so 12 on each side can be pressed, too. The
 * margins of -8 let it reach into the row's upper padding and 8 past its right edge.
 */
const useStyles = makeStyles((c) => ({
  row: {
    flexDirection: 'row',
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
  delete: { width: 44, height: 44, marginTop: -8, marginRight: -8, alignItems: 'center', justifyContent: 'center' },
}));
