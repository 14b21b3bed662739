import { KivTencentLbs } from '#/host/KivTencentLbs';
import { tencentLbsKey } from '#/shell/config';
import { CommonResultCodeEnum } from '#/shell/enums';
import { AppLog } from '#/shell/log';
import { dispatch } from '#/shell/store';

let isAsking = false;

/** Loads the weather of where the device is. The user may leave the question for the place open: it is asked once. */
export async function loadLocalWeather(refusalTag: string): Promise<void> {
  if (isAsking) return;
  isAsking = true;
  try {
    const answer = await KivTencentLbs.getLocationInfo(tencentLbsKey);
    if (answer.code === CommonResultCodeEnum.success && answer.data) {
      const { lon, lat } = answer.data;
      const location = [lon, lat].map((degrees) => Number(degrees).toFixed(6)).join();
      void dispatch({ type: 'Weather/getWeatherInfo', payload: { location } });
    } else AppLog.w(refusalTag, JSON.stringify(answer));
  } catch (error) {
    AppLog.w(refusalTag, JSON.stringify({ msg: (error as Error).message }));
  } finally {
    isAsking = false;
  }
}
