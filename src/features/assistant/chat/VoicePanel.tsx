import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { KivSherpaNcnn } from '#/host/KivSherpaNcnn';
import { t } from '#/i18n/i18n';
import { AudioWave } from './AudioWave';

/** Lies over the foot of the chat while somebody speaks: how loud it is, and what letting go does, as the button below says. */
export function VoicePanel({ isCanceling }: { isCanceling: boolean }) {
  const s = useStyles();
  const [level, setLevel] = useState(0);
  useEffect(() => KivSherpaNcnn.onLevel(setLevel), []);
  return (
    <View aria-hidden style={s.panel} pointerEvents="none">
      <Text style={isCanceling ? s.fontRed14 : s.fontSubtitle14}>
        {t(isCanceling ? 'releaseCancel' : 'releaseSend')}
      </Text>
      <AudioWave level={level} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    minHeight: '100%',
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.page,
  },
}));
