/*
 * Draws one slot: a heading with its count, a link to an example if there is one, a tile for each
 * photo and a tile to add another. What a user may do hangs on the scene config of the slot's
 * image type: without one, photos can be viewed but neither added nor replaced. A press on a photo
 * runs view, which first asks the store for an address if the scene is sensitive; adding and
 * replacing both run upload, which hands over to handleUploadImage. The guard named wanted is
 * shared by all slots, so that a late answer in one does not open over a newer choice in another.
 */
import { NavigationContext } from '@react-navigation/native';
import Camera from 'lucide-react-native/icons/camera';
import CircleHelp from 'lucide-react-native/icons/circle-question-mark';
import Lock from 'lucide-react-native/icons/lock';
import { useContext } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import type { MasterOrderDetail, MasterOrderLine } from '../orderRecords';
import { showPhoto } from './PhotoPreview';
import { type ImageSlot, roomIn } from './photoRecords';
import { getSceneConfigByImageType } from './scenes';
import { handleUploadImage } from './slotUpload';

interface Props {
  order: Partial<MasterOrderDetail>;
  slot: ImageSlot;
  /** The goods that it is about; none: the whole order. */
  line?: MasterOrderLine;
  refresh?: () => void;
}

/** The photo that the user wants to see, of all places. */
const wanted = newestOnly();

/** One place for photos: those that are there, and room for more. */
export function PhotoSlot({ order, slot, line, refresh }: Props) {
  const s = useStyles();
  const colors = useColors();
  // The context is read directly because useNavigation throws outside a navigator. There this is
  // undefined, and view then treats the slot as being in sight.
  const screen = useContext(NavigationContext);
  const config = getSceneConfigByImageType(slot.imageType);
  const images = slot.imgUrlList ?? [];
  // The tile for adding shows while there are fewer photos than this, and for an empty slot
  // whatever the limit: 2 photos of 3 show it, 3 of 3 do not, 0 of 0 still do.
  const limit = roomIn(slot);
  const imageTypeName = slot.imageTypeName || t('imageTask');
  const example = slot.imageUrl;

  // Null adds a photo; a stored key replaces the photo that has it.
  function upload(oldImageKey: string | null): void {
    if (!config) return;
    // Gives up a view that still waits for its address, so that its preview does not open on top
    // of the upload.
    wanted.drop();
    // The presence of a line decides the level: a slot of the whole order comes without one and is
    // sent with isSkuLevel false and skuData null.
    const place = { slot, config, isSkuLevel: line !== undefined, skuData: line ?? null };
    handleUploadImage(order, place, oldImageKey, refresh);
  }
  async function view(image: string): Promise<void> {
    // Taken before the wait, so that a later press can overtake this one. If photo A is pressed
    // and then B, and the answer for A comes last, A is no longer wanted and B stays.
    const isWanted = wanted.begin();
    let uri: string | undefined = image;
    if (config?.isSensitive) {
      // For a sensitive scene the stored string is an object id and not an address to load. One id
      // is asked for, so the first answer is the one; if it has no address, nothing opens.
      const payload = { objectIds: [image] };
      uri = (await dispatch({ type: 'OrderManage/querySensitiveUrl', payload }))?.[0]?.ossUrl;
    }
    // The user may have gone on while its address was asked for.
    if (!uri || !isWanted() || screen?.isFocused() === false) return;
    // Replacing passes on the stored string and not the address just fetched, since the former is
    // what the slot knows the photo by. Without a config this is undefined, and the preview leaves
    // out its button.
    showPhoto({ uri, onReupload: config && (() => upload(image)) });
  }

  return (
    <View style={s.slot}>
      <View style={s.head}>
        <Text numberOfLines={1} style={s.title}>{`${imageTypeName} (${images.length}/${limit})`}</Text>
        {example ? (
          <KivTouchableOpacity
            timeOut={500}
            hitSlop={12}
            style={s.example}
            onPress={() => showPhoto({ uri: example, title: t('exampleImage'), text: slot.imageDesc })}
          >
            <Picture source={CircleHelp} size={14} color={colors.text2} />
            <Text style={s.fontSubtitle14}>{t('viewExample')}</Text>
          </KivTouchableOpacity>
        ) : null}
      </View>
      <View style={s.images}>
        {images.map((image, nth) => (
          <KivTouchableOpacity
            key={image}
            timeOut={500}
            aria-label={`${imageTypeName} ${nth + 1}`}
            style={s.image}
            onPress={() => void view(image)}
          >
            {config?.isSensitive ? (
              <Picture source={Lock} size={24} color={colors.text3} />
            ) : (
              <VexaImage source={{ uri: image }} resizeMode="cover" style={s.image} />
            )}
          </KivTouchableOpacity>
        ))}
        {config && (images.length < limit || !images.length) && (
          <KivTouchableOpacity
            timeOut={500}
            aria-label={t('uploadNamed', [imageTypeName])}
            style={[s.image, s.upload]}
            onPress={() => upload(null)}
          >
            <Picture source={Camera} size={20} color={colors.text2} />
            <Text style={s.fontSubtitle12}>{t('upload')}</Text>
          </KivTouchableOpacity>
        )}
      </View>
    </View>
  );
}

/**
 * The style named image serves both the tile and the photo within it. The one named upload is
 * listed after it on the adding tile, so its card colour wins over the field colour.
 */
const useStyles = makeStyles((c) => ({
  slot: { marginTop: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
  example: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  images: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
  image: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: c.field,
  },
  upload: { gap: 2, borderWidth: 1, borderStyle: 'dashed', borderColor: c.outline, backgroundColor: c.card },
}));
