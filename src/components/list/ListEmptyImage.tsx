/*
 * Draws what fills a list's area when it has no rows. ListEmptyImage does all the layout; the
 * other two components only choose its picture, sentence and button and pass them on, so a change
 * to its layout reaches them too. Nothing here keeps state: a press on the button goes straight to
 * the caller's function.
 */
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { KivButton } from '../button/KivButton';
import { emptyIcon1, emptyIcon2, emptyIcon3, emptyIcon4, emptyIcon5, emptyIcon6, unpluggedIcon } from '../images/icons';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles } from '../styles';

/**
 * Each value sets both axes, so a given position replaces the centred default as a whole. It lies
 * between flex1 and style in the array, so the caller's style still wins over it.
 */
const Position = {
  center: { alignItems: 'center', justifyContent: 'center' },
  top: { alignItems: 'center', justifyContent: 'flex-start' },
  bottom: { alignItems: 'center', justifyContent: 'flex-end' },
} as const satisfies Record<string, ViewStyle>;

const ImgType = { 1: emptyIcon1, 2: emptyIcon2, 3: emptyIcon3, 4: emptyIcon4, 5: emptyIcon5, 6: emptyIcon6 } as const;

interface ListEmptyImageProps {
  type?: PictureSource;
  position?: ViewStyle;
  /**
   * Null, empty or only spaces draws no sentence at all; other text is drawn as given, untrimmed.
   */
  text?: string | null;
  /** The next step, where there is one. */
  action?: { title: string; onPress: () => void };
  style?: StyleProp<ViewStyle>;
  imgStyle?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

/** Stands where a list has no rows: a picture, a sentence and perhaps a next step. */
export function ListEmptyImage(props: ListEmptyImageProps) {
  const { type = ImgType[4], position = Position.center, text, action, style, imgStyle, textStyles } = props;
  const s = useStyles();
  return (
    <View style={[s.flex1, position, style]}>
      <View style={[s.picture, imgStyle]}>
        <View aria-hidden style={s.drawing}>
          <Picture source={type} size={180} />
        </View>
        {text?.trim() ? <Text style={[s.text, textStyles]}>{text}</Text> : null}
      </View>
      {action && (
        <KivButton
          kind="second"
          title={action.title}
          hitSlop={8}
          contentContainerStyle={s.button}
          textStyle={[s.fontTitle14, s.fontMedium]}
          onPress={action.onPress}
        />
      )}
    </View>
  );
}
ListEmptyImage.Position = Position;
ListEmptyImage.ImgType = ImgType;

interface KivDefaultImageProps {
  tip?: string;
  emptyImgSource?: PictureSource;
  containerStyles?: StyleProp<ViewStyle>;
  imageBackgroundStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

/** "No data", where nothing more exact can be said. */
export function KivDefaultImage(props: KivDefaultImageProps) {
  // The defaults stand in only for undefined: an empty tip stays empty and leaves the picture
  // without a sentence. The message is looked up while rendering, not once when the module loads.
  const { tip = t('noData'), emptyImgSource = emptyIcon2 } = props;
  return (
    <ListEmptyImage
      type={emptyImgSource}
      text={tip}
      style={props.containerStyles}
      imgStyle={props.imageBackgroundStyles}
      textStyles={props.textStyles}
    />
  );
}

interface ErrorStateProps {
  /** What happened and what to do. */
  text?: string;
  onReload: () => void;
}

/** Stands where something could not be loaded. */
export function ErrorState({ text = t('listLoadFailed'), onReload }: ErrorStateProps) {
  return <ListEmptyImage type={unpluggedIcon} text={text} action={{ title: t('reload'), onPress: onReload }} />;
}

/**
 * The drawing is taken out of the flow, so the sentence is laid over the foot of the picture, not
 * below it. In the box of 180, one line of 20 with its margin of 8 runs from 152 to 172; a second
 * line grows upwards.
 */
const useStyles = makeStyles((c) => ({
  picture: { minWidth: 180, height: 180, alignItems: 'center', justifyContent: 'flex-end' },
  drawing: { position: 'absolute', top: 0 },
  text: { fontSize: 14, lineHeight: 20, color: c.text, textAlign: 'center', marginBottom: 8 },
  button: { height: 32, paddingHorizontal: 14 },
}));
