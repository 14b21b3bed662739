import { useState } from 'react';
import { Text } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { useColors, useCommonStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { t } from '#/i18n/i18n';
import { oneAtATime } from '#/shell/useAlone';
import { SNField } from './SNField';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** A number that is recorded already: it is shown and can be copied. */
  snNum: string;
  /** Reads the number from a box, and hands it over. */
  onScan?: (take: (number: string) => void) => void;
  /** False keeps the dialog open. */
  save: (number: string) => Promise<boolean>;
}

/** One number is saved at a time, whichever dialog asks. */
const alone = oneAtATime();

/** Takes a serial number down, or shows it. */
export function NumberDialog({ visible, onClose, snNum, onScan, save }: Props) {
  const s = useCommonStyles();
  const { off } = useColors();
  const [text, setText] = useState('');
  const close = () => {
    onClose();
    setText('');
  };
  const copy = () => {
    copyToClipboard(snNum);
    close();
  };
  const confirm = async () => {
    if (await save(text)) close();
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
          <SNField text={text} onChange={setText} onScan={onScan && (() => onScan(setText))} />
        )
      }
      confirmText={t(snNum ? 'copySNNum' : 'confirm')}
      confirmBoxStyle={!snNum && !text && { backgroundColor: off }}
      onClose={close}
      onConfirm={snNum ? copy : () => void (text && alone(confirm))}
    />
  );
}
