/*
 * Lays out a titled block on a card ground, with room for something beside the title and any
 * content below it. It keeps no state.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { makeStyles } from '#/components/styles';

interface Props {
  title: string;
  /** Stands at the far end of the title. */
  extra?: ReactNode;
  /**
   * Applied after the band's own style, so it can replace the padding or the ground.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Without any, only the head shows.
   */
  children?: ReactNode;
}

/** What belongs together, under what it is. */
export function Band({ title, extra, style, children }: Props) {
  const s = useStyles();
  return (
    <View style={[s.band, style]}>
      <View style={s.head}>
        <Text role="heading" style={s.title}>
          {title}
        </Text>
        {extra}
      </View>
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { padding: 12, gap: 8, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
}));
