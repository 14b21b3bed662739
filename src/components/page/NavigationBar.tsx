import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { type ReactNode, useState } from 'react';
import {
  Keyboard,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { SearchBox, type SearchBoxProps } from '../form/SearchBox';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles, useColors } from '../styles';

export interface NavigationBarProps extends SearchBoxProps {
  title?: string;
  /** Stands in place of the title. */
  titleView?: ReactNode;
  /** Its colour also reaches the back arrow. */
  titleStyle?: StyleProp<TextStyle>;
  /** Centred, unless "left" puts it beside the back arrow. */
  titlePosition?: 'left' | 'middle';
  hideLeftIcon?: boolean;
  leftIcon?: PictureSource;
  /** Runs in place of leaving the page. */
  leftFunc?: () => void;
  leftCon?: ReactNode;
  middleCon?: ReactNode;
  rightCon?: ReactNode;
  /** The bar lies over the top of the body. */
  immerse?: boolean;
  immerseBackgroundColor?: string;
  navigationBarStyle?: StyleProp<ViewStyle>;
}

/** The bar at the top of a page: back arrow, title or search box, and room for the page's own buttons. */
export function NavigationBar(props: NavigationBarProps) {
  const { immerse, immerseBackgroundColor, navigationBarStyle, hideLeftIcon, leftIcon = ChevronLeft } = props;
  const s = useStyles();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const [leftWidth, setLeftWidth] = useState(0);
  const [rightWidth, setRightWidth] = useState(0);
  const color = StyleSheet.flatten(props.titleStyle)?.color;
  return (
    <View
      style={[
        immerse ? [s.immersed, { backgroundColor: immerseBackgroundColor }] : s.bar,
        { paddingTop: statusBarHeight },
        navigationBarStyle,
      ]}
    >
      <View style={s.row}>
        <View style={s.slot} onLayout={widthTo(setLeftWidth)}>
          {!hideLeftIcon && (
            <BarButton
              icon={leftIcon}
              label={t('back')}
              color={typeof color === 'string' ? color : undefined}
              style={s.back}
              onPress={() => (props.leftFunc ? props.leftFunc() : Actions.pop())}
            />
          )}
          {props.leftCon}
        </View>
        <Middle {...props} sideWidth={Math.max(leftWidth, rightWidth)} />
        <View style={s.slot} onLayout={widthTo(setRightWidth)}>
          {props.rightCon}
        </View>
      </View>
    </View>
  );
}

const widthTo = (set: (width: number) => void) => (event: LayoutChangeEvent) => set(event.nativeEvent.layout.width);

/** The title keeps to the page's centre, whatever stands at its sides. */
function Middle(props: NavigationBarProps & { sideWidth: number }) {
  const s = useStyles();
  if (props.searchFunc || props.searchClickFunc) {
    return (
      <View style={[s.search, props.hideLeftIcon && !props.leftCon && s.ml12, !props.rightCon && s.mr12]}>
        <SearchBox {...props} />
      </View>
    );
  }
  const title = props.titleView ?? (
    <Text role="heading" aria-level={1} numberOfLines={1} style={[s.title, props.titleStyle]}>
      {props.title}
    </Text>
  );
  const content = props.titleView || props.title ? title : props.middleCon;
  if (props.titlePosition === 'left') return <View style={s.leftTitle}>{content}</View>;
  return (
    <>
      <View pointerEvents="box-none" style={[s.centre, { left: props.sideWidth, right: props.sideWidth }]}>
        {content}
      </View>
      <View pointerEvents="none" style={s.flex1} />
    </>
  );
}

interface BarButtonProps {
  /** What it does, in words; drawn when there is no icon. */
  label: string;
  icon?: PictureSource;
  color?: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A button of the page's bar. */
export function BarButton({ label, icon, color, style, onPress }: BarButtonProps) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity
      role="button"
      aria-label={label}
      timeOut={500}
      style={[s.button, style]}
      // What is being typed may count only once its field is left.
      onPressIn={Keyboard.dismiss}
      onPress={onPress}
    >
      {icon ? (
        <Picture source={icon} color={color} />
      ) : (
        <Text style={[s.fontTitle16, { color: color ?? colors.text }]}>{label}</Text>
      )}
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { backgroundColor: c.card, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: c.line, zIndex: 1 },
  immersed: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 5 },
  row: { height: 44, flexDirection: 'row', alignItems: 'center' },
  slot: { height: 44, flexDirection: 'row', alignItems: 'center', zIndex: 1 },
  centre: { position: 'absolute', top: 0, bottom: 0, alignItems: 'center', justifyContent: 'center' },
  leftTitle: { flex: 1, justifyContent: 'center' },
  search: { flex: 1, flexDirection: 'row' },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  back: { paddingLeft: 4, alignItems: 'flex-start' },
  button: { height: 44, minWidth: 44, paddingHorizontal: 10, alignItems: 'center', justifyContent: 'center' },
}));
