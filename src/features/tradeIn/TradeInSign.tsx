import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import { View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, px2dp, useColors } from '#/components/styles';

/** Stands for an old product of any kind, where there is no picture of it. */
export function TradeInSign({ size }: { size: number }) {
  const s = useStyles();
  const { text2 } = useColors();
  const side = px2dp(size);
  return (
    <View style={[s.ground, { width: side, height: side }]}>
      <Picture source={RefreshCw} size={32} color={text2} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  ground: { alignItems: 'center', justifyContent: 'center', borderRadius: 4, backgroundColor: c.field },
}));
