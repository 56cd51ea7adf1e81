/*
 * Lists the colours that places are painted in at four times of day, for panoramas and views to
 * read.
 */
import type { Light } from '../Panorama';

/**
 * The view passes gloom to its colour mixing along with near, as the amount of shade: 0 by day and
 * 0.5 at night. Some places read the sky colours by index up to 2, so keep at least three.
 */
export const LIGHTS = {
  dawn: {
    sky: ['#1d4460', '#4b7f95', '#a9c3bd', '#f3d3a4', '#f7b98a'],
    disc: '#ffe9b8',
    halo: '#ffd9a0',
    mist: '#f2dcc0',
    far: '#8fb0b0',
    near: '#17394a',
    cloud: ['#f6dfc4', '#2a5361'],
    gloom: 0.18,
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
    gloom: 0,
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
    gloom: 0.32,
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
    gloom: 0.5,
    stars: 260,
  },
} satisfies Record<string, Light>;

export type TimeOfDay = keyof typeof LIGHTS;
