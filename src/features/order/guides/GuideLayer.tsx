import { type ReactNode, useRef } from 'react';
import { type View as NativeView, Pressable, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { PageOverlay } from '#/components/page/PageOverlay';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Fade } from '#/kit/Fade';
import { useFocusTrap } from '#/kit/useFocusTrap';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useBackKey } from '#/shell/useBackKey';

/** Keeps words readable above those of the page. */
const GROUND = 'rgba(0,0,0,0.6)';

interface Props {
  /** What the guide says; it names the layer. */
  title: string;
  onClose: () => void;
  children: ReactNode;
}

/** Dims the whole screen but for what a guide points at. A press anywhere closes it. */
export function GuideLayer(props: Props) {
  return (
    <PageOverlay>
      <Layer {...props} />
    </PageOverlay>
  );
}

function Layer({ title, onClose, children }: Props) {
  const s = useStyles();
  const layer = useRef<NativeView>(null);
  useFocusTrap(layer);
  useBackKey(() => {
    onClose();
    return true;
  });
  return (
    <Fade style={s.layer}>
      <Pressable ref={layer} role="dialog" aria-modal aria-label={title} tabIndex={-1} style={s.dim} onPress={onClose}>
        {children}
      </Pressable>
    </Fade>
  );
}

export function GuideButton({ onPress }: { onPress: () => void }) {
  const s = useStyles();
  return (
    <VexaTouchable style={s.button} onPress={onPress}>
      <Text style={s.fontWhite16}>{t('reorderGuideConfirm')}</Text>
    </VexaTouchable>
  );
}

interface OutlineProps {
  width: number;
  height: number;
  /** Upper edge of the frame. */
  frameTop: number;
  /** The arrow from the frame to what the words are about, as a path. */
  arrow: string;
  children: ReactNode;
}

/** A dashed frame around words, with an arrow out of it. */
export function GuideOutline({ width, height, frameTop, arrow, children }: OutlineProps) {
  const s = useStyles();
  const [right, bottom] = [width - 1, height - 1];
  const frame = `M9 ${frameTop}H${right - 8}q8 0 8 8V${bottom - 8}q0 8-8 8H9q-8 0-8-8V${frameTop + 8}q0-8 8-8`;
  return (
    <View style={{ width: px2dp(width), height: px2dp(height) }}>
      <Svg aria-hidden width={px2dp(width)} height={px2dp(height)} viewBox={`0 0 ${width} ${height}`}>
        <Path d={frame} fill={GROUND} stroke="#FFF" strokeWidth={1.5} strokeDasharray="5 4" />
        <Path d={arrow} fill="none" stroke="#FFF" strokeWidth={1.5} strokeLinecap="round" />
      </Svg>
      <View style={[s.words, { top: px2dp(frameTop) }]}>{children}</View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  dim: { flex: 1, backgroundColor: 'rgba(0,0,0,0.7)', outlineWidth: 0 },
  button: {
    minWidth: 120,
    height: 44,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: c.onAction,
    borderRadius: 4,
    backgroundColor: GROUND,
  },
  words: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', justifyContent: 'center' },
}));
