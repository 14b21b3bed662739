/*
 * Keeps a camera's zoom and focus point as state, with two controls that change them. The hook
 * owns both values and hands out their setters; a touch layer sets the focus, and a column of
 * buttons sets the zoom. Neither control keeps a copy, so the chosen button follows from the
 * shared zoom.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';

interface Zoom {
  /** Properties of the camera. */
  camera: { zoom: number; focus?: { x: number; y: number } };
  setZoom: (zoom: number) => void;
  setFocus: (focus: { x: number; y: number }) => void;
}

export function useZoom(): Zoom {
  const [zoom, setZoom] = useState(1);
  // Undefined until the picture is first touched.
  const [focus, setFocus] = useState<{ x: number; y: number }>();
  return { camera: { zoom, focus }, setZoom, setFocus };
}

/** Focuses where the picture is touched. */
export function FocusLayer({ setFocus }: Pick<Zoom, 'setFocus'>) {
  // Starts at 1 by 1, so that a touch before the first layout isn't divided by zero. The focus is
  // a fraction of the layer: a touch at 75 on a width of 300 gives x = 0.25.
  const [size, setSize] = useState({ width: 1, height: 1 });
  return (
    <Pressable
      aria-hidden
      tabIndex={-1}
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent: { layout } }) => setSize(layout)}
      onPress={({ nativeEvent: { locationX, locationY } }) =>
        setFocus({ x: locationX / size.width, y: locationY / size.height })
      }
    />
  );
}

const steps = [1, 2, 4];

/** For codes that are small or far away; nothing for a camera that can't zoom. */
export function ZoomSteps({ zoom, maxZoom }: { zoom: Zoom; maxZoom: number }) {
  const s = useStyles();
  // A maxZoom of 3 leaves 1 and 2. A maxZoom of 1 leaves a single step, which is no choice, so
  // nothing is drawn.
  const possible = steps.filter((step) => step <= maxZoom);
  if (possible.length < 2) return null;
  return (
    <View pointerEvents="box-none" style={s.column}>
      {possible.map((step) => {
        const isChosen = step === zoom.camera.zoom;
        return (
          <KivTouchableOpacity
            key={step}
            role="radio"
            aria-checked={isChosen}
            style={[s.step, isChosen && s.chosen]}
            onPress={() => zoom.setZoom(step)}
          >
            <Text style={[s.fontWhite14, s.fontMedium]}>{step}×</Text>
          </KivTouchableOpacity>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  column: { position: 'absolute', right: 0, top: 0, bottom: 0, justifyContent: 'center', gap: 8 },
  step: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  chosen: { backgroundColor: c.ink },
}));
