import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Languages from 'lucide-react-native/icons/languages';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { LoginGoods } from '#/components/images/LoginGoods';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { Global } from '#/shell/Global';
import { useSelect } from '#/shell/store';

interface SelectorProps {
  currentLanguage?: { name?: string };
  onPress?: () => void;
}

function LanguageSelector({ currentLanguage, onPress }: SelectorProps) {
  const s = useStyles();
  return (
    <KivTouchableOpacity hitSlop={8} timeOut={500} style={s.pill} onPress={onPress}>
      <Picture source={Languages} size={14} color={INK} />
      <Text style={s.language}>{currentLanguage?.name}</Text>
      <Picture source={ChevronDown} size={14} color={INK} />
    </KivTouchableOpacity>
  );
}

/** The dark band at the top of the login. */
export const LoginHead = memo((props: SelectorProps) => {
  const s = useStyles();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const isWide = useColumns() > 1;
  return (
    <View style={[s.band, isWide && s.low, Global.isPosDevice && s.lowest]}>
      {!Global.isPosDevice && (
        <View pointerEvents="none" style={s.goods}>
          <LoginGoods />
        </View>
      )}
      <View style={[s.place, { paddingTop: statusBarHeight }]}>
        <LanguageSelector {...props} />
      </View>
    </View>
  );
});

/** The pill is white in both themes. */
const INK = '#262626';

const useStyles = makeStyles((c) => ({
  band: { height: 170, backgroundColor: c.ink },
  low: { height: 96 },
  lowest: { height: 70 },
  goods: { position: 'absolute', right: 0, bottom: 0, width: 194, height: 104 },
  place: { marginTop: 20, marginLeft: 24, alignItems: 'flex-start' },
  pill: {
    height: 30,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'rgba(97,0,3,0.08)',
    backgroundColor: '#FFFFFF',
  },
  language: { fontSize: 14, lineHeight: 20, color: INK },
}));
