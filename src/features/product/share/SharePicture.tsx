/*
 * Draws a card with an avatar, the staff member's name and a title above the code to scan. It has
 * no state and fetches nothing, so it changes only with its props. While the code is empty a
 * placeholder of the same size stands in for it, and the card keeps its height when the code
 * comes.
 */
import { Image, Text, View } from 'react-native';
import { newHomeHeaderAvatarFemale as avatar } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { ShareLayerProps } from './shareRecords';

interface Props extends Pick<ShareLayerProps, 'showData'> {
  /** Empty until it has come. */
  code: string;
}

/** What the customer gets. It looks the same in both themes. */
export function SharePicture({ showData: { shareTitle, userName } = {}, code }: Props) {
  // An undefined `showData` falls back to an empty record: the line with the name is left out, and
  // the title stays blank.
  const s = useStyles();
  return (
    <View style={s.picture}>
      <View style={s.head}>
        <View style={s.avatar}>
          <Picture source={avatar} size={40} />
        </View>
        <View style={s.flex1}>
          {!!userName && (
            <Text numberOfLines={1} style={s.name}>
              {userName}
            </Text>
          )}
          <Text numberOfLines={2} style={s.title}>
            {shareTitle}
          </Text>
        </View>
      </View>
      <View style={s.body}>
        {code ? (
          <Image accessibilityLabel={t('shareCode')} source={{ uri: code }} resizeMode="contain" style={s.code} />
        ) : (
          <PlaceholderBlock style={s.code} />
        )}
        <Text style={s.hint}>{t('scanToView')}</Text>
      </View>
    </View>
  );
}

/**
 * The avatar's radius of 20 is half of its 40. The code's 208 leaves 36 on either side within the
 * width of 280.
 */
const useStyles = makeStyles((c) => ({
  picture: { width: 280, backgroundColor: '#FFFFFF' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, backgroundColor: c.ink },
  avatar: { borderRadius: 20, overflow: 'hidden' },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '500', color: '#FFFFFF' },
  title: { fontSize: 14, lineHeight: 20, color: '#FFFFFF' },
  body: { alignItems: 'center', gap: 8, paddingTop: 20, paddingBottom: 16 },
  code: { width: 208, height: 208 },
  hint: { fontSize: 14, lineHeight: 20, color: '#666666' },
}));
