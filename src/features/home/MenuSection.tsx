import { useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface SectionProps {
  style?: StyleProp<ViewStyle>;
}

interface ReloadProps extends SectionProps {
  /** Its button turns until this is done. */
  onReload: () => Promise<unknown>;
}

/** Says that something could not be loaded, and loads it again. */
export function ReloadRow({ style, onReload }: ReloadProps) {
  const s = useStyles();
  const [isBusy, setBusy] = useState(false);
  const reload = async () => {
    // Set before the wait, so that the button shows at once that the press was taken.
    setBusy(true);
    await onReload();
    setBusy(false);
  };
  // The caller's style comes last and so wins over the row's own.
  return (
    <View style={[s.error, style]}>
      <Text style={[s.flex1, s.fontSubtitle14]}>{t('listLoadFailed')}</Text>
      <KivButton
        kind="second"
        title={t('reload')}
        busy={isBusy}
        hitSlop={8}
        contentContainerStyle={s.reload}
        textStyle={[s.fontTitle14, s.fontMedium]}
        onPress={reload}
      />
    </View>
  );
}

/** Stands in place of a group that could not be loaded. */
export function MenuError({ title, style, onReload }: ReloadProps & { title: string }) {
  // The style goes to the card as a whole; the row inside keeps its own padding of 12.
  const s = useStyles();
  return (
    <View style={[s.section, style]}>
      <Text role="heading" aria-level={2} style={s.title}>
        {title}
      </Text>
      <ReloadRow onReload={onReload} />
    </View>
  );
}

/** Stands in place of a group while it loads. */
export function MenuPlaceholder({ style }: SectionProps) {
  // Five cells share the width equally, whatever number of menus follows. The title block is 16
  // high with margins of 4 above and below, which makes 24, the line height of the real title, so
  // the title's place keeps its height.
  const s = useStyles();
  return (
    <View aria-busy style={[s.section, style]}>
      <PlaceholderBlock style={s.titleBlock} />
      <View style={s.blocks}>
        {['a', 'b', 'c', 'd', 'e'].map((key) => (
          <View key={key} style={s.block}>
            <PlaceholderBlock style={s.img32} />
            <PlaceholderBlock style={s.nameBlock} />
          </View>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  section: { paddingTop: 12, paddingBottom: 4, backgroundColor: c.card },
  title: { marginHorizontal: 12, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  error: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  reload: { height: 32, paddingHorizontal: 14 },
  titleBlock: { width: 64, height: 16, marginHorizontal: 12, marginVertical: 4 },
  blocks: { flexDirection: 'row' },
  block: { flex: 1, alignItems: 'center', gap: 8, paddingVertical: 13 },
  nameBlock: { width: 48, height: 12 },
}));
