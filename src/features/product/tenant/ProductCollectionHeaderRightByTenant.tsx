/*
 * Renders the text buttons at the right of the bar on the page of collected products. Editing
 * swaps the edit button for the one that completes it, and share mode takes the group button away.
 * For the Quorla tenant no edit button stands here, as the page's foot has it instead; the two
 * conditions must stay opposite.
 */
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isQuorlaTenant } from '#/i18n/tenant';

interface Props {
  styles?: { headerRight?: StyleProp<ViewStyle>; headerRightText?: StyleProp<TextStyle> };
  isEdit?: boolean;
  isShareMode?: boolean;
  onPressComplete?: () => void;
  onPressEdit?: () => void;
  onPressGroup?: () => void;
}

/** What the page of collected products offers in its bar. */
export function ProductCollectionHeaderRightByTenant({ styles = {}, isEdit, isShareMode, ...on }: Props) {
  // What remains of the props after the flags and styles is gathered in "on"; a button whose
  // handler is missing still shows, and does nothing.
  const s = useStyles();
  const button = (word: string, onPress?: () => void) => (
    <KivTouchableOpacity hitSlop={{ top: 12, bottom: 12 }} onPress={() => onPress?.()}>
      <Text style={[s.fontTitle14, styles.headerRightText]}>{word}</Text>
    </KivTouchableOpacity>
  );
  return (
    <View style={[s.row, styles.headerRight]}>
      {isEdit && button(t('complete'), on.onPressComplete)}
      {!isEdit && !isQuorlaTenant() && button(t('edit'), on.onPressEdit)}
      {!isShareMode && button(t('group'), on.onPressGroup)}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: 16, paddingRight: 16 },
}));
