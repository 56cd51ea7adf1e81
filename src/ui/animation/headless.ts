import { type DrawCommand, type DrawList, fetchers, urlOf } from '#engine';

const FRAME = {
  frame: { x: 0, y: 0, w: 40, h: 30 },
  spriteSourceSize: { x: 10, y: 20 },
  sourceSize: { w: 100, h: 60 },
};

/** Atlases by url, with so many frames each: 40 by 30 pixels at (10, 20) of 100 by 60. All other files are lost. */
export function serveMovies(lengths: Record<string, number>, meta: object = {}): void {
  fetchers.image = async () => ({ width: 64, height: 64 });
  fetchers.bytes = async (_, { url }) => {
    if (!lengths[url]) throw new Error('lost');
    const frames = Array.from({ length: lengths[url] }, (_, i) => [`${i}`, FRAME]);
    return new TextEncoder().encode(JSON.stringify({ frames: Object.fromEntries(frames), meta }));
  };
}

/** The number of the frame that is seen, or undefined while nothing is. */
export function frameOf(drawn: DrawList | DrawCommand): number | undefined {
  const command = 'last' in drawn ? (drawn.last as DrawCommand | undefined) : drawn;
  const frame = command && /(?:^|\/)(\d+)$/.exec(urlOf(command.texture))?.[1];
  return frame === undefined ? undefined : Number(frame);
}

/** A skeleton file whose animations last so many seconds, and the atlas beside it. */
export function skeletonFiles(animations: Record<string, number>): { skeleton: string; atlas: string } {
  const lasting = (seconds: number) => ({ bones: { root: { rotate: [{ value: 0 }, { time: seconds, value: 9 }] } } });
  const named = Object.entries(animations).map(([name, seconds]) => [name, lasting(seconds)]);
  const skeleton = { skeleton: { spine: '4.0.31' }, bones: [{ name: 'root' }], animations: Object.fromEntries(named) };
  return { skeleton: JSON.stringify(skeleton), atlas: 'page.png\nsize:64,64\nfilter:Linear,Linear\n' };
}
