/*
 * Builds a modal layer out of three parts that lie on each other: a fading mask, a scrollable area
 * with the picture, and a sheet that slides in with the ways to share. It decides nothing about
 * sharing; both contents come from the caller. While it is mounted it traps the focus and listens
 * to the back key.
 */
import { type ReactNode, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { SlideIn } from '#/components/sheet/SlideIn';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Fade } from '#/kit/Fade';
import { useFocusTrap } from '#/kit/useFocusTrap';
import { useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';

interface Props {
  picture: ReactNode;
  /** The ways to share it. */
  children: ReactNode;
  /**
   * Called by the mask, the back key and the cancel button alike. The frame does not hide itself,
   * so the caller has to unmount it.
   */
  onClose: () => void;
}

/** Dims the screen and shows a picture above the ways to share it. */
export function ShareFrame({ picture, children, onClose }: Props) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  const box = useRef<View>(null);
  useFocusTrap(box);
  // True marks the press as handled, as React Native's back handlers do.
  useBackKey(() => {
    onClose();
    return true;
  });
  // The mask comes first and therefore lies lowest. The scroll area covers it, and "box-none" lets
  // presses beside the picture through to the mask.
  return (
    <View ref={box} role="dialog" aria-modal aria-label={t('shareImageTitle')} tabIndex={-1} style={s.layer}>
      <Fade style={StyleSheet.absoluteFill}>
        <Pressable tabIndex={-1} aria-hidden testID="shareMask" style={s.mask} onPress={onClose} />
      </Fade>
      <ScrollView style={s.room} contentContainerStyle={s.middle} pointerEvents="box-none">
        <View style={s.picture}>{picture}</View>
      </ScrollView>
      <SlideIn style={[s.sheet, { paddingBottom: bottomBarHeight + 8 }]}>
        <View style={s.ways}>{children}</View>
        <KivButton kind="words" title={t('cancel')} textStyle={s.cancel} timeOut={500} onPress={onClose} />
      </SlideIn>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, outlineWidth: 0 },
  mask: { flex: 1, backgroundColor: c.mask },
  room: { flex: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  picture: { borderRadius: 8, overflow: 'hidden' },
  sheet: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: c.card },
  ways: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  cancel: { color: c.text },
}));
