import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { KivDialog } from '#/components/common/KivDialog';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { tipIcon } from '#/components/images/orderCheckout';
import { t } from '#/i18n/i18n';
import { copyToClipboard } from '../../copyToClipboard';
import type { MasterOrderDetail } from '../../records';
import { type OrderOfNumbers, saveNumbers } from './saveNumbers';

interface Props extends OrderOfNumbers {
  visible: boolean;
  onClose: () => void;
  /** The number that the line has: it is shown and can be copied. */
  snNum?: string;
  /** The line that it is for; without it, every line. */
  currSkuUuid?: string | null;
  masterOrderDetail: Partial<MasterOrderDetail>;
}

/** One number is saved at a time, whichever dialog asks. */
let isSaving = false;

/** Records the one serial number of an order's line, or shows it. */
export function SNNumPanel({ visible, onClose, snNum = '', currSkuUuid, ...order }: Props) {
  const s = useStyles();
  const colors = useColors();
  const [text, setText] = useState(snNum);
  const [shown, setShown] = useState(snNum);
  if (shown !== snNum) {
    setShown(snNum);
    setText(snNum);
  }
  const close = () => {
    setText(snNum);
    onClose();
  };
  const copy = () => {
    copyToClipboard(snNum);
    close();
  };
  const save = async () => {
    if (!text || isSaving) return;
    isSaving = true;
    try {
      const isSent = await saveNumbers(order, ({ skuUuid, sns }) => {
        const isMeant = !currSkuUuid || skuUuid === currSkuUuid;
        // What is saved stays, also when a colleague was faster.
        return { sns: isMeant && !sns?.[0] ? [text, ...(sns?.slice(1) ?? [])] : sns };
      });
      if (isSent) close();
    } finally {
      isSaving = false;
    }
  };
  return (
    <KivDialog
      show={visible}
      onFocusUp
      overlayClickable
      showCloseIcon
      titleText={t('enterSNNum')}
      contentElement={
        snNum ? (
          <Text selectable style={[s.fontTitle16, s.textCenter]}>
            {snNum}
          </Text>
        ) : (
          <View style={s.flex1}>
            <TextInput
              aria-label={t('pleaseInputSNNum')}
              placeholder={t('pleaseInputSNNum')}
              placeholderTextColor={colors.text2}
              autoCapitalize="none"
              autoCorrect={false}
              value={text}
              style={s.field}
              onChangeText={setText}
            />
            <View style={s.warning}>
              <Picture source={tipIcon} size={16} color={colors.attentionText} />
              <Text style={s.warningWord}>{t('snNumberCannotModifiedPleaseCheckCarefully')}</Text>
            </View>
          </View>
        )
      }
      confirmText={t(snNum ? 'copySNNum' : 'confirm')}
      confirmBoxStyle={!snNum && !text && { backgroundColor: colors.off }}
      onClose={close}
      onConfirm={snNum ? copy : () => void save()}
    />
  );
}

const useStyles = makeStyles((c) => ({
  field: { height: 44, paddingHorizontal: 12, borderRadius: 4, fontSize: 16, color: c.text, backgroundColor: c.field },
  warning: { marginTop: 12, flexDirection: 'row', gap: 4 },
  warningWord: { flex: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
