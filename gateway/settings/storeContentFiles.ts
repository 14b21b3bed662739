/** A room in which the store's screens show goods. */
export interface Scene {
  id: string;
  /** In the three languages of the application. */
  name: readonly [string, string, string];
  /** Red, green and blue. */
  wall: readonly [number, number, number];
  floor: readonly [number, number, number];
  /** Kinds of goods in it, each as high as this part of the wall. */
  goods: ReadonlyArray<{ kind: string; size: number; on: 'floor' | 'shelf' | 'wall' }>;
}

export const scenes: readonly Scene[] = [
  {
    id: 'living',
    name: ['客厅', '客廳', 'Living room'],
    wall: [232, 224, 212],
    floor: [186, 154, 120],
    goods: [
      { kind: '电视', size: 64, on: 'shelf' },
      { kind: '空调', size: 44, on: 'wall' },
      { kind: '扫地机器人', size: 24, on: 'floor' },
      { kind: '智能音箱', size: 30, on: 'shelf' },
    ],
  },
  {
    id: 'kitchen',
    name: ['厨房', '廚房', 'Kitchen'],
    wall: [222, 230, 226],
    floor: [168, 172, 170],
    goods: [
      { kind: '冰箱', size: 76, on: 'floor' },
      { kind: '洗碗机', size: 52, on: 'floor' },
      { kind: '微波炉', size: 38, on: 'wall' },
      { kind: '咖啡机', size: 32, on: 'shelf' },
    ],
  },
  {
    id: 'laundry',
    name: ['阳台', '露台', 'Laundry'],
    wall: [218, 228, 238],
    floor: [196, 186, 172],
    goods: [
      { kind: '洗衣机', size: 52, on: 'floor' },
      { kind: '干衣机', size: 52, on: 'floor' },
      { kind: '洗地机', size: 60, on: 'floor' },
      { kind: '电热水器', size: 40, on: 'wall' },
    ],
  },
];

const WIDTH = 960;
const HEIGHT = 540;
const HEAD = 54;
/** Where the floor begins, from below. */
const FLOOR = 170;

/** In bytes. */
export const BACKDROP_SIZE = HEAD + WIDTH * HEIGHT * 3;
export const backdropOf = ({ id }: Scene): string => `/gateway/backdrops/${id}.bmp`;

/** Light falls in from a window at the left. */
function drawBackdrop({ wall, floor }: Scene): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(BACKDROP_SIZE);
  const head = new DataView(bytes.buffer);
  head.setUint16(0, 0x424d);
  head.setUint32(2, BACKDROP_SIZE, true);
  head.setUint32(10, HEAD, true);
  head.setUint32(14, 40, true);
  head.setInt32(18, WIDTH, true);
  head.setInt32(22, HEIGHT, true);
  head.setUint16(26, 1, true);
  head.setUint16(28, 24, true);
  for (let y = 0; y < HEIGHT; y++)
    for (let x = 0; x < WIDTH; x++) {
      const isFloor = y < FLOOR;
      const isEdge = y >= FLOOR && y < FLOOR + 8;
      const light = (isFloor ? 0.82 + (0.18 * y) / FLOOR : 1) * (1.04 - (0.16 * x) / WIDTH) * (isEdge ? 1.06 : 1);
      const color = isFloor ? floor : wall;
      const at = HEAD + (y * WIDTH + x) * 3;
      // Fine grain hides the steps between the shades.
      const grain = ((x * 5 + y * 3) % 8) / 8;
      for (let part = 0; part < 3; part++) bytes[at + part] = Math.min(255, (color[2 - part] ?? 0) * light + grain);
    }
  return bytes;
}

const drawn = new Map<string, Uint8Array<ArrayBuffer>>();

/** Answers `/gateway/backdrops/<scene>.bmp`, drawn when it is first asked for. */
export function serveBackdrop(name: string): Response {
  const scene = scenes.find(({ id }) => `${id}.bmp` === name);
  if (!scene) return new Response('', { status: 404 });
  const bytes = drawn.get(name) ?? drawBackdrop(scene);
  drawn.set(name, bytes);
  return new Response(bytes, { headers: { 'content-type': 'image/bmp', 'content-length': `${bytes.length}` } });
}
