/*
 * Checks how place marks, portraits and name plates choose their pictures and texts, above all at
 * the edges: ranges, zero, missing heads and the lowest quality that shines.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { NamePlate } from './NamePlate';
import { PlaceMark } from './PlaceMark';
import { Portrait } from './Portrait';

beforeEach(startCore);

// "4,10" gets no medal even where ranges may have one, since 4 lies past the third place. 0 keeps
// the plain badge and reads "-".
test.each<[place: number | string, medalsForRanges: boolean, medal: string, text: string]>([
  [2, false, 'common/img_rank2.png', ''],
  ['4', false, 'common/img_rankN.png', '4'],
  ['4,10', true, '', '4-10'],
  ['2,3', false, '', '2-3'],
  ['2,3', true, 'common/img_rank2.png', ''],
  [0, false, 'common/img_rankN.png', '-'],
])('the place %s', (place, medalsForRanges, medal, text) => {
  const mark = Object.assign(new PlaceMark(), { medalsForRanges });
  mark.show(place);
  expect([mark.imgMedal.skin, mark.txt_place.text]).toEqual([medal, text]);
});

test('a portrait falls back to the plain ground and head, and keeps nothing of the player before', () => {
  const portrait = new Portrait();
  // Reduces each picture to the first number in its address; an empty address gives an empty place
  // between the commas.
  const shown = (...head: Parameters<Portrait['show']>) => {
    portrait.show(...head);
    return [portrait.imgGround, portrait.imgHead, portrait.imgFrame].map(({ skin }) => skin.match(/\d+/)?.[0]).join();
  };
  // One portrait is shown three times in this order, so a frame or head left over would turn up in
  // the later results.
  expect([shown({ grade: 3, head: 7, frame: 9 }), shown({ grade: 0 }), shown(undefined)]).toEqual([
    '3,7,9',
    '1,1101000,',
    '1,,',
  ]);
});

// The same plate goes from quality 3 to 2, so the running effect must end too.
test('only good names shine', () => {
  const plate = new NamePlate();
  plate.show('青锋', 3);
  expect([plate.txt_name.text, plate.effName.isPlaying]).toEqual(['青\n锋', true]);
  plate.show('柴刀', 2);
  expect([plate.effName.source, plate.effName.isPlaying]).toEqual(['', false]);
});
