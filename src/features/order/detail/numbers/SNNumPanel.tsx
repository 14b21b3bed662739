import { useState } from 'react';
import { Text } from 'react-native';
import { copyToClipboard } from '#/components/common/copyToClipboard';
import { KivDialog } from '#/components/common/KivDialog';
import { useColors, useCommonStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { oneAtATime } from '#/shell/useAlone';
import type { MasterOrderDetail } from '../../records';
import { SNField } from './SNField';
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
const alone = oneAtATime();

/** Records the one serial number of an order's line, or shows it. */
export function SNNumPanel({ visible, onClose, snNum = '', currSkuUuid, ...order }: Props) {
  const s = useCommonStyles();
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
    const isSent = await saveNumbers(order, ({ skuUuid, sns }) => {
      const isMeant = !currSkuUuid || skuUuid === currSkuUuid;
      // What is saved stays, also when a colleague was faster.
      return { sns: isMeant && !sns?.[0] ? [text, ...(sns?.slice(1) ?? [])] : sns };
    });
    if (isSent) close();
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
          <SNField text={text} onChange={setText} />
        )
      }
      confirmText={t(snNum ? 'copySNNum' : 'confirm')}
      confirmBoxStyle={!snNum && !text && { backgroundColor: colors.off }}
      onClose={close}
      onConfirm={snNum ? copy : () => void (text && alone(save))}
    />
  );
}
