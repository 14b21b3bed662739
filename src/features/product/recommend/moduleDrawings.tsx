/*
 * Draws the titles and the background of recommendation cards as components that `Picture` accepts
 * as sources. The titles are real text behind one shared `Title`, so they follow the language and
 * are exposed as headings.
 */
import { Text, View } from 'react-native';
import type { DrawingProps } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';

/** The name of a module. It takes the room that its language needs. */
function Title({ size, name }: DrawingProps & { name: MessageKey }) {
  const s = useStyles();
  // `size` is a lower bound, not a fixed width: a name that is wider than the size asked for may
  // grow beyond it.
  return (
    <Text role="heading" aria-level={2} numberOfLines={1} style={[s.title, { minWidth: Number(size) }]}>
      {t(name)}
    </Text>
  );
}

export const TodayMainPushTitle = (props: DrawingProps) => <Title {...props} name="strategyTagTodayMainPush" />;
export const BigProductTitle = (props: DrawingProps) => <Title {...props} name="strategyTagBigProduct" />;
export const SLevelTitle = (props: DrawingProps) => <Title {...props} name="strategyTagSLevel" />;
export const TrendingTitle = (props: DrawingProps) => <Title {...props} name="strategyTagTrending" />;
export const NewProductTitle = (props: DrawingProps) => <Title {...props} name="strategyTagNewProduct" />;
export const MainPushTitle = (props: DrawingProps) => <Title {...props} name="strategyTagMainPush" />;

/** A band behind the name, over a plain card. */
export function ModuleGround() {
  const s = useStyles();
  return <View style={s.band} />;
}

/**
 * The band's 44 equals the height of the head in `CategoryModule`; if they differ, the tint no
 * longer ends where the head does.
 */
const useStyles = makeStyles((c) => ({
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  band: { height: 44, backgroundColor: c.tint },
}));
