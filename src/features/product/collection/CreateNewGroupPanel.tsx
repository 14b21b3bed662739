/*
 * Asks for a group name in a sheet and hands it to `onSubmit`, then leaves through `onClose` or
 * `onBack`. The text lives here and is emptied on each way out, so the next opening starts blank.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { GroupNameField } from './GroupNameField';

interface Props {
  visible: boolean;
  onBack?: () => void;
  /** Answering true keeps `onBack` from being called after a name has been handed over. */
  onClose?: () => unknown;
  onSubmit: (groupName: string) => void;
}

/** Takes the name of a new group. */
export function CreateNewGroupPanel({ visible, onBack, onClose, onSubmit }: Props) {
  const s = useStyles();
  const [text, setText] = useState('');
  // Without a handler this gives undefined, so the sheet gets none for that control.
  const leaveBy = (way?: () => unknown) =>
    way &&
    (() => {
      way();
      setText('');
    });
  const submit = () => {
    if (!text) return;
    onSubmit(text);
    // `onClose` runs first. With only `onBack` given, the call yields undefined, which is not
    // true, so `onBack` runs.
    if (onClose?.() !== true) onBack?.();
    setText('');
  };
  return (
    <SheetPanel visible={visible} title={t('createGroup')}>
      <Sheet
        title={t('createGroup')}
        button={t('confirm')}
        disabled={!text}
        onPress={submit}
        onBack={leaveBy(onBack)}
        onClose={leaveBy(onClose)}
      >
        <View style={s.field}>
          <GroupNameField value={text} onChange={setText} />
        </View>
      </Sheet>
    </SheetPanel>
  );
}

const useStyles = makeStyles(() => ({
  field: { height: 50, flexDirection: 'row', marginBottom: 24, paddingHorizontal: 12 },
}));
