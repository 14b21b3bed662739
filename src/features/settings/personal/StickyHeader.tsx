/*
 * Draws a compact bar with a small avatar, a title and the head buttons. It keeps no visibility
 * state: the two personal centers mount it past their scroll threshold and remove it again.
 */
import { Text, View } from 'react-native';
import { Avatar } from '#/components/images/Avatar';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { HeadButtons } from './HeadButtons';

/** Lies over the page once its own head has been scrolled away. */
export function StickyHeader({ onShowInfo }: { onShowInfo: () => void }) {
  const s = useStyles();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  return (
    <View style={[s.header, { paddingTop: statusBarHeight }]}>
      <View style={s.bar}>
        <Avatar size={28} />
        <Text style={s.title}>{t('my')}</Text>
        <HeadButtons onShowInfo={onShowInfo} />
      </View>
    </View>
  );
}

/**
 * Being absolute, the header takes no room in the layout, so the content doesn't jump when it
 * comes or goes.
 */
const useStyles = makeStyles((c) => ({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
  bar: { height: 56, paddingLeft: 12, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
}));
