import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { makeStyles } from '#/components/styles';

const slots = ['consignmentType', 'yj', 'zp', 'gcj', 'cq', 'jg'] as const;
export type TagSlot = (typeof slots)[number];

type TagCardProps = { [P in `${TagSlot}${'Name' | 'NameColor' | 'BorderColor'}`]?: string } & {
  /** Come last: they can take the row from its place at the start of the name. */
  commonStyles?: StyleProp<ViewStyle>;
};

const REBUILT = '#D99B00';

/** The small tags before the name of an order's line. The name leaves them room. */
export function TagCard({ commonStyles, ...tags }: TagCardProps) {
  const s = useStyles();
  return (
    <View style={[s.tags, commonStyles]}>
      {slots.map((slot) => {
        const name = tags[`${slot}Name`];
        const standard = slot === 'jg' ? REBUILT : undefined;
        const borderColor = tags[`${slot}BorderColor`] ?? standard;
        const color = tags[`${slot}NameColor`] ?? standard;
        return name ? (
          <View key={slot} style={[s.tag, borderColor ? { borderColor } : undefined]}>
            <Text style={[s.word, color ? { color } : undefined]}>{name}</Text>
          </View>
        ) : null;
      })}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  tags: { position: 'absolute', top: 0, left: 0, flexDirection: 'row', zIndex: 1 },
  tag: {
    marginRight: 4,
    paddingVertical: 3,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: c.action,
  },
  word: { fontSize: 10, lineHeight: 10, color: c.actionText },
}));
