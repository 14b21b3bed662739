import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaLoadingView } from '#/kit/VexaLoadingView';

/** A code is being looked up. It brings its own ground: what the camera sees may have any colour. */
export function LookUpSign() {
  const s = useStyles();
  return (
    <View style={s.box}>
      <VexaLoadingView color="white" />
      <Text style={s.fontWhite14}>{t('loadingEllipsis')}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  box: { padding: 16, gap: 8, alignItems: 'center', borderRadius: 8, backgroundColor: '#302E2E' },
}));
