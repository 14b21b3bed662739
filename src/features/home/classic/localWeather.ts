import { KivTencentLbs } from '#/host/KivTencentLbs';
import { tencentLbsKey } from '#/shell/config';
import { CommonResultCodeEnum } from '#/shell/enums';
import { AppLog } from '#/shell/log';
import { dispatch } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';

const alone = oneAtATime();

/** Loads the weather of where the device is. The user may leave the question for the place open: it is asked once. */
export const loadLocalWeather = (refusalTag: string): Promise<void> =>
  alone(async () => {
    try {
      const answer = await KivTencentLbs.getLocationInfo(tencentLbsKey);
      if (answer.code === CommonResultCodeEnum.success && answer.data) {
        const { lon, lat } = answer.data;
        const location = [lon, lat].map((degrees) => Number(degrees).toFixed(6)).join();
        void dispatch({ type: 'Weather/getWeatherInfo', payload: { location } });
      } else AppLog.w(refusalTag, JSON.stringify(answer));
    } catch (error) {
      AppLog.w(refusalTag, JSON.stringify({ msg: (error as Error).message }));
    }
  });
