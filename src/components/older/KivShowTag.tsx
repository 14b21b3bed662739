/*
 * Shows a tag that is either normal or ready to be closed, with `canClose` as the switch. A long
 * press turns it on and brings the corner button, a touch on the tag turns it off again, and the
 * button hides the tag. Updates from the owner set the switch from `iconVisible`, so an owner that
 * re-renders on `onLongPress` has to pass `true` there to keep the button.
 */
import { isValidElement, type ReactElement, useState } from 'react';
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '#/i18n/i18n';
import { removeIcon } from '../images/icons';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles } from '../styles';
import { useUpdates } from './useUpdates';

interface KivShowTagProps<T> {
  title?: string | number | ReactElement;
  /** The longest text that is shown whole. */
  maxTextLength?: number;
  /** Tells the owner which tag it is. */
  index?: T;
  onPress?: (index: T) => void;
  onLongPress?: (index: T) => void;
  /** The tag was touched while it could be closed. */
  onRemoveIcon?: (index: T) => void;
  onClose?: (index: T) => void;
  /** Counts at each update. */
  iconVisible?: boolean;
  /** Read once. */
  closeIcon?: PictureSource;
  longPressDisabled?: boolean;
  noBackground?: boolean;
  outTagStyle?: StyleProp<ViewStyle>;
  tagStyle?: StyleProp<ViewStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

/** The first characters of a long text. A character that takes two places is never halved. */
export const cutTitle = (title: string, length: number): string =>
  title.length > length ? `${title.slice(0, length).replace(/[\uD800-\uDBFF]$/, '')}...` : title;

/** A tag that a long press makes ready to be closed. */
export function KivShowTag<T>(props: KivShowTagProps<T>) {
  const { title, maxTextLength = 10, longPressDisabled = false } = props;
  const s = useStyles();
  // `index` is optional, so the cast covers its absence: the callbacks then get `undefined`.
  const index = props.index as T;
  // Nothing sets this back to false, so a closed tag returns only when it is mounted anew, for
  // example under another key.
  const [isClosed, setClosed] = useState(false);
  const [canClose, setCanClose] = useState(props.iconVisible ?? false);
  // The arrow function matters if the picture is a component: `useState` would call a function
  // passed directly instead of storing it.
  const [closeIcon] = useState<PictureSource>(() => props.closeIcon ?? removeIcon);
  useUpdates(props, () => setCanClose(props.iconVisible ?? false));
  // Comes after all the hooks, as their number may not change between renders.
  if (isClosed) return null;

  // Only texts are cut; a number is shown whole. With the default of 10, "abcdefghijkl" becomes
  // "abcdefghij...". If the tenth place held the first half of an emoji, that half would go too
  // and nine would remain.
  const text = typeof title === 'string' ? cutTitle(title, maxTextLength) : title;
  // An element as title brings its own look: the ground, `tagStyle` and `txtStyle` don't apply to
  // it.
  const body = isValidElement(title) ? (
    <View style={s.row}>{title}</View>
  ) : (
    <View style={[s.body, props.tagStyle]}>
      {!props.noBackground && <View style={[StyleSheet.absoluteFill, s.ground, props.backgroundStyle]} />}
      {text !== undefined && text !== '' && (
        <Text numberOfLines={1} style={[s.text, props.txtStyle]}>
          {text}
        </Text>
      )}
    </View>
  );
  return (
    <View style={props.outTagStyle}>
      <View style={s.tag}>
        {/* Two areas: the touch that leads from one to the other is no press on it. */}
        {canClose ? (
          <Pressable
            key="closing"
            role="button"
            onPressIn={() => {
              // Runs on touch down, so the branch changes while the finger is still on the tag.
              // The differing keys make React mount a new `Pressable` rather than reuse this one,
              // whose release could otherwise count as `onPress`.
              setCanClose(false);
              props.onRemoveIcon?.(index);
            }}
          >
            {body}
          </Pressable>
        ) : (
          <Pressable
            key="normal"
            role="button"
            onPress={() => props.onPress?.(index)}
            onLongPress={
              longPressDisabled
                ? undefined
                : () => {
                    // The release after a long press doesn't fire `onPress`, so the owner gets one
                    // callback or the other for a touch.
                    setCanClose(true);
                    props.onLongPress?.(index);
                  }
            }
          >
            {body}
          </Pressable>
        )}
        {canClose && (
          <Pressable
            role="button"
            aria-label={t('close')}
            hitSlop={12}
            style={s.close}
            onPress={() => {
              // The tag disappears on its own, even if the owner keeps it in its list; `onClose`
              // is the owner's chance to drop it.
              setClosed(true);
              props.onClose?.(index);
            }}
          >
            <Picture source={closeIcon} size={20} style={props.imageStyle} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * The ground is a layer of its own so that its opacity doesn't fade the text. The close button is
 * 20 wide and moved out by 10, which puts its centre on the tag's corner.
 */
const useStyles = makeStyles((c) => ({
  tag: { height: 30, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  body: { paddingHorizontal: 10, paddingVertical: 5 },
  ground: { backgroundColor: '#333333', opacity: 0.4, borderRadius: 3 },
  text: { fontSize: 14, lineHeight: 20, color: c.text },
  close: {
    position: 'absolute',
    top: -10,
    right: -10,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: c.card,
  },
}));
