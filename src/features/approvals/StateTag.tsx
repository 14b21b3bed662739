/*
 * Shows a state as a small tag with an icon, a text colour and a ground. `StateTag` finds the look
 * by the status of a flow, and `LookTag` draws whatever look it is handed, so that other kinds of
 * state can use it too.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleSlash from 'lucide-react-native/icons/circle-slash';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import { Text, View } from 'react-native';
import type { Colors } from '#/components/colors';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { flowStatusEnum } from '#/shell/enums';

const { accept, reject, cancel, checking } = flowStatusEnum;

/**
 * Holds names of colours, not colours; `LookTag` looks them up when it renders. `as const` keeps
 * them literal, so that they fit `keyof Colors`.
 */
const looks = {
  [accept]: { icon: CircleCheck, color: 'doneText', ground: 'doneTint' },
  [reject]: { icon: CircleX, color: 'deep', ground: 'tint' },
  [checking]: { icon: Clock, color: 'attentionText', ground: 'attentionTint' },
  [cancel]: { icon: CircleSlash, color: 'text2', ground: 'field' },
} as const;

interface Props {
  /** One of `flowStatusEnum`. */
  status: string | undefined;
  /**
   * Shown as it comes; it isn't derived from the status.
   */
  name: string | undefined;
}

/** How an application in a list stands. */
export const StateTag = ({ status, name }: Props) => <LookTag look={looks[status as keyof typeof looks]} name={name} />;

export interface TagLook {
  icon: PictureSource;
  color: keyof Colors;
  ground: keyof Colors;
}

/** A state on its own ground. */
export function LookTag({ look, name }: { look: TagLook | undefined; name: string | undefined }) {
  const s = useStyles();
  const colors = useColors();
  // A status that isn't in the table has no look: the name then stands without icon or ground, in
  // the colour of its text style.
  const color = look && colors[look.color];
  return (
    <View style={[s.tag, look && { backgroundColor: colors[look.ground] }]}>
      {look && <Picture source={look.icon} size={14} color={color} />}
      <Text numberOfLines={1} style={[s.fontTitle14, s.fontMedium, look && { color }]}>
        {name}
      </Text>
    </View>
  );
}

/**
 * Short names share the least width of 90, while longer ones widen the tag.
 */
const useStyles = makeStyles(() => ({
  tag: {
    minWidth: 90,
    height: 30,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 2,
  },
}));
