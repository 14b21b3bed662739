import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { CaptureOptions } from './captureOptions';
import { captureView } from './captureView';

export interface VexaViewShotHandle {
  /** Makes a picture of the content as it stands now; rejects where that fails. */
  capture: () => Promise<string>;
}

interface VexaViewShotProps {
  options?: CaptureOptions;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<VexaViewShotHandle>;
}

/** Can make a picture of its content: a receipt, a poster to share. */
export function VexaViewShot({ options = {}, style, children, ref }: VexaViewShotProps) {
  const content = useRef<View>(null);
  useImperativeHandle(ref, () => ({
    async capture() {
      if (!content.current) throw new Error('Nothing to capture: the content is not there.');
      return captureView(content.current, options);
    },
  }));
  return (
    <View ref={content} collapsable={false} style={style}>
      {children}
    </View>
  );
}
