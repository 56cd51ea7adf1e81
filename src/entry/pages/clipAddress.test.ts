/*
 * Feeds clipAddress query strings along with the full page address, against which relative clips
 * are resolved.
 */
import { expect, test } from 'vitest';
import { clipAddress } from './clipAddress';

// The first `u` wins, a plus sign stays a plus, and a broken escape such as `%E0%A4%A` gives no
// clip instead of an exception.
test.each([
  ['?v=1&u=https://cdn/a%20b+c.mp4&u=https://cdn/d.mp4', 'https://cdn/a%20b+c.mp4'],
  ['?u=res/av/1.mp4', 'https://game/login/res/av/1.mp4'],
  ['?u=https%3A%2F%2Fcdn%2F1.mp4%3Fv%3D2', 'https://cdn/1.mp4?v=2'],
  ['?v=1&url=https://cdn/1.mp4', undefined],
  ['?u=', undefined],
  ['?u=%E0%A4%A', undefined],
  ['?u=javascript:alert(1)', undefined],
  ['', undefined],
])('%s names the clip %s', (search, clip) => {
  expect(clipAddress({ search, href: `https://game/login/video.html${search}` })).toBe(clip);
});
