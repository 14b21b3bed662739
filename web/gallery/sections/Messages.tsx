/*
 * Gives the message failure page a box 480 high and passes it no props.
 */
import { View } from 'react-native';
import FlowMessageFailPage from '#/features/message/detail/FlowMessageFailPage';

/** No message leads here yet. */
export default function Messages() {
  return (
    <View style={{ height: 480 }}>
      <FlowMessageFailPage />
    </View>
  );
}
