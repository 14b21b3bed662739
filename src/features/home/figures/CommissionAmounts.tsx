/*
 * Shows a total and an amount for each reward type, with asterisks in their place until the eye is
 * pressed. One local flag governs the total, the amounts, the icon and the label, so they change
 * together.
 */
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { amountOf, type Commission, rewardTypes, totalOf } from './commission';

interface Props {
  /**
   * Shown whether or not the amounts are.
   */
  title: string;
  /**
   * May be missing or null: the total is then left to totalOf, and amountOf gets an empty object.
   */
  data?: Commission | null;
  /** At the right of the title. */
  right?: ReactNode;
}

/** What a staff member has earned. Hidden at first: customers look on. */
export function CommissionAmounts({ title, data, right }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Lives in this component alone, so amounts are hidden again whenever it is mounted anew. The
  // masks have a fixed length, 6 and 4 asterisks, and don't give away how many digits an amount
  // has.
  const [isVisible, setVisible] = useState(false);
  return (
    <View>
      <View style={s.head}>
        <Text style={s.fontSubtitle14}>{title}</Text>
        <KivTouchableOpacity
          aria-label={t(isVisible ? 'hideAmounts' : 'showAmounts')}
          isNeedTimeOut={false}
          hitSlop={10}
          onPress={() => setVisible(!isVisible)}
        >
          <Picture source={isVisible ? Eye : EyeOff} size={16} color={colors.text2} />
        </KivTouchableOpacity>
        <View style={s.flex1} />
        {right}
      </View>
      <Text style={s.total}>{isVisible ? totalOf(data) : '******'}</Text>
      <View style={s.types}>
        {rewardTypes.map(({ code, labelKey }) => (
          <View key={code} style={s.type}>
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {t(labelKey)}
            </Text>
            <Text style={s.fontTitle16}>{isVisible ? amountOf(data ?? {}, code) : '****'}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Three types fit in a row, as 3 × 33.33% stays just under 100%; a fourth wraps to the next.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  total: { marginTop: 4, fontSize: 22, lineHeight: 30, fontWeight: '600', color: c.text },
  types: { marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  type: { width: '33.33%' },
}));
