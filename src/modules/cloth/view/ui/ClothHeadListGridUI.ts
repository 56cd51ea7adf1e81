import type { PortraitRow, WardrobeEntry } from '#data/roles/ClothConfig';
import { data, layout } from '#engine';
import { portrait } from '#ui/players/parts';
import { activatableMark, cellMarks } from './clothParts';

export class ClothHeadListGridUI extends layout(
  { width: 110, height: 110 },
  data<WardrobeEntry<PortraitRow>>(),
  portrait('portrait', { x: 2, y: 2, width: 106, height: 106, mouseEnabled: false }),
  ...cellMarks(),
  activatableMark(),
) {}
