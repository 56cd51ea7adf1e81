/*
 * A centred strip with one main button for a tooltip's foot.
 */
import { button, layout } from '#engine';
import { look } from '#ui/controls/look';

export class TipsFootUI extends layout({ height: 85, centerX: 0 }, button('btn', { ...look.mainButton, y: 20 })) {}
