/*
 * Builds the address that starts a route in one of several map applications and gives it to the
 * system to open. Only an unknown type yields no address, and then nothing is opened.
 */
import { Linking } from 'react-native';
import { isIOS } from '#/shell/platform';
import { KivMiniAppConsole } from '../sdk/console';
import { Global } from '../sdk/Global';

interface Place {
  lat: number | string;
  lon: number | string;
  name?: string;
}

export interface MapPath {
  /** 0 Amap, 1 Baidu Maps, 2 Tencent Maps, 3 Apple Maps. */
  type: number;
  start: Place;
  end: Place;
}

const text = encodeURIComponent;

/**
 * Encoding happens here, so addressOf can join the fields as they are: a name "A&B" becomes
 * "A%26B" and starts no new parameter.
 */
const placeOf = ({ lat, lon, name = '' }: Place) => ({ lat: text(lat), lon: text(lon), name: text(name) });

function addressOf({ type, start, end }: MapPath): string {
  const [from, to] = [placeOf(start), placeOf(end)];
  // Number accepts the type as a text too, so "2" picks case 2.
  switch (Number(type)) {
    case 0: {
      const route = isIOS ? 'iosamap://path?sourceApplication=app&' : 'amapuri://route/plan/?';
      const begin = `sid=&slat=${from.lat}&slon=${from.lon}&sname=${from.name}`;
      return `${route}${begin}&did=&dlat=${to.lat}&dlon=${to.lon}&dname=${to.name}&dev=0&t=0`;
    }
    case 1: {
      // The pipe is written as %7C by hand, because only the fields have gone through text.
      const [origin, destination] = [from, to].map(({ lat, lon, name }) => `name:${name}%7Clatlng:${lat},${lon}`);
      const rest = 'coord_type=bd09ll&mode=driving&src=ios.baidu.openAPIdemo';
      return `baidumap://map/direction?origin=${origin}&destination=${destination}&${rest}`;
    }
    case 2: {
      const begin = `from=${from.name}&fromcoord=${from.lat},${from.lon}`;
      const end = `to=${to.name}&tocoord=${to.lat},${to.lon}`;
      return `qqmap://map/routeplan?type=drive&${begin}&${end}&referer=${text(Global.tencentLBSParams?.key ?? '')}`;
    }
    case 3:
      return `https://maps.apple.com/?daddr=${to.lat},${to.lon}&saddr=${from.lat},${from.lon}`;
    default:
      return '';
  }
}

/** Shows the way in a map application. */
export async function openMapPath(path: MapPath): Promise<void> {
  const url = addressOf(path);
  // The key must not reach the log. It stands last in its address, so the pattern may cut to the
  // end without losing other fields.
  KivMiniAppConsole.log('url:', url.replace(/referer=.*/, 'referer=***'));
  if (url) await Linking.openURL(url);
}
