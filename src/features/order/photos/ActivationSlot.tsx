/*
 * Draws a card for one photo with its title below. The uri decides both look and action: with one,
 * the picture shows and a press views it; without one, a plus sign shows and a press takes a
 * photo. It keeps no state, so the parent has to pass the new uri after a photo was taken or
 * removed.
 */
import Plus from 'lucide-react-native/icons/plus';
import X from 'lucide-react-native/icons/x';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';

interface Props {
  title: string;
  uri?: string;
  onTake: () => void;
  onView: () => void;
  /** Takes back a photo that isn't bound yet. */
  onRemove?: () => void;
}

/**
 * The remove button depends on onRemove alone, not on uri, so the parent leaves it out for an
 * empty slot. It is a sibling of the photo button rather than its child, which keeps a press on it
 * apart from viewing.
 */
export function ActivationSlot({ title, uri, onTake, onView, onRemove }: Props) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.card}>
      <KivTouchableOpacity timeOut={500} aria-label={title} style={s.photo} onPress={uri ? onView : onTake}>
        {uri ? (
          <VexaImage source={{ uri }} resizeMode="cover" style={s.picture} />
        ) : (
          <>
            <Picture source={Plus} size={24} color={colors.text2} />
            <Text style={s.fontSubtitle14}>{t('toTakePhoto')}</Text>
          </>
        )}
      </KivTouchableOpacity>
      {onRemove && (
        <KivTouchableOpacity
          timeOut={500}
          hitSlop={10}
          aria-label={`${t('delete')} ${title}`}
          style={s.remove}
          onPress={onRemove}
        >
          <Picture source={X} size={14} color="#FFFFFF" />
        </KivTouchableOpacity>
      )}
      <Text numberOfLines={1} style={s.title}>
        {title}
      </Text>
    </View>
  );
}

/**
 * The remove button is placed from the card's edge, not the photo's: at 4 with a size of 24 it
 * reaches to 28, while the photo starts at the padding of 12, so it overlaps the corner. The
 * hidden overflow clips the picture to the rounded frame.
 */
const useStyles = makeStyles((c) => ({
  card: { flexGrow: 1, flexBasis: 150, padding: 12, borderRadius: 8, backgroundColor: c.card },
  photo: {
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: c.outline,
    borderRadius: 4,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  remove: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: c.ink,
  },
  title: { marginTop: 8, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text },
}));
