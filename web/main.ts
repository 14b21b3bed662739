/*
 * Decides by the address and the device what the page becomes: price tags, a framed device or the
 * application itself. Each stands behind its own import(), so the others don't run.
 */
import { deviceFor, needsFrame } from './frame/devices';
import { allGiven } from './givenOnce';
import { askEarly } from './host/server';

const query = new URLSearchParams(location.search);
const device = deviceFor(query.get('client'));

if (query.has('priceTags')) {
  await import('./priceTags/page');
} else if (query.get('frame') !== 'off' && needsFrame(device)) {
  const { showFrame } = await import('./frame/frame');
  showFrame(device);
} else {
  // A login that the address asks for comes first.
  if (!allGiven().as) askEarly('keptLogin');
  await import('./application');
}
