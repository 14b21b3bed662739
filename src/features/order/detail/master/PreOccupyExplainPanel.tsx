/*
 * Draws a fixed explanation under a heading with a close button; it keeps no state and leaves
 * closing to onClose.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { RootState } from '#/shell/store';

interface Props {
  onClose: () => void;
  /**
   * Just the two measures that are used, so a caller can pass the whole commonModelStyles or a
   * small object.
   */
  commonModelStyles: Pick<RootState['commonModelStyles'], 'width' | 'bottomBarHeight'>;
}

/** Explains what it means that goods are on hold; the content of a `KivActionPanel`. */
export function PreOccupyExplainPanel({ onClose, commonModelStyles: { width, bottomBarHeight } }: Props) {
  const s = useStyles();
  return (
    <View style={[s.panel, { width, paddingBottom: bottomBarHeight }]}>
      <View style={s.header}>
        <Text role="heading" style={[s.fontTitle18, s.fontMedium]}>
          {t('preOccupyProduct')}
        </Text>
        <KivTouchableOpacity aria-label={t('close')} style={s.close} onPress={() => onClose()}>
          <Picture source={closeIcon} size={20} />
        </KivTouchableOpacity>
      </View>
      <View style={s.body}>
        <Text style={[s.fontTitle16, s.fontMedium]}>{t('whatIsPreOccupyProduct')}</Text>
        <Text style={[s.fontSubtitle14, s.mt8]}>{t('preOccupyExplain')}</Text>
      </View>
    </View>
  );
}

/**
 * The close button is taken out of the flow, so the heading stays centred over the full width. The
 * body's bottom padding of 32 comes on top of bottomBarHeight: with a bar of 20, the text ends 52
 * above the edge.
 */
const useStyles = makeStyles((c) => ({
  panel: { backgroundColor: c.card, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  header: { height: 70, alignItems: 'center', justifyContent: 'center' },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  body: { paddingHorizontal: 16, paddingBottom: 32 },
}));
