import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useSelect } from '#/shell/store';
import { ScanLine } from './ScanLine';
import { useScanPageStyles } from './scanPageStyles';

interface Props {
  mantleColor: string;
  /** Stands above the window. */
  top: ReactNode;
  /** As high as the page has room, in place of a square. */
  isTall?: boolean;
  isReading: boolean;
  /** Stands below the window. */
  children: ReactNode;
}

const corners = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

/** The clear window into which the code is to be brought, in the middle of a dimmed page. */
export function ScanWindow({ mantleColor, top, isTall, isReading, children }: Props) {
  const s = useScanPageStyles();
  const [height, setHeight] = useState(0);
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  const dim = { backgroundColor: mantleColor };
  return (
    <View pointerEvents="box-none" style={s.flex1}>
      <View pointerEvents="box-none" style={dim}>
        {top}
      </View>
      <View pointerEvents="none" style={[s.row, isTall ? s.flex1 : s.square]}>
        <View style={[s.flex1, dim]} />
        <View style={s.window} onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}>
          {corners.map((corner) => (
            <View key={corner} style={[s.scanCornerBox, s[corner]]}>
              <View style={[s.cornerHorizon, s[corner]]} />
              <View style={[s.cornerVertical, s[corner]]} />
            </View>
          ))}
          {isReading && <ScanLine height={height} />}
        </View>
        <View style={[s.flex1, dim]} />
      </View>
      <View pointerEvents="box-none" style={[!isTall && s.flex1, { paddingBottom: bottomBarHeight }, dim]}>
        <View pointerEvents="box-none" style={[s.foot, isTall ? s.lowFoot : s.flex1]}>
          {children}
        </View>
      </View>
    </View>
  );
}
