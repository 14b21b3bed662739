/*
 * Shows the customer acquisition page in a box of fixed height, fed with made-up call data.
 */
import { View } from 'react-native';
import CustomerAcquisitionH5View from '#/features/miniapp/pages/CustomerAcquisitionH5View';

/**
 * The userData field is JSON in a string, not an object.
 */
const call = {
  uuid: 'gallery',
  appCode: 'selvo',
  bizKey: 'lead-1',
  bizType: 3,
  mobile: 'hidden',
  voiceLine: '1',
  userData: '{"from":"gallery"}',
  userRealIp: '127.0.0.1',
};

export default function CustomerCall() {
  return (
    <View style={{ height: 480 }}>
      <CustomerAcquisitionH5View {...call} />
    </View>
  );
}
