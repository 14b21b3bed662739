import { useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { GroupNameField } from './GroupNameField';
import { PanelSheet } from './PanelSheet';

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
  const leaveBy = (way?: () => unknown) =>
    way &&
    (() => {
      way();
      setText('');
    });
  const submit = () => {
    if (!text) return;
    onSubmit(text);
    if (onClose?.() !== true) onBack?.();
    setText('');
  };
  return (
    <PanelSheet visible={visible} title={t('createGroup')} onBack={leaveBy(onBack)} onClose={leaveBy(onClose)}>
      <View style={s.field}>
        <GroupNameField value={text} onChange={setText} />
      </View>
      <View style={s.foot}>
        <KivButton
          kind="main"
          title={t('confirm')}
          disabled={!text}
          contentContainerStyle={s.button}
          onPress={submit}
        />
      </View>
    </PanelSheet>
  );
}

const useStyles = makeStyles(() => ({
  field: { height: 50, flexDirection: 'row', paddingHorizontal: 12 },
  foot: { paddingTop: 24, paddingHorizontal: 12, paddingBottom: 8 },
  button: { height: 48 },
}));
