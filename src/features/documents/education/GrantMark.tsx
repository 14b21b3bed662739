/*
 * Lays a coloured band with an icon and a word over the lower edge of a product picture, for a
 * discount that was granted or has failed. It is placed absolutely, so it needs the box of the
 * picture around it.
 */
import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { type AppliedProduct, grantEnum } from './educationRecords';

/** Over the picture of a product: whether its discount was granted. */
export function GrantMark({ product: { tokenSendStatus, status } }: { product: AppliedProduct }) {
  const s = useStyles();
  // tokenSendStatus goes first; status counts only where that is null or undefined. A failed
  // tokenSendStatus beside a granted status gives the failed mark.
  const grant = tokenSendStatus ?? status;
  // Any other state gets no mark. Past this line only two values are left, so not granted means
  // failed.
  if (grant !== grantEnum.GRANTED && grant !== grantEnum.FAILED) return null;
  const isGranted = grant === grantEnum.GRANTED;
  return (
    <View style={[s.band, isGranted ? s.granted : s.failed]}>
      <Picture source={isGranted ? Check : X} size={10} color="#FFFFFF" />
      <Text numberOfLines={1} style={s.word}>
        {t(isGranted ? 'grantSuccess' : 'grantFailed')}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 18,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
  },
  // Dark enough for white words on any picture.
  granted: { backgroundColor: 'rgba(10,122,82,0.9)' },
  failed: { backgroundColor: 'rgba(200,31,10,0.9)' },
  word: { flexShrink: 1, fontSize: 10, lineHeight: 14, fontWeight: '500', color: '#FFFFFF' },
}));
