/*
 * Lays out a row with a label on the left and, on the right, either an element of the caller's or
 * up to two texts with icons and an arrow. The props go whole to the part that draws the texts,
 * which picks out what it needs. The row can be pressed if it has an onClick; its looks are the
 * same in both cases.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';

interface SelectionBarProps {
  /** The page's width, where the row doesn't fill its place. */
  screenWidth?: number;
  textLeft?: string;
  textRight?: string;
  /**
   * Shown just when textRight is there too.
   */
  textRight2?: string;
  /** The arrow that says "there is more". */
  rightIcon?: boolean;
  /** Takes the place of texts, icons and arrow. */
  rightElem?: ReactNode;
  /** Before the texts. */
  rightElemIcons?: ReactNode;
  /**
   * For the outermost box, also when the row can't be pressed; firstViewStyle is for the line
   * inside it.
   */
  touchStyle?: StyleProp<ViewStyle>;
  firstViewStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  textRightStyle?: StyleProp<TextStyle>;
  textRightStyle2?: StyleProp<TextStyle>;
  textRightViewStyle?: StyleProp<ViewStyle>;
  textRightViewStyle2?: StyleProp<ViewStyle>;
  /** The right side without, and with `rightElem`. */
  rightElemViewStyle?: StyleProp<ViewStyle>;
  rightStyle?: StyleProp<ViewStyle>;
  /**
   * Goes to the box around icons and texts, so it has no effect once rightElem is given;
   * rightStyle is the one that works there.
   */
  rightElemStyle?: StyleProp<ViewStyle>;
  /**
   * Called without arguments, so the press event doesn't reach it.
   */
  onClick?: () => void;
}

/** A row of the detail: what it is about on the left, what holds now on the right. */
export function SelectionBar(props: SelectionBarProps) {
  const { screenWidth, textLeft, textRight, rightElem, onClick } = props;
  const s = useStyles();
  // Undefined leaves the width to the layout; a number is set on the outer box and on the line
  // alike.
  const width = screenWidth === undefined ? undefined : { width: screenWidth };
  // The fixed height hangs on textRight, even if rightElem is what is shown. A row with rightElem
  // and no textRight therefore grows with its element.
  const line = (
    <View style={[s.line, width, textRight ? s.height55 : undefined, props.firstViewStyle]}>
      {Boolean(textLeft) && <Text style={[s.fontSubtitle14, props.titleStyle]}>{textLeft}</Text>}
      {rightElem ? <View style={[s.right, props.rightStyle]}>{rightElem}</View> : <RightTexts {...props} />}
    </View>
  );
  if (!onClick) return <View style={[s.bgColorWhite, width, props.touchStyle]}>{line}</View>;
  return (
    <VexaTouchable style={[s.bgColorWhite, width, props.touchStyle]} onPress={() => onClick()}>
      {line}
    </VexaTouchable>
  );
}

/**
 * What is left of the props after the first four is named styles, though it holds the remaining
 * ones as well, such as onClick.
 */
function RightTexts({ textRight, textRight2, rightIcon, rightElemIcons, ...styles }: SelectionBarProps) {
  const s = useStyles();
  const { text3 } = useColors();
  // The arrow's box is rendered without an arrow too, so texts end at the same place in rows with
  // and without one.
  return (
    <View style={[s.right, s.height55, styles.rightElemViewStyle]}>
      <View style={[s.texts, styles.rightElemStyle]}>
        {rightElemIcons}
        {Boolean(textRight) && (
          <View style={[s.shrink, styles.textRightViewStyle]}>
            <Text numberOfLines={1} style={[s.fontTitle16, s.atRight, styles.textRightStyle]}>
              {textRight}
            </Text>
          </View>
        )}
        {Boolean(textRight && textRight2) && (
          <View style={[s.shrink, styles.textRightViewStyle2]}>
            <Text numberOfLines={1} style={[s.fontTitle16, styles.textRightStyle2]}>
              {textRight2}
            </Text>
          </View>
        )}
      </View>
      <View style={s.img16}>{rightIcon && <Picture source={more_black} size={16} color={text3} />}</View>
    </View>
  );
}

/**
 * Both the group of texts and each text may shrink, so long ones are cut to their single line
 * instead of pushing the arrow out.
 */
const useStyles = makeStyles(() => ({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 12 },
  right: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  texts: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginLeft: 12 },
  shrink: { flexShrink: 1 },
  atRight: { textAlign: 'right' },
}));
