import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type CanvasContext, canvasPage } from './canvasPage';
import { VexaWebView } from './VexaWebView';

interface Props {
  style?: StyleProp<ViewStyle>;
  context: CanvasContext;
}

/** Paints a square of cells of two colours, as of a two-dimensional code. */
export const Canvas = ({ style, context }: Props) => (
  <View style={style}>
    <VexaWebView
      style={style}
      source={{ html: canvasPage(context) }}
      automaticallyAdjustContentInsets={false}
      scalesPageToFit
    />
  </View>
);
