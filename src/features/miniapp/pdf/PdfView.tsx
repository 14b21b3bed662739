/*
 * Hands the viewer's props to the host's native view, registered under the name in `PDF_VIEW`.
 * Props with a fixed value come after the spread of the caller's, so a caller can't override them.
 * Events travel the other way: each is unwrapped from `nativeEvent` before the caller's handler
 * gets it, and an error's message serves as its cause too.
 */
import { type NativeSyntheticEvent, requireNativeComponent, type ViewProps } from 'react-native';
import { PDF_VIEW } from './hasPdfView';
import type { PdfViewProps } from './viewerProps';

interface NativeProps extends ViewProps {
  source: PdfViewProps['source'];
  scale: number;
  minScale: number;
  maxScale: number;
  enablePaging: boolean;
  enableDoubleTapZoom: boolean;
  showsVerticalScrollIndicator: boolean;
  /** Each page is seen whole, by its width and height. */
  fitPolicy: 'both';
  trustAllCerts: boolean;
  progressColor: string;
  onScaleChanged: (event: NativeSyntheticEvent<{ scale: number }>) => void;
  onError: (event: NativeSyntheticEvent<{ message?: string }>) => void;
}

/**
 * Made once, at module level: a component created during rendering would be a new type each time
 * and remount the native view.
 */
const NativePdfView = requireNativeComponent<NativeProps>(PDF_VIEW);

/** The platform's viewer. */
export default function PdfView({ zoom, enablePaging = false, onScaleChanged, onError, ...rest }: PdfViewProps) {
  return (
    <NativePdfView
      {...rest}
      scale={zoom?.factor ?? 1}
      enablePaging={enablePaging}
      enableDoubleTapZoom
      showsVerticalScrollIndicator
      fitPolicy="both"
      trustAllCerts={false}
      progressColor="#f02b2b"
      onScaleChanged={({ nativeEvent }) => onScaleChanged?.(nativeEvent.scale)}
      onError={({ nativeEvent: { message } }) => onError?.({ message, cause: message })}
    />
  );
}
