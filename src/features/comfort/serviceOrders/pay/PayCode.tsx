import { useEffect, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { makeStyles } from '#/components/styles';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivLog } from '#/shell/log';
import { newestOnly } from '#/shell/newest';

const WIDTH = 240;

interface Props {
  /** What the code says; nothing while nobody knows yet. */
  content?: string;
  /** What to do with it. */
  label: string;
}

/** A QR code that somebody scans to pay. */
export function PayCode({ content, label }: Props) {
  const s = useStyles();
  const [requests] = useState(newestOnly);
  /** Empty when it can't be drawn, nothing while it is on its way. */
  const [picture, setPicture] = useState<string>();
  const draw = async (text: string) => {
    const isNewest = requests.begin();
    setPicture(undefined);
    const drawn = await KivNativeUtil.createQRCodeImage({ content: text, width: WIDTH }).catch((error) => {
      KivLog.e('PayCode', error);
      return '';
    });
    if (isNewest()) setPicture(drawn);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text has another code
  useEffect(() => {
    if (content) void draw(content);
    return requests.drop;
  }, [content]);

  if (content && picture === '') return <ErrorState onReload={() => void draw(content)} />;
  return (
    <View style={s.code} aria-busy={!picture}>
      {content && picture && <Image aria-label={label} source={{ uri: picture }} style={s.img240} />}
    </View>
  );
}

/** Below the code, in plain words. */
export function PayHint({ text, more }: { text: string; more?: string }) {
  const s = useStyles();
  return (
    <View style={s.hint}>
      <Text style={[s.fontTitle16, s.textCenter]}>{text}</Text>
      {more && <Text style={[s.fontSubtitle14, s.textCenter]}>{more}</Text>}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  code: {
    minWidth: WIDTH,
    minHeight: WIDTH,
    padding: 8,
    alignSelf: 'center',
    borderRadius: 4,
    backgroundColor: '#FFFFFF',
  },
  hint: { gap: 4 },
}));
