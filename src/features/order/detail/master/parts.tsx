/*
 * Holds the building blocks of the detail's cards: a frame with an optional heading, and a row
 * with a label on the left and a value on the right. The row decides for itself whether it appears
 * and whether it can be pressed, so callers can pass values that may be missing without checking
 * them.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';

/** A group of things to read. */
export function Card({ title, children }: { title?: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.card}>
      {title && (
        <Text role="heading" style={s.title}>
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

interface LineProps {
  label: string;
  value?: string | null;
  onPress?: () => void;
  /** In place of an arrow. */
  action?: string;
}

/** One thing to know about the order; nothing where it isn't known. */
export function InfoLine({ label, value, onPress, action }: LineProps) {
  const s = useStyles();
  const colors = useColors();
  // An empty string counts as unknown too, as when neither a guide nor a shop is named. A row that
  // can be pressed stays even without a value, since it is still a way to somewhere.
  if (!value && !onPress) return null;
  const content = (
    <>
      <Text style={s.label}>{label}</Text>
      <Text style={s.value}>{value}</Text>
      {action && <Text style={s.fontRed14}>{action}</Text>}
      {onPress && !action && <Picture source={more_black} size={16} color={colors.text3} />}
    </>
  );
  // The action is only a word inside the row: the whole row takes the press, and without onPress
  // nothing does.
  if (!onPress) return <View style={s.line}>{content}</View>;
  return (
    <KivTouchableOpacity timeOut={500} hitSlop={{ top: 4, bottom: 4 }} style={s.line} onPress={onPress}>
      {content}
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  card: { paddingVertical: 12, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  title: { marginBottom: 4, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  line: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6 },
  label: { minWidth: 72, fontSize: 14, lineHeight: 20, color: c.text2 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.text },
}));
