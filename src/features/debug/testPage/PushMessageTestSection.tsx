/*
 * Plays the arrival sound of a push message with made-up data, by handing it straight to the
 * player without a real push. The outcome goes to the page's log and to a toast.
 */
import { toast } from '#/components/dialog/KivToast';
import { PushAudioSourceEnum, playPushArrivalAudio } from '#/features/message/pushAudio';
import { isANDROID } from '#/shell/platform';
import { Group } from '../parts';
import type { Log } from './attempt';
import { TestButton } from './TestButton';

/**
 * Shared by the message, the hint and the button's label, so that they name the same sound.
 */
const audioSource = PushAudioSourceEnum.RQDDDJH;

/** A notice as each of the systems hands it over. */
function buildMockPushMessageArgs(): unknown {
  // Android gets one JSON string with these nested under `extras`; elsewhere they lie flat beside
  // the title in a plain object.
  const extras = { businessType: 'test', arrivedAudioPlay: true, audioSource };
  const notice = { title: '速达订单待拣货', payload: '您有一笔速达订单待拣货，请及时处理' };
  return isANDROID ? JSON.stringify({ ...notice, extras }) : { ...notice, ...extras };
}

export function PushMessageTestSection({ onLog }: { onLog: Log }) {
  const play = () => {
    const played = playPushArrivalAudio(buildMockPushMessageArgs());
    onLog(`mock push 到达播音频: played=${played}`);
    toast(played ? '已触发 mock 到达提示音' : 'mock 播音频失败');
  };
  return (
    <Group
      title="推送到达提示音 Mock"
      hint={`仅本页手动联调：用 mock extras（arrivedAudioPlay + audioSource=${audioSource}）调用 playPushArrivalAudio，不注入正式到达链路`}
    >
      <TestButton text={`Mock 推送到达并播放 ${audioSource}`} onPress={play} />
    </Group>
  );
}
