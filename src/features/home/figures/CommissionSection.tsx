/*
 * Shows commission amounts that can be hidden, on a surface that can be pressed as a whole. The
 * pressable ground lies beneath the content instead of around it, so the eye is no button within a
 * button. Texts let presses fall through to the ground, and the eye alone takes its own.
 */
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { type ReactNode, useState } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { amountOf, type Commission, rewardTypes, totalOf } from './commission';

interface Props {
  /**
   * Also the spoken name of the pressable ground, which has no text of its own.
   */
  title: string;
  data?: Commission | null;
  /** At the right of the title. */
  right?: ReactNode;
  /**
   * Goes on the outer view. Its background colour would be covered by the ground, which paints the
   * card colour.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Applied after the section's own total style, so it wins where both set the same property.
   */
  totalStyle?: StyleProp<TextStyle>;
  /** For a press anywhere but on the eye. */
  onPress: () => void;
}

/** What a staff member has earned. Hidden at first: customers look on. */
export function CommissionSection({ title, data, right, style, totalStyle, onPress }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Pressing the eye changes only this flag and doesn't call onPress. The head is 'box-none' for
  // that reason: it ignores touches itself but lets its children have them. With 'none' the eye
  // would be dead. Whatever is passed as right sits in a 'none' view and can't be pressed
  // separately.
  const [isVisible, setVisible] = useState(false);
  return (
    <View style={style}>
      <KivTouchableOpacity aria-label={title} style={s.ground} onPress={onPress} />
      <View pointerEvents="box-none" style={s.head}>
        <View pointerEvents="none">
          <Text style={s.fontSubtitle14}>{title}</Text>
        </View>
        <KivTouchableOpacity
          aria-label={t(isVisible ? 'hideAmounts' : 'showAmounts')}
          isNeedTimeOut={false}
          hitSlop={10}
          onPress={() => setVisible(!isVisible)}
        >
          <Picture source={isVisible ? Eye : EyeOff} size={16} color={colors.text2} />
        </KivTouchableOpacity>
        <View pointerEvents="none" style={s.right}>
          {right}
        </View>
      </View>
      <View pointerEvents="none">
        <Text style={[s.total, totalStyle]}>{isVisible ? totalOf(data) : '******'}</Text>
        <View style={s.types}>
          {rewardTypes.map(({ code, labelKey }) => (
            <View key={code} style={s.type}>
              <Text numberOfLines={1} style={s.fontSubtitle12}>
                {t(labelKey)}
              </Text>
              <Text style={s.amount}>{isVisible ? amountOf(data ?? {}, code) : '****'}</Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The ground is absolute with all four edges at 0, so it fills the section, padding included,
 * without taking up room. It must stay the first child, or it would be painted over the texts.
 */
const useStyles = makeStyles((c) => ({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  right: { flex: 1, alignItems: 'flex-end' },
  total: {
    marginTop: 4,
    fontSize: 22,
    lineHeight: 30,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: c.text,
  },
  types: { marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  type: { width: '33.33%' },
  amount: { fontSize: 16, lineHeight: 24, fontVariant: ['tabular-nums'], color: c.text },
}));
