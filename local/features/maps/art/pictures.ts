import { createCanvas } from '@napi-rs/canvas';
import type { Rect } from '#engine';
import { dice } from '#local/art/brushes';
import { codeOf } from '#local/art/kept';
import { Panorama } from '#local/art/Panorama';
import { clear } from '#local/art/palette';
import { LIGHTS, type TimeOfDay } from '#local/art/places/lights';
import type { FrameRequest } from '#local/art/request';
import type { Ink } from '#local/art/sketch';
import type { Land, Terrain } from '../Land';
import { about, halo } from './brush';
import { trigrams } from './buildings';
import { Landscape } from './Landscape';
import { LOOKS } from './looks';
import { CELL } from './soil';

/** Paints a part of a picture, whose upper left corner is at the origin. */
export type AreaPainter = (ink: Ink, area: Rect) => void;

const CODE = codeOf('local/features/maps');
const MINIMAP_SCALE = 1 / 8;

export const sizeOf = ({ columns, rows }: Terrain): Rect => ({
  x: 0,
  y: 0,
  width: columns * CELL,
  height: rows * CELL,
});

export function whole(name: string, area: Rect, paint: AreaPainter): FrameRequest {
  return { name, width: area.width, height: area.height, code: CODE, paint: ink => paint(ink, area) };
}

/** The files of a picture in tiles. Those at its right and lower edge may be smaller. */
export function tiles(id: number, suffix: string, size: Rect, edge: number, paint: AreaPainter): FrameRequest[] {
  const columns = Math.ceil(size.width / edge);
  return Array.from({ length: columns * Math.ceil(size.height / edge) }, (_, i) => {
    const [column, row] = [i % columns, Math.floor(i / columns)];
    const [x, y] = [column * edge, row * edge];
    const area = { x, y, width: Math.min(edge, size.width - x), height: Math.min(edge, size.height - y) };
    return whole(`res/map/${id}/${id}_r${row + 1}_c${column + 1}.${suffix}`, area, paint);
  });
}

export const ground =
  (terrain: Terrain): AreaPainter =>
  (ink, area) =>
    Landscape.of(terrain).paint(ink, area);

export function minimap(land: Land): FrameRequest {
  const size = sizeOf(land);
  const small = { ...size, width: size.width * MINIMAP_SCALE, height: size.height * MINIMAP_SCALE };
  return whole(`res/map/minimap/${land.id}.jpg`, small, ink => {
    Landscape.of(land).paint(ink, size, MINIMAP_SCALE);
    ink.globalCompositeOperation = 'destination-over';
    ink.fillStyle = LIGHTS.dusk.far;
    ink.fillRect(0, 0, small.width, small.height);
  });
}

/** A painter of the air, which paints its whole picture the same way for every part. */
const air =
  (time: TimeOfDay, paint: (scene: Panorama, roll: () => number, ink: Ink) => void): AreaPainter =>
  (ink, { x, y }) => {
    const roll = dice(3);
    ink.translate(-x, -y);
    paint(new Panorama(ink, LIGHTS[time], roll), roll, ink);
  };

/** The sun over a sea of clouds. */
export const sky = (time: TimeOfDay, { width, height }: Rect, horizon: number): AreaPainter =>
  air(time, scene => {
    scene.sky(width, horizon);
    scene.disc(width * 0.72, horizon * 0.55, 56);
    for (const share of [0.3, 0.5, 0.7]) scene.drift(width * (1 - share), horizon * share, 260, 0.2);
    scene.cloudSea(width, horizon, height);
  });

/** Two rows of peaks that stand in mist at some height. */
export const peaks = (time: TimeOfDay, width: number, foot: number): AreaPainter =>
  air(time, (scene, roll) => {
    for (const near of [0.02, 0.3]) {
      for (let x = 0; x < width + 100; x += 130 + near * 300) {
        const top = foot - 190 - roll() * 170 + near * 100;
        scene.peak({ x: x + about(roll, 50), top, foot: foot + near * 200, spread: 170 + roll() * 110, near });
      }
    }
    for (let x = 0; x <= width; x += 90) for (const down of [0, 60]) scene.drift(x, foot + down, 300, 0.5);
  });

/** Clouds with the open air between them. */
export const clouds = ({ y, width, height }: Rect, count: number, strength: number): AreaPainter =>
  air('dusk', (_, roll, ink) => {
    for (let i = 0; i < count; i++) {
      const [atX, atY] = [roll() * width, y + roll() * (height - y)];
      for (let puff = 0; puff < 12; puff++) {
        const size = 50 + roll() * 70;
        halo(ink, [atX + about(roll, 170), atY + about(roll, 26)], [size * 1.5, size * 0.42], '#ffe4cc', strength);
      }
    }
  });

/** A terrace with the trigrams under the fighters' feet, over whatever was painted before. */
export const terrace =
  (terrain: Terrain): AreaPainter =>
  (ink, area) => {
    const land = createCanvas(area.width, area.height);
    ground(terrain)(land.getContext('2d'), area);
    ink.drawImage(land, 0, 0);
    ink.translate(area.width / 2, 1024);
    trigrams(ink, 250, clear(LOOKS[terrain.look].stone.line, 0.4));
  };
