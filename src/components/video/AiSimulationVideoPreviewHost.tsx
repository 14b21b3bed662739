/*
 * Keeps at most one video on show and draws it over its parent. Opening and closing come from
 * outside, through the handlers given to `registerPreviewHost`; they set `shown`, from which each
 * drawing derives the address and the place. With a rectangle the video lies in a box computed
 * from the measured area, without one it fills a modal with a close button.
 */
import { useEffect, useState } from 'react';
import { Modal, StyleSheet, Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { isRecord } from '#/shell/utils/records';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { makeStyles } from '../styles';
import { fileUri } from './fileUri';
import { KivVideo } from './KivVideo';
import { type Area, type PreviewRectangle, previewBox } from './previewBox';
import { registerPreviewHost } from './videoPreview';

interface Shown {
  path: string;
  /** Without one, the whole screen. */
  rect?: PreviewRectangle;
}

/** Shows a video over a page: where the page has kept a place free for it, or on the whole screen. */
export function AiSimulationVideoPreviewHost() {
  const s = useStyles();
  const paddingTop = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const [shown, setShown] = useState<Shown>();
  const [area, setArea] = useState<Area>({ width: 0, height: 0 });
  const close = () => setShown(undefined);
  // The handlers use nothing but a state setter, which React keeps the same, so registering once
  // is enough. What `registerPreviewHost` returns becomes the effect's cleanup.
  useEffect(
    () =>
      registerPreviewHost({
        // Anything but a record counts as no rectangle and leads to the whole screen.
        open: (path, rect) => setShown({ path, rect: isRecord(rect) ? rect : undefined }),
        close: () => setShown(undefined),
      }),
    [],
  );

  const uri = shown && fileUri(shown.path);
  // Page units become screen units: with a `viewportWidth` of 400 on an area 800 wide, a `left` of
  // 10 becomes 20. Until the area is measured, or if the measures make no sense, there is no box,
  // and nothing shows: the modal is only for a missing rectangle.
  const box = shown?.rect && previewBox(shown.rect, area);
  // The key gives another address a new player with fresh state.
  const video = uri && <KivVideo key={uri} source={{ uri }} prepareFirstFrame style={StyleSheet.absoluteFill} />;
  return (
    <View
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent: { layout } }) => {
        const { width, height } = layout;
        // Returning the same object for an unchanged size spares a drawing.
        setArea((last) => (last.width === width && last.height === height ? last : { width, height }));
      }}
    >
      {box && <View style={[s.box, box]}>{video}</View>}
      {shown && !shown.rect && (
        <Modal transparent animationType="fade" onRequestClose={close}>
          <View style={[s.screen, { paddingTop }]}>
            <View style={s.header}>
              <KivTouchableOpacity hitSlop={10} onPress={close}>
                <Text style={s.close}>{t('close')}</Text>
              </KivTouchableOpacity>
            </View>
            <View style={s.flex1}>{video}</View>
          </View>
        </Modal>
      )}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  box: { position: 'absolute', overflow: 'hidden', backgroundColor: '#000000' },
  screen: { flex: 1, backgroundColor: '#000000' },
  header: { height: 44, flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', paddingHorizontal: 16 },
  close: { fontSize: 16, lineHeight: 24, color: '#FFFFFF' },
}));
