import { box, layout } from '#engine';
import { PAGE } from './clothParts';

export class ClothPanelUI extends layout(PAGE, box('infoBox', PAGE)) {}
