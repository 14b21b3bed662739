/*
 * Lays out a bar as wide as the window: a back button, a centre slot and a right slot in one row.
 * The title is no part of that row but a layer across the whole bar, so it stays centred whatever
 * the slots hold.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import type { ReactNode } from 'react';
import {
  Pressable,
  type StyleProp,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '#/i18n/i18n';
import { Picture } from '../images/Picture';
import { makeStyles } from '../styles';

interface KivNavBarProps {
  /**
   * Replaces the 44 of the style sheet. Only `undefined` is skipped, so 0 is applied too, and
   * `navBarStyle` comes later and wins over both.
   */
  height?: number;
  navBarStyle?: StyleProp<ViewStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** 0 lifts the limit. */
  titleLines?: number;
  /** In place of the arrow. */
  backImg?: ReactNode;
  leftElementStyle?: StyleProp<ViewStyle>;
  /**
   * Doesn't replace the title: when both are given, this is drawn over it.
   */
  centerElement?: ReactNode;
  centerElementStyle?: StyleProp<ViewStyle>;
  rightElement?: ReactNode;
  rightElementStyle?: StyleProp<ViewStyle>;
  /**
   * The back button is there without it too; a press then does nothing.
   */
  onBack?: () => void;
}

/** A title bar with three slots. The pages of the application have their bar from `PageContainer`. @public */
export function KivNavBar(props: KivNavBarProps) {
  const { height, title, titleLines = 1, backImg, onBack } = props;
  const s = useStyles();
  // Read from the hook, so the bar follows a rotation or a resized window.
  const { width } = useWindowDimensions();
  return (
    <View style={[s.bar, { width }, height !== undefined && { height }, props.navBarStyle]}>
      {title ? (
        <View pointerEvents="none" style={s.title}>
          <Text role="heading" numberOfLines={titleLines} style={[s.words, props.titleStyle]}>
            {title}
          </Text>
        </View>
      ) : null}
      <Pressable
        role="button"
        aria-label={t('back')}
        style={[s.back, props.leftElementStyle]}
        onPress={() => onBack?.()}
      >
        {backImg ?? <Picture source={ChevronLeft} size={24} />}
      </Pressable>
      <View style={[s.center, props.centerElementStyle]}>{props.centerElement}</View>
      <View style={[s.right, props.rightElementStyle]}>{props.rightElement}</View>
    </View>
  );
}

/**
 * The three slots add up to the full width: a bar of 375 gives 75, 225 and 75. The title layer
 * lets touches through, as it would otherwise stretch across all of them.
 */
const useStyles = makeStyles((c) => ({
  bar: { height: 44, flexDirection: 'row', backgroundColor: c.card },
  title: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
  words: { fontSize: 16, lineHeight: 24, color: c.text },
  back: { width: '20%', paddingLeft: 5, justifyContent: 'center' },
  center: { width: '60%' },
  right: { width: '20%', alignItems: 'center', justifyContent: 'center' },
}));
