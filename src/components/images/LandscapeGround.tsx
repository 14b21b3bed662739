/*
 * Fills its parent with a dark scene in fixed colours that takes no touches. `slice` covers the
 * whole area and crops what sticks out, keeping the top and the middle.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

/** Ground of the landscape pages: the store's shelves, far behind. */
export function LandscapeGround() {
  return (
    <View aria-hidden pointerEvents="none" style={[StyleSheet.absoluteFill, { backgroundColor: '#302E2E' }]}>
      <Svg width="100%" height="100%" viewBox="0 0 1180 820" preserveAspectRatio="xMidYMin slice">
        <Path d="M700 60h120v160H700zM840 130h96v90h-96zM956 90h200v110H956z" fill="#3D3B3A" />
        <Path d="M0 220h1180v4H0z" fill="#3D3B3A" />
      </Svg>
    </View>
  );
}
