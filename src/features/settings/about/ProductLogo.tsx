/*
 * Draws one remote image as a scaled square whose corner radius is a fifth of its side: 80 gives
 * 16.
 */
import { Image } from 'react-native';
import { px2dp } from '#/components/styles';
import { staticHost } from '#/shell/config';

const logo = { uri: `${staticHost}/selvo/codeLogo.png` };

/** The application's sign. */
export function ProductLogo({ size }: { size: number }) {
  const side = px2dp(size);
  return <Image source={logo} aria-label="Selvo" style={{ width: side, height: side, borderRadius: side / 5 }} />;
}
