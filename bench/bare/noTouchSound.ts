/**
 * The system's sound for a touched drawing, which browsers don't play. `react-native-svg` asks for it with `require`,
 * and would keep every unused part of react-native-web in the page with it.
 */
export default { playTouchSound() {} };
