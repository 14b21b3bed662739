/*
 * Puts a cancel and a confirm button of equal width side by side. While loading, the pair is
 * dimmed and both handlers do nothing, so a running request can't be sent twice or cancelled from
 * here.
 */
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  confirmText: string;
  /** Nothing can be pressed meanwhile. */
  loading: boolean;
  onClose: () => void;
  onConfirm: () => void;
}

/** At the foot of a dialog. */
export function DialogButtons({ confirmText, loading, onClose, onConfirm }: Props) {
  // The buttons aren't disabled as such: the test of loading inside each onPress is what holds
  // them back, and the opacity only shows it.
  const s = useStyles();
  return (
    <View style={[s.buttons, loading && s.dim]}>
      <KivButton
        kind="second"
        title={t('cancel')}
        style={s.flex1}
        contentContainerStyle={[s.button, s.borderAllRed]}
        textStyle={s.fontRed16}
        onPress={() => !loading && onClose()}
      />
      <KivButton
        kind="main"
        title={confirmText}
        style={s.flex1}
        contentContainerStyle={s.button}
        onPress={() => !loading && onConfirm()}
      />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  buttons: { flexDirection: 'row', gap: 12 },
  dim: { opacity: 0.5 },
  button: { height: 40 },
}));
