/*
 * Draws the plus or minus button of a product and reports the press. It keeps no state: the parent
 * says what is picked and decides what a press does.
 */
import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';

interface Props {
  name?: string | null;
  isPicked: boolean;
  /** Nothing more can be picked; a press still tells why. */
  isFull: boolean;
  onPress: () => void;
}

/** Puts a product into the basket, or takes it out. */
export function PickToggle({ name, isPicked, isFull, onPress }: Props) {
  // Only products that are not picked are dimmed when the basket is full; the picked ones can
  // still be taken out.
  const s = useStyles();
  const { actionText, text2 } = useColors();
  return (
    <VexaTouchable
      role="button"
      aria-label={`${t(isPicked ? 'delete' : 'pickProduct')} ${name ?? ''}`}
      style={[s.toggle, isFull && !isPicked && s.full]}
      onPress={onPress}
    >
      <Picture source={isPicked ? CircleMinus : CirclePlus} size={24} color={isPicked ? text2 : actionText} />
    </VexaTouchable>
  );
}

/**
 * The touch area is 44 high, but the margins of -10 above and below leave it only 24 in the
 * layout, the size of the icon.
 */
const useStyles = makeStyles(() => ({
  toggle: {
    width: 44,
    height: 44,
    marginVertical: -10,
    marginRight: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  full: { opacity: 0.5 },
}));
