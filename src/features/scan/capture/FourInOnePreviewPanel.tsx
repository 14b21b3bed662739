import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import type { RootState } from '#/shell/store';
import { AdjustableFourInOneOverlay } from './AdjustableFourInOneOverlay';
import { FourInOneOverlay } from './FourInOneOverlay';
import type { FrameCoords } from './frames';

interface Props {
  isFourInOne: boolean;
  /** Frames to move, in place of the fixed ones. */
  useAdjustableOverlay: boolean;
  file: string;
  /** The picture fills its area; else it is shown whole. */
  isCover: boolean;
  /** Of the picture's area, which else ends with the panel. */
  previewHeight?: number;
  /** The picture is cut: its frames no longer move. */
  isFourInOneCropConfirmed: boolean;
  /** Where the frames begin, in pixels of the picture. */
  croppedAdjustableFrameCoords?: FrameCoords | null;
  onFrameChange: (coords: FrameCoords) => void;
  onConfirmCrop: () => void;
  onUpload: () => void;
  uploadButtonText: string;
  buttonStyle?: StyleProp<ViewStyle>;
  /** The measures of the screen, or of the part that is left to the panel. */
  commonModelStyles: Pick<RootState['commonModelStyles'], 'width' | 'height' | 'bottomBarHeight'>;
}

/** A photo before it is sent, with the one thing to do next. */
export function FourInOnePreviewPanel(props: Props) {
  const { isFourInOne, useAdjustableOverlay, isFourInOneCropConfirmed, file, commonModelStyles } = props;
  const s = useStyles();
  const { width, height, bottomBarHeight } = commonModelStyles;
  const area = { width, height: props.previewHeight ?? height };
  const resizeMode = props.isCover ? 'cover' : 'contain';
  const coords = props.croppedAdjustableFrameCoords;
  const isCropNext = isFourInOne && !isFourInOneCropConfirmed;
  return (
    <View style={s.flex1}>
      {isFourInOne && useAdjustableOverlay ? (
        <View style={[s.layer, area]}>
          <VexaImage source={{ uri: file }} placeholder={null} resizeMode={resizeMode} style={area} />
          <AdjustableFourInOneOverlay
            imageUri={file}
            screenLayout={area}
            onFramesChange={props.onFrameChange}
            initialImageCoords={coords && Object.keys(coords).length ? coords : null}
            editable={!isFourInOneCropConfirmed}
          />
        </View>
      ) : (
        <View style={[props.previewHeight === undefined ? s.flex1 : { height: props.previewHeight }, { width }]}>
          <VexaImage
            source={{ uri: file }}
            placeholder={null}
            resizeMode={resizeMode}
            style={StyleSheet.absoluteFill}
          />
          {isCropNext && <FourInOneOverlay />}
        </View>
      )}
      <View pointerEvents="box-none" style={[s.bar, { width, paddingBottom: bottomBarHeight + px2dp(40) }]}>
        <KivTouchableOpacity
          // A press of one doesn't hold back the other.
          key={isCropNext ? 'crop' : 'upload'}
          style={[s.button, props.buttonStyle]}
          onPress={isCropNext ? props.onConfirmCrop : props.onUpload}
        >
          <Text numberOfLines={1} style={[s.fontWhite16, s.fontMedium]}>
            {isCropNext ? t('fourInOneConfirmCrop') : props.uploadButtonText}
          </Text>
        </KivTouchableOpacity>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  layer: { position: 'absolute', top: 0, left: 0 },
  bar: { position: 'absolute', bottom: 0, left: 0, alignItems: 'center', zIndex: 2 },
  button: {
    minWidth: 168,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    borderRadius: 4,
    backgroundColor: c.action,
  },
}));
