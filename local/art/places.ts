/*
 * Holds the colours of four times of day and paints a mountain scene from a view. The painter uses
 * the view's panorama, its size and its random source, and works from the back forwards: sky,
 * disc, two ranges, then cloud. The names of times and places are derived from the tables' keys,
 * so a new entry widens those types by itself.
 */
import type { Light, Panorama } from './Panorama';
import type { Ink } from './sketch';

export const LIGHTS = {
  dawn: {
    sky: ['#1d4460', '#4b7f95', '#a9c3bd', '#f3d3a4', '#f7b98a'],
    disc: '#ffe9b8',
    halo: '#ffd9a0',
    mist: '#f2dcc0',
    far: '#8fb0b0',
    near: '#17394a',
    cloud: ['#f6dfc4', '#2a5361'],
    stars: 0,
  },
  day: {
    sky: ['#3f86ad', '#79b6cc', '#bfe0dc', '#f3f0d6'],
    disc: '#fffbe6',
    halo: '#fff6d0',
    mist: '#eef5e8',
    far: '#8fbfb8',
    near: '#1c5150',
    cloud: ['#ffffff', '#6ba3ad'],
    stars: 0,
  },
  dusk: {
    sky: ['#2a1f4a', '#6a3a6b', '#c8605f', '#f39a5c', '#ffd08a'],
    disc: '#ffd9a0',
    halo: '#ffab6b',
    mist: '#f0b394',
    far: '#a5687c',
    near: '#26172f',
    cloud: ['#f7b994', '#3a2347'],
    stars: 30,
  },
  night: {
    sky: ['#0b1c2c', '#12344a', '#2d6375', '#7fa9a2', '#e6cfa0'],
    disc: '#fff3d2',
    halo: '#f6dfae',
    mist: '#bcd3c8',
    far: '#6f9c9d',
    near: '#0c2230',
    cloud: ['#a3c4bd', '#0c2533'],
    stars: 260,
  },
} satisfies Record<string, Light>;

export type TimeOfDay = keyof typeof LIGHTS;

/** What a place is painted with, and how large. */
export interface View {
  ink: Ink;
  scene: Panorama;
  light: Light;
  roll: () => number;
  width: number;
  height: number;
}

function peaks({ scene, roll, width, height }: View): void {
  scene.sky(width, height * 0.72);
  scene.disc(width * 0.7, height * 0.2, 60);
  const count = Math.ceil(width / 110);
  // The pale far range comes first so that the nearer one overlaps it. With rolls from 0 to 1, far
  // summits lie at about 0.31 to 0.46 of the height and near ones at 0.4 to 0.55.
  for (const near of [0.05, 0.4]) {
    for (let i = 0; i < count; i++) {
      const top = height * (0.3 + near * 0.25 + roll() * 0.15);
      scene.peak({ x: (width * (i + roll())) / count, top, foot: height * 0.78, spread: 200 + roll() * 100, near });
    }
  }
  // Starts above the peaks' feet at 0.78, so it has to come last to cover them.
  scene.cloudSea(width, height * 0.72, height);
}

export const PLACES = { peaks } satisfies Record<string, (view: View) => void>;

export type PlaceName = keyof typeof PLACES;
