/*
 * Draws the front and back of an identity card side by side, each with a picture and a caption.
 * What is shown depends on three things: whether the form is open, whether there is a photo, and
 * whether the photo has been read. An open side is a button that reports which side was pressed;
 * the parent takes the photo, and the result comes back through `form`.
 */
import { Image, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import * as PayOutImages from '#/components/images/payOut';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { IdentityState } from '../model/identityModel';
import type { Side } from './useIdCardForm';

interface Props {
  /**
   * Photo and reading are separate entries in it, so a photo may be there before its `imageId` is.
   */
  form: IdentityState;
  isOpen: boolean;
  onPress: (side: Side) => void;
}

/** Both sides of the identity card: the photo, what is wanted, or that the company has it. */
export function CardSides({ form, isOpen, onPress }: Props) {
  const s = useStyles();
  // Built during the render, so the words follow the current language.
  const sides = [
    {
      side: 'front' as const,
      photo: form.idCardfrontImg,
      isRead: Boolean(form.frontImgInfo.imageId),
      sample: PayOutImages.frontImg,
      words: { wanted: t('takeFrontSide'), read: t('frontSideRead'), filed: t('frontSide') },
    },
    {
      side: 'back' as const,
      photo: form.idCardBackImg,
      isRead: Boolean(form.backImgInfo.imageId),
      sample: PayOutImages.backImg,
      words: { wanted: t('takeBackSide'), read: t('backSideRead'), filed: t('backSide') },
    },
  ];
  return (
    <View style={s.sides}>
      {sides.map(({ side, photo, isRead, sample, words }) => {
        // A photo wins over the placeholders. Without one, an open side shows a small camera in a
        // dashed frame, a closed one the sample picture. A photo without an `imageId` keeps the
        // caption that asks for it, and a read side keeps its own caption even when closed.
        const content = (
          <>
            <View style={[s.place, isOpen && !photo && s.empty]}>
              {photo ? (
                <Image source={{ uri: photo }} style={s.photo} />
              ) : (
                <Picture source={isOpen ? PayOutImages.camera_circle : sample} size={isOpen ? 24 : 160} />
              )}
            </View>
            <Caption isDone={isRead || !isOpen} text={isRead ? words.read : isOpen ? words.wanted : words.filed} />
          </>
        );
        // A closed side is a plain view, so there is nothing to press. The label of a side that
        // was read adds that the photo can be taken again.
        return isOpen ? (
          <KivTouchableOpacity
            key={side}
            aria-label={isRead ? `${words.read} ${t('retakePhoto')}` : words.wanted}
            style={s.side}
            onPress={() => onPress(side)}
          >
            {content}
          </KivTouchableOpacity>
        ) : (
          <View key={side} style={s.side}>
            {content}
          </View>
        );
      })}
    </View>
  );
}

/**
 * The check mark and the colour go together, for a side that was read or a form that is closed.
 */
function Caption({ isDone, text }: { isDone: boolean; text: string }) {
  const s = useStyles();
  const { doneText } = useColors();
  return (
    <View style={s.caption}>
      {isDone && <Picture source={PayOutImages.uploaded} size={14} color={doneText} />}
      <Text style={[s.fontTitle14, isDone && { color: doneText }]}>{text}</Text>
    </View>
  );
}

/**
 * Both sides share the width equally, and the fixed height of the place keeps them level whether
 * they hold a photo or an icon.
 */
const useStyles = makeStyles((c) => ({
  sides: { flexDirection: 'row', gap: 12 },
  side: { flex: 1 },
  place: {
    height: 108,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: c.field,
  },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: c.text3, backgroundColor: c.card },
  photo: { width: '100%', height: '100%' },
  caption: { minHeight: 36, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
}));
