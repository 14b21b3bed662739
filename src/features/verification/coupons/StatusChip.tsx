/*
 * Draws a small label with an icon for the state of a verification: green with a check mark when
 * verified, grey with an alert mark otherwise.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import type { VerificationRecord } from './couponRecords';
import { verifyStatusEnum } from './enums';

export function StatusChip({ verifyStatus, verifyStatusName }: Partial<VerificationRecord>) {
  const s = useStyles();
  const { onAction } = useColors();
  // Any other status, and a missing one too, falls to the grey look; the text comes from the
  // record and is not derived from the status.
  const isVerified = verifyStatus === verifyStatusEnum.VERIFIED;
  return (
    <View style={[s.chip, isVerified && s.done]}>
      <Picture source={isVerified ? CircleCheck : CircleAlert} size={14} color={onAction} />
      <Text style={[s.fontWhite12, s.fontBold]}>{verifyStatusName}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  chip: {
    height: 24,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 4,
    backgroundColor: '#666666',
  },
  done: { backgroundColor: '#0A7A52' },
}));
