/*
 * Frames the goods of an order in a card with a heading, the total and, if asked for, a control to
 * fold some of them away. It keeps no state: the caller owns isExpanded, picks the children to
 * match and words the control.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Card } from '../detail/master/parts';

interface Props {
  /**
   * Given by the caller and not counted from the children, so the total can stay the same while
   * some goods are folded away.
   */
  count: number;
  children: ReactNode;
  /** Without it nothing is folded away. */
  toggle?: { isExpanded: boolean; text: string; onPress: () => void };
}

/** The goods of an order, some of which fold away. */
export function GoodsList({ count, children, toggle }: Props) {
  const s = useStyles();
  // The icon takes its colour as a prop, so it is read here and not from a style.
  const { text2 } = useColors();
  return (
    <Card>
      <View style={s.rowJustifyLeftRightCenter}>
        <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
          {t('itemInfo')}
        </Text>
        <Text style={s.fontSubtitle14}>{t('totalItems', [count])}</Text>
      </View>
      {children}
      {toggle && (
        <KivTouchableOpacity
          aria-expanded={toggle.isExpanded}
          isNeedTimeOut={false}
          style={s.toggle}
          onPress={toggle.onPress}
        >
          <Text style={s.fontSubtitle14}>{toggle.text}</Text>
          <Picture source={toggle.isExpanded ? ChevronUp : ChevronDown} size={16} color={text2} />
        </KivTouchableOpacity>
      )}
    </Card>
  );
}

const useStyles = makeStyles(() => ({
  toggle: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
}));
