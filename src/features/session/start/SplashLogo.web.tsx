import Store from 'lucide-react-native/icons/store';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';

/** A start shorter than this goes straight to its first screen. */
const QUICK = 300;

/** A browser has no splash screen whose picture could be shown again. */
export function SplashLogo({ onLoad }: { onLoad: () => void }) {
  const s = useStyles();
  const colors = useColors();
  const [isShown, setShown] = useState(false);
  useEffect(onLoad, [onLoad]);
  useEffect(() => {
    const timer = setTimeout(setShown, QUICK, true);
    return () => clearTimeout(timer);
  }, []);
  if (!isShown) return <View style={s.logo} />;
  return (
    <View style={s.logo}>
      <Picture source={Store} size={64} color={colors.action} />
      <Text style={s.name}>Selvo</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  logo: { width: 153, height: 178, alignItems: 'center', justifyContent: 'center', gap: 12 },
  name: { fontSize: 28, lineHeight: 36, fontWeight: '600', color: c.text },
}));
