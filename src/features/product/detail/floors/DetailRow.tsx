import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { SelectionBar } from '../../parts/SelectionBar';

interface Props {
  label: string;
  children: ReactNode;
  onPress?: () => void;
}

/** One matter of the product: its name, what holds now, and an arrow when there is more to see. */
export function DetailRow({ label, children, onPress }: Props) {
  const s = useStyles();
  const colors = useColors();
  const value = (
    <View style={s.value}>
      <View style={s.words}>{children}</View>
      {onPress && (
        <View style={s.arrow}>
          <Picture source={more_black} size={16} color={colors.text3} />
        </View>
      )}
    </View>
  );
  return (
    <View>
      <SelectionBar textLeft={label} titleStyle={s.label} firstViewStyle={s.line} rightElem={value} onClick={onPress} />
      <View style={s.divider} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  line: { minHeight: 52, alignItems: 'flex-start', paddingVertical: 14 },
  // The first of a band has none: it lies outside.
  divider: { position: 'absolute', top: 0, left: 12, right: 0, height: 1, backgroundColor: c.line },
  label: { width: 64, lineHeight: 24 },
  value: { flex: 1, flexDirection: 'row', alignItems: 'flex-start' },
  words: { flex: 1, gap: 6 },
  arrow: { height: 24, justifyContent: 'center', paddingLeft: 8 },
}));
