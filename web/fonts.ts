import regular from '@fontsource/noto-sans-sc/400.css?inline';
import medium from '@fontsource/noto-sans-sc/500.css?inline';
import bold from '@fontsource/noto-sans-sc/600.css?inline';

const family = (css: string, name: string) => css.replaceAll("'Noto Sans SC'", `'${name}'`);

/**
 * The typeface under the names that texts ask for: the kit's own families, and the first name that the
 * platform's default font has in every browser but those of Apple, which bring a fitting one.
 */
const style = document.createElement('style');
style.textContent = [
  ...[regular, medium, bold].map((css) => family(css, 'Segoe UI')),
  family(regular, 'VexaZhengHT-Regular'),
  family(regular, 'VexaZhengHT-Light'),
  family(bold, 'VexaZhengHT-Bold'),
].join('\n');
document.head.append(style);
