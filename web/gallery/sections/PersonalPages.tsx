/*
 * Stacks the region and feedback pages in boxes of their own height.
 */
import { View } from 'react-native';
import Regions from '#/features/languages/settings/Regions';
import Feedback from '#/features/settings/language/Feedback';

/** No menu opens these. */
export default function PersonalPages() {
  // Index 0 is falsy, so Regions gets 240 and Feedback 844; swapping the two would swap their
  // heights.
  return [Regions, Feedback].map((Page, index) => (
    <View key={Page.name} style={{ height: index ? 844 : 240, marginBottom: 12 }}>
      <Page />
    </View>
  ));
}
