import hongKong from '@fontsource-variable/noto-sans-hk/files/noto-sans-hk-39-wght-normal.woff2?url';
import faces from '@fontsource-variable/noto-sans-sc/wght.css?inline';

/**
 * The typeface, under the first name that the platform's default font has in every browser but those of Apple,
 * which bring a fitting one. Each further name would cost the start as much again: browsers look at every face.
 */
const style = document.createElement('style');
// A built page has its style sheets without the quotes.
style.textContent = faces.replace(/'Noto Sans SC Variable'|Noto Sans SC Variable/g, "'Segoe UI'");
// The only character of the menus that the simplified face lacks.
style.textContent += `@font-face{font-family:'Segoe UI';font-weight:100 900;src:url(${hongKong});unicode-range:U+8CD2}`;
document.head.append(style);
