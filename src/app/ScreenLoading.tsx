import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { PlaceholderRows } from '#/components/common/Placeholder';
import { makeStyles } from '#/components/common/styles';

/** Most screens arrive sooner, and a flash of blocks would only disturb. */
const PATIENCE = 400;

/** Stands where a screen will be while its code is loaded. */
export function ScreenLoading() {
  const s = useStyles();
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLate, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return <View style={s.page}>{isLate && <PlaceholderRows />}</View>;
}

const useStyles = makeStyles((c) => ({ page: { flex: 1, paddingTop: 44, backgroundColor: c.card } }));
