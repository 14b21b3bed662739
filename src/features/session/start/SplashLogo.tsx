import { Image } from 'react-native';
import { px2dp } from '#/components/styles';
import { isANDROID } from '#/shell/platform';

/** The picture of the host's own splash screen, so that nothing moves when that goes. */
export function SplashLogo({ onLoad }: { onLoad: () => void }) {
  return (
    <Image
      source={{ uri: isANDROID ? 'splash_logo' : 'launch_logo.png' }}
      style={{ width: px2dp(153), height: px2dp(178) }}
      onLoad={onLoad}
    />
  );
}
