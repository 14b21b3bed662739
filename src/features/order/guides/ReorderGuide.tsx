/*
 * Draws a copy of the button that repeats an order over the dimmed detail page, and below it a
 * framed text whose arrow points up at the copy. The caller names the storage key, so that each
 * kind of detail page can show its guide once on its own. useGuide turns the key and the readiness
 * of the page into the state that mounts or removes the layer.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { GuideButton, GuideLayer, GuideOutline } from './GuideLayer';
import type { GuideStorageKey } from './guideKeys';
import { useGuide } from './useGuide';

interface ReorderGuideProps {
  /** The detail shows its button to order again. */
  showReorderButton: boolean;
  storageKey: GuideStorageKey;
}

/** Shows once where an order can be repeated. */
export function ReorderGuide({ showReorderButton, storageKey }: ReorderGuideProps) {
  const s = useStyles();
  const { statusBarHeight } = useSelect((state) => state.commonModelStyles);
  // The button may appear after the first render: the hook starts once this turns true.
  const [isUp, close] = useGuide(showReorderButton, storageKey);
  if (!isUp) return null;
  return (
    <GuideLayer title={t('reorderGuideTitle')} onClose={close}>
      <View style={[s.place, { top: statusBarHeight }]}>
        <View style={s.repeat}>
          <Text style={[s.fontWhite16, s.fontMedium]}>{t('repeatOrder')}</Text>
        </View>
        <View style={s.message}>
          <GuideOutline width={297} height={127} frameTop={56} arrow="M200 56Q272 52 272 24m-6 8l6-8 6 8">
            <Text style={s.fontWhite16}>{t('reorderGuideTitle')}</Text>
            <Text style={s.fontWhite16}>{t('reorderGuideSubTitle')}</Text>
          </GuideOutline>
          <GuideButton onPress={close} />
        </View>
      </View>
    </GuideLayer>
  );
}

/**
 * The copy is placed absolutely and takes no room, so marginTop alone keeps the message below it.
 * Unscaled, the copy ends at 8 + 29 = 37 and the tip of the arrow lies at 19 + 24 = 43.
 */
const useStyles = makeStyles(() => ({
  place: { position: 'absolute', right: 0 },
  repeat: {
    position: 'absolute',
    top: 8,
    right: 8,
    minWidth: 94,
    height: 29,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#FA2C19',
  },
  message: { marginTop: 19, marginRight: 47, gap: 34, alignItems: 'center' },
}));
