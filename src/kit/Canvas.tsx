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
      contentInset={{ top: 0, left: 0, bottom: 0, right: 0 }}
      scalesPageToFit
      scrollEnabled={false}
      opaque={false}
      underlayColor="transparent"
    />
  </View>
);
