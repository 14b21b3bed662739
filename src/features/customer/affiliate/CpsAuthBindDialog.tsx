/*
 * Shows a question with a heading, a text and two answers, and passes the answer to its owner.
 * Cancelling, the cross and the dialog's own ways of closing lead to the same `onClose`; the red
 * button alone leads to `onConfirm`. The dialog keeps no state and starts no binding itself.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaDialog } from '#/kit/VexaDialog';

interface Props {
  /**
   * Owned by the parent. No press hides the dialog by itself, so the owner has to set this to
   * false.
   */
  visible: boolean;
  onClose: () => void;
  /**
   * `onClose` is not called as well, so an owner that wants the dialog gone after confirming must
   * hide it here.
   */
  onConfirm: () => void;
}

/** Asks staff whether they want to bind their affiliate account now. */
export function CpsAuthBindDialog({ visible, onClose, onConfirm }: Props) {
  const s = useStyles();
  return (
    <VexaDialog
      show={visible}
      onClose={onClose}
      onRequestClose={onClose}
      overlayClickable
      accessibilityLabel={t('tips')}
    >
      <View style={s.box}>
        <Text role="heading" style={[s.fontTitle18, s.fontMedium, s.title]}>
          {t('tips')}
        </Text>
        <Text style={[s.fontSubtitle14, s.text]}>{t('cpsAuthBindDialogContent')}</Text>
        <View style={s.buttons}>
          <KivButton
            title={t('cpsAuthBindDialogCancel')}
            style={s.flex1}
            contentContainerStyle={[s.button, s.outlined]}
            textStyle={s.fontRed16}
            onPress={onClose}
          />
          <KivButton
            title={t('cpsAuthBindDialogConfirm')}
            style={s.flex1}
            contentContainerStyle={[s.button, s.filled]}
            textStyle={s.fontWhite16}
            onPress={onConfirm}
          />
        </View>
        <KivTouchableOpacity aria-label={t('close')} style={s.close} onPress={onClose}>
          <Picture source={closeIcon} size={16} />
        </KivTouchableOpacity>
      </View>
    </VexaDialog>
  );
}

/**
 * The cross has a touch area of 44 around an icon of 16. From `top` 15 its centre lies at 15 + 22
 * = 37, level with the middle of the title at 24 + 26 / 2. With `right` 2 the icon ends 2 + 14 =
 * 16 from the edge, in line with the padding of `box`. Change these together.
 */
const useStyles = makeStyles((c) => ({
  box: { paddingVertical: 24, paddingHorizontal: 16 },
  title: { lineHeight: 26, textAlign: 'center' },
  text: { marginTop: 16, marginBottom: 24, lineHeight: 22, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { height: 40, borderRadius: 4 },
  outlined: { borderWidth: 1, borderColor: c.actionText, backgroundColor: c.card },
  filled: { backgroundColor: c.action },
  close: {
    position: 'absolute',
    top: 15,
    right: 2,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
