/*
 * Turns the components of this folder into builders that other layouts call with a name and
 * properties, as `NameCard` does with its plate; `stagePlate` passes through unchanged.
 */
import { part } from '#engine';
import { NameCard } from './NameCard';
import { NamePlate } from './NamePlate';
import { PlaceMark } from './PlaceMark';
import { Portrait } from './Portrait';
import { RealmPlate } from './RealmPlate';
import { Seat } from './Seat';

export { stagePlate } from './stagePlate';

export const nameCard = part(NameCard);
export const namePlate = part(NamePlate);
export const placeMark = part(PlaceMark);
export const portrait = part(Portrait);
export const seat = part(Seat);
export const realmPlate = part(RealmPlate);
