import { wait } from '#/shell/clock';
import { launchOptions } from './launchOptions';
import { hostText } from './texts';

const { upgrade, download } = launchOptions;

/** What the device itself finds: a new "package" or new "scripts", or nothing. */
export const hasPackage = upgrade.includes('package');
export const hasScripts = upgrade.includes('scripts');
export const isForced = upgrade.includes('forced');

/** A page is always the newest one, and can't be anything else. */
export const installsNothing = (): Error => new Error(hostText('installsNothing'));

const STEPS = 10;
/** What the address asks for goes wrong once: the next try succeeds. */
const faults = new Set(download);

/** Plays the download of a package, of which nothing travels. */
export async function playDownload(tell: (progress: number) => void): Promise<void> {
  if (faults.delete('busy')) throw Object.assign(new Error('busy'), { code: 'BUSY' });
  for (let step = 1; step <= STEPS; step++) {
    await wait(download.includes('slow') ? 2000 : 150);
    if (step > STEPS / 2 && faults.delete('fail')) throw new Error(hostText('connectionLost'));
    tell((100 * step) / STEPS);
  }
}
