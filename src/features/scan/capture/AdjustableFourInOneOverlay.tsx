/*
 * Lays movable frames over a picture and reports where they are in the picture's pixels. The
 * picture is measured first, and nothing is drawn until that has succeeded for the current
 * picture. From then on the state holds the frames in screen measure, counted from the corner of
 * the shown picture. Each finished gesture replaces one frame, redraws the shade and reports all
 * of them, unless the pixels are the same as last time.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { AdjustableFrame, type FrameChange } from './AdjustableFrame';
import { getFramesBoundingRect, type Places, pixelsOf, placesOn } from './framePlaces';
import { type FrameCoords, type FrameKey, frameKeys, frameKinds, type Size } from './frames';
import { type DisplayLayout, ImageLayoutCalculator } from './ImageLayoutCalculator';

interface Props {
  imageUri: string;
  /** The area in which the picture is shown whole, in the middle. */
  screenLayout: Size;
  /** In pixels of the picture. */
  onFramesChange?: (coords: FrameCoords) => void;
  initialImageCoords: FrameCoords | null;
  editable?: boolean;
}

/**
 * These belong together: the places can be turned back into pixels only with the calculator they
 * were made with, so they are replaced as one.
 */
interface Placed {
  imageUri: string;
  calculator: ImageLayoutCalculator;
  display: DisplayLayout;
  places: Places;
}

/** Four frames over a picture, for the user to lay over what they are to show. */
export function AdjustableFourInOneOverlay({
  imageUri,
  screenLayout: { width, height },
  onFramesChange,
  initialImageCoords,
  editable = true,
}: Props) {
  const [placed, setPlaced] = useState<Placed>();
  const [activeKey, setActiveKey] = useState<FrameKey>();
  const reported = useRef('');

  // Takes the state as an argument, since `placed` still holds the old value in the call that sets
  // the new one.
  function report({ calculator, places }: Placed): void {
    const coords = pixelsOf(calculator, places);
    const text = JSON.stringify(coords);
    if (text === reported.current) return;
    reported.current = text;
    onFramesChange?.(coords);
  }

  // An effect event reads the newest `placed` and `initialImageCoords` without being a dependency
  // of the effect. Otherwise each moved frame would have the picture measured again.
  const begin = useEffectEvent((calculator: ImageLayoutCalculator, display: DisplayLayout) => {
    // The device was turned: the frames stay where they are on the picture.
    const coords = placed?.imageUri === imageUri ? pixelsOf(placed.calculator, placed.places) : initialImageCoords;
    const next = { imageUri, calculator, display, places: placesOn(calculator, coords) };
    reported.current = '';
    setActiveKey(undefined);
    setPlaced(next);
    report(next);
  });
  useEffect(() => {
    // Measuring is asynchronous: a result that arrives after the picture or the area has changed
    // must not place frames for the old one.
    let isOver = false;
    const calculator = new ImageLayoutCalculator();
    void calculator.initialize(imageUri, { width, height }).then((result) => {
      if (!isOver && result.success && result.displayLayout) begin(calculator, result.displayLayout);
    });
    return () => {
      isOver = true;
    };
  }, [imageUri, width, height]);

  // The frames of another picture would lie in wrong places.
  if (placed?.imageUri !== imageUri) return null;

  function handleFrameChange(key: FrameKey, { position, size }: FrameChange): void {
    if (!placed) return;
    // The frame sends position and size apart; here they become one rectangle again, and the other
    // frames keep theirs.
    const next = { ...placed, places: { ...placed.places, [key]: { ...position, ...size } } };
    setPlaced(next);
    report(next);
  }

  const { display, places } = placed;
  const shown = { width: display.displayWidth, height: display.displayHeight };
  // Covers just the shown picture, without the margins around it, so that a frame at 0, 0 lies on
  // the picture's corner.
  const layer = { position: 'absolute', left: display.offsetX, top: display.offsetY, ...shown } as const;
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <Shade places={places} shown={shown} layer={layer} />
      <View pointerEvents="box-none" style={layer}>
        {frameKeys.map((key) => {
          const frame = places[key];
          return (
            frame && (
              <AdjustableFrame
                // Another size of the screen places the frames anew.
                key={`${key} ${imageUri} ${shown.width} ${shown.height}`}
                frameKey={key}
                title={t(frameKinds[key].title)}
                currentPosition={frame}
                currentSize={frame}
                imageLayout={shown}
                isActive={key === activeKey}
                editable={editable}
                onFrameChange={handleFrameChange}
                onFrameActive={setActiveKey}
              />
            )
          );
        })}
      </View>
    </View>
  );
}

/** Darkens what will be cut off. */
function Shade({ places, shown, layer }: { places: Places; shown: Size; layer: object }) {
  // Four strips surround the rectangle that holds the frames. In a picture shown as 300 by 400,
  // with x 20, y 30, width 200 and height 300 kept, the top strip is 30 high, the bottom one
  // starts at 330, the left one is 20 wide and the right one starts at 220. The side strips are
  // only as high as the rectangle, because overlapping strips would be darker.
  const kept = getFramesBoundingRect(places, shown);
  if (!kept) return null;
  const { x, y, width, height } = kept;
  return (
    <View pointerEvents="none" style={layer}>
      <View style={[styles.shade, { left: 0, right: 0, top: 0, height: y }]} />
      <View style={[styles.shade, { left: 0, right: 0, top: y + height, bottom: 0 }]} />
      <View style={[styles.shade, { left: 0, top: y, width: x, height }]} />
      <View style={[styles.shade, { left: x + width, right: 0, top: y, height }]} />
    </View>
  );
}

const styles = StyleSheet.create({ shade: { position: 'absolute', backgroundColor: 'rgba(0, 0, 0, 0.58)' } });
