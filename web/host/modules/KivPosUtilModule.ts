/*
 * Plays a payment terminal when the page was launched as a 'PDA', and otherwise says that it is
 * none. The printer is a sheet on which the user picks how the printing went. Update calls return
 * no result of their own: downloading and installing report through events, with the codes below.
 */
import type { KivPosUtilModule } from '#/host/KivPosUtil';
import { uuid } from '#/shell/utils/records';
import { element } from '../element';
import { emit } from '../events';
import { keptText } from '../keptText';
import { launchOptions } from '../launchOptions';
import { hasPackage, isForced, playDownload } from '../playedUpdates';
import { showSheet } from '../sheet';
import { hostText } from '../texts';

const SERIAL_NUMBER = 'selvo-host-serial-number';
const DOWNLOADED = 5;
const DOWNLOAD_FAILED = 6;
const INSTALL_FAILED = 12;
const isPos = launchOptions.client === 'PDA';

/** The played terminal keeps its number. */
const serialNumber = () => keptText('localStorage', SERIAL_NUMBER, uuid);

export default {
  getDeviceType: async () => (isPos ? 'POS' : 'BROWSER'),
  getPDASerialNo: async () => (isPos ? { code: 0, sn: serialNumber() } : { code: -1, msg: '不是 POS 终端' }),
  async posPrintBase64(image) {
    if (!isPos) return { code: -1, msg: '不是 POS 终端' };
    const paper = element('img', { alt: '', src: `data:image/png;base64,${image}` });
    // Shows the picture to be printed and waits for a button, so the print call lasts until the
    // user has answered.
    const answer = await showSheet(
      hostText('print'),
      '',
      [
        { text: hostText('printTags'), value: 'printed' },
        { text: hostText('noPaper'), value: 'noPaper' },
        { text: hostText('printerSilent'), value: 'silent' },
      ],
      paper,
    );
    // A silent printer makes the call reject, while missing paper resolves with code 1; callers
    // have to handle both.
    if (answer === 'silent') throw new Error('The printer has not answered.');
    return answer === 'noPaper' ? { code: 1, msg: hostText('noPaper') } : { code: 0, msg: hostText('printed') };
  },
  // returnCode is 1 when a package is on offer and 2 when not.
  checkUpdate: async () => ({ returnCode: hasPackage ? 1 : 2, isUpdateForce: isForced ? '01' : '00' }),
  download() {
    // end(5) makes a handler that emits code 5. Both are handed to one then, so a download ends in
    // exactly one of the two events, while download itself returns at once.
    const end = (code: number) => () => emit('onPosUpdateStateChanged', { code });
    playDownload((progress) => emit('downloadApkProgress', progress)).then(end(DOWNLOADED), end(DOWNLOAD_FAILED));
  },
  // Installing ends with code 12 each time, even after a download that succeeded.
  install: () => emit('onPosUpdateStateChanged', { code: INSTALL_FAILED }),
  autoCheckAndInstall() {},
} satisfies KivPosUtilModule;
