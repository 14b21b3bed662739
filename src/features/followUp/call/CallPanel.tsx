import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { PageOverlay } from '#/components/page/PageOverlay';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { cancelPrivacyCall, requestPrivacyCall } from './privacyCall';

interface Props {
  visible: boolean;
  /** As they may be shown. */
  name?: string;
  phone?: string;
  /** Without it there is nobody to call. */
  customerPhoneEncrypt?: string;
  onClose: () => void;
}

/** Asks whether somebody is to be called, whose number stays hidden. Place it always and switch `visible`. */
export function CallPanel({ visible, ...person }: Props) {
  // Another tab of the same page doesn't close that page, by which the call would know.
  useEffect(() => cancelPrivacyCall, []);
  // The number of whoever was to be called before would arrive above this one's name.
  useEffect(() => {
    if (visible) cancelPrivacyCall();
  }, [visible]);
  if (!visible) return null;
  return (
    <PageOverlay>
      <CallSheet {...person} />
    </PageOverlay>
  );
}

function CallSheet({ name, phone, customerPhoneEncrypt, onClose }: Omit<Props, 'visible'>) {
  const s = useStyles();
  const isPlaced = useIsPlaced();
  const title = t('callCustomer');
  const call = () => {
    onClose();
    if (!customerPhoneEncrypt) return;
    const { pin } = getStore().getState().Common.userInfo;
    requestPrivacyCall({ customerPhone: customerPhoneEncrypt, userPin: pin });
  };
  return (
    <SheetPanel visible={isPlaced} title={title} onClose={onClose}>
      <Sheet
        title={title}
        button={t('dialImmediately')}
        disabled={!customerPhoneEncrypt}
        onClose={onClose}
        onPress={call}
      >
        <View style={s.person}>
          <Text style={s.name}>{name}</Text>
          <Text style={s.fontSubtitle14}>{phone}</Text>
        </View>
      </Sheet>
    </SheetPanel>
  );
}

const useStyles = makeStyles((c) => ({
  person: { alignItems: 'center', gap: 4, paddingVertical: 24, paddingHorizontal: 12 },
  name: { fontSize: 22, lineHeight: 30, fontWeight: '500', textAlign: 'center', color: c.text },
}));
