/*
 * Shows a scrollable panel of identifiers for testers, with a field on top that sets the address
 * of a mini-app to debug. Values come partly from the store and partly from Global, and a2 and the
 * token pass through mask before they are drawn.
 */
import { ScrollView, Text, TextInput, View } from 'react-native';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';

/** Enough to compare with a log, too little to sign in with. */
const mask = (secret = '') => (secret.length > 12 ? `${secret.slice(0, 4)}…${secret.slice(-4)}` : secret && '…');

/** What developers ask testers for. */
export function DebugInfo() {
  const s = useStyles();
  const colors = useColors();
  // The field falls back to an empty text to stay controlled while no address is set, and each
  // edit goes straight to the store.
  const debugUri = useSelect((state) => state.miniApp.debugUri);
  // Sixteen characters such as abcdefgh12345678 are masked as abcd…5678, while twelve or fewer
  // become a bare ellipsis.
  const { pin, a2 } = useSelect((state) => state.login.loginInfo);
  const customerPin = useSelect((state) => state.Common.customerInfo.pin);
  return (
    <ScrollView style={s.panel}>
      <View style={s.line}>
        <Text style={s.name}>{t('debugLightApp')}</Text>
        <TextInput
          aria-label={t('debugLightApp')}
          placeholder={t('enterDebugUri')}
          placeholderTextColor={colors.text2}
          autoCapitalize="none"
          style={s.field}
          value={debugUri ?? ''}
          onChangeText={(uri) => dispatch({ type: 'miniApp/setDebugMiniApp', payload: { uri } })}
        />
      </View>
      <Line name={t('isPosDevice')} value={String(Global.isPosDevice)} />
      <Line name="pin" value={pin} canCopy />
      <Line name="a2" value={mask(a2)} />
      <Line name="token" value={mask(Global.token)} />
      <Line name={t('orderPin')} value={customerPin} canCopy />
      <Line name={t('deviceIDSimple')} value={Global.deviceId} canCopy />
    </ScrollView>
  );
}

/**
 * Without canCopy the text can't be selected, which is how the masked values are passed.
 */
function Line({ name, value, canCopy }: { name: string; value?: string; canCopy?: boolean }) {
  const s = useStyles();
  return (
    <View style={s.line}>
      <Text style={s.name}>{name}</Text>
      <Text selectable={canCopy} style={s.value}>
        {value}
      </Text>
    </View>
  );
}

/**
 * The fixed height with flexGrow 0 keeps the panel from filling the page, so longer content
 * scrolls inside it.
 */
const useStyles = makeStyles((c) => ({
  panel: { height: 200, flexGrow: 0, paddingHorizontal: 12, backgroundColor: c.card },
  line: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { width: 112, fontSize: 14, lineHeight: 20, color: c.text2 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
  field: { flex: 1, minWidth: 0, height: 36, fontSize: 14, color: c.text },
}));
