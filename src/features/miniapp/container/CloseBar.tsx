/*
 * Draws a bar with a back button, followed by either a close button or a title. It keeps no state:
 * presses go straight to the callbacks of its owner.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  /** In place of the close button. */
  title?: string;
  /** Of the icons. */
  color?: string;
  /**
   * Left out, the bar keeps the card colour of the theme.
   */
  backgroundColor?: string;
  onBack: () => void;
  onClose: () => void;
}

/** For mini-apps that bring no way back of their own. */
export function CloseBar({ title, color, backgroundColor, onBack, onClose }: Props) {
  const s = useStyles();
  // The choice rests on undefined, not on emptiness: a title of "" still takes the place of the
  // close button, and then onClose can't be reached from the bar.
  return (
    <View style={[s.bar, backgroundColor !== undefined && { backgroundColor }]}>
      <KivTouchableOpacity aria-label={t('back')} hitSlop={8} style={s.back} onPress={onBack}>
        <Picture source={ChevronLeft} size={20} color={color} />
      </KivTouchableOpacity>
      {title === undefined ? (
        <KivTouchableOpacity aria-label={t('close')} hitSlop={8} onPress={onClose}>
          <Picture source={closeIcon} size={20} color={color} />
        </KivTouchableOpacity>
      ) : (
        <Text role="heading" numberOfLines={1} style={[s.fontTitle22, s.fontMedium, s.flex1]}>
          {title}
        </Text>
      )}
    </View>
  );
}

/**
 * The title takes the remaining width through flex1 and is cut to one line, so a long one can't
 * outgrow the fixed height.
 */
const useStyles = makeStyles((c) => ({
  bar: { height: 44, flexDirection: 'row', alignItems: 'center', paddingLeft: 12, backgroundColor: c.card },
  back: { marginRight: 16 },
}));
