import Headset from 'lucide-react-native/icons/headset';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { PrivateNumber } from '../followUpRecords';

/** "138-0000-0001": three digits, then groups of four. */
export const formatPrivacyPhone = (phone?: string | number | null): string =>
  String(phone ?? '').replace(/^.{3}(?=.)|(?!^).{4}(?=.)/g, '$&-');

/** What is said before a call: from which phone to dial, and the number that stands for the customer's. */
export function PrivacyCallContent({ number, isThroughPage }: { number: PrivateNumber; isThroughPage: boolean }) {
  const s = useStyles();
  return (
    <View style={s.content}>
      <View style={s.picture}>
        <Picture source={Headset} size={40} color={useColors().actionText} />
      </View>
      {!isThroughPage && (
        <>
          <Text style={s.fontSubtitle14}>{t('pleaseUseThisNumberToDial')}</Text>
          <Text style={s.number}>{formatPrivacyPhone(number.employeePhoneDes)}</Text>
          <Text style={s.fontSubtitle14}>
            {t('virtualPhoneNumber')}
            {formatPrivacyPhone(number.privacyNumDes)}
          </Text>
        </>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  content: { alignItems: 'center', gap: 8 },
  picture: {
    width: 80,
    height: 80,
    marginBottom: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: c.tint,
  },
  number: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: c.text },
}));
