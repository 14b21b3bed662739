/*
 * Opens a dialog that tells staff whether the coupon was issued, with an icon, a sentence and one
 * button. Its closing runs through `close`, which hides the dialog and then informs the caller.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivDialog } from '#/components/dialog/KivDialog';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Outcome {
  success: boolean;
  /** Why it failed. */
  message?: string;
  onClose?: () => void;
}

/** Tells whether the customer has got the coupon. */
export function showActivityCouponResultDialog({ onClose, ...outcome }: Outcome): void {
  // Hiding comes first, so that a dialog opened by the caller's `onClose` isn't taken away at
  // once.
  const close = () => {
    KivDialog.hide();
    onClose?.();
  };
  // A tap beside the dialog doesn't close it, so the result isn't dismissed by accident.
  KivDialog.show({
    useVexaDialog: true,
    overlayClickable: false,
    onClose: close,
    customRenderContent: () => <Result {...outcome} onClose={close} />,
  });
}
export default showActivityCouponResultDialog;

/**
 * A message counts on failure alone; if it is missing or empty, the general failure text stands
 * in.
 */
function Result({ success, message, onClose }: Outcome & { onClose: () => void }) {
  const s = useStyles();
  const { done, action } = useColors();
  return (
    <View style={s.box}>
      <Text role="heading" style={[s.fontTitle18, s.fontMedium]}>
        {t('couponIssuePrompt')}
      </Text>
      <Picture source={success ? CircleCheck : CircleX} size={72} color={success ? done : action} />
      <Text style={[s.fontTitle16, s.textCenter]}>
        {success ? t('couponIssueSuccess') : message || t('couponIssueFail')}
      </Text>
      <KivButton kind="second" title={t('konwnDes')} style={s.button} onPress={onClose} />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  box: { padding: 24, gap: 20, alignItems: 'center' },
  button: { width: '100%' },
}));
