/*
 * Draws a small round badge at the top of a tool, with a plus or a minus, and gives the translated
 * type as its label for screen readers.
 */
import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** Says at the corner of a tool what a press does with it. */
export function ToolBadge({ type }: { type: 'add' | 'remove' }) {
  const s = useStyles();
  const { card } = useColors();
  return (
    <View role="img" aria-label={t(type)} style={[s.badge, type === 'add' && s.add]}>
      <Picture source={type === 'add' ? Plus : Minus} size={14} color={card} />
    </View>
  );
}

/**
 * Starting 5 right of the middle and 20 wide, the badge ends at 25, just past a centred picture 40
 * wide.
 */
const useStyles = makeStyles((c) => ({
  badge: {
    position: 'absolute',
    top: -4,
    left: '50%',
    marginLeft: 5,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: c.action,
  },
  add: { backgroundColor: c.doneText },
}));
