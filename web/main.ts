import { deviceFor, needsFrame } from './frame/devices';

const query = new URLSearchParams(location.search);
const device = deviceFor(query.get('client'));

if (query.has('priceTags')) {
  await import('./priceTags/page');
} else if (query.get('frame') !== 'off' && needsFrame(device)) {
  const { showFrame } = await import('./frame/frame');
  showFrame(device);
} else {
  await import('./application');
}
