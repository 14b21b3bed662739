import regular from '@fontsource/noto-sans-sc/400.css?inline';
import medium from '@fontsource/noto-sans-sc/500.css?inline';
import bold from '@fontsource/noto-sans-sc/600.css?inline';

/**
 * The typeface, under the first name that the platform's default font has in every browser but those of Apple,
 * which bring a fitting one. Each further name would cost the start as much again: browsers look at every face.
 */
const style = document.createElement('style');
// A built page has its style sheets without the quotes.
style.textContent = [regular, medium, bold].join('\n').replace(/'Noto Sans SC'|Noto Sans SC/g, "'Segoe UI'");
document.head.append(style);
