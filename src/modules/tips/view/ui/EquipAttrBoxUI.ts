/*
 * The bare attribute frame, 459 wide, fed with one piece of equipment.
 */
import type { EquipVO } from '#data/items/EquipVO';
import { data, layout } from '#engine';
import { attributeFrame } from './attributeFrame';

export class EquipAttrBoxUI extends layout({ width: 459 }, data<EquipVO>(), ...attributeFrame) {}
