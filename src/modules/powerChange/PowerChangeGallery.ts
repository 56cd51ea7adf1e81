/*
 * Feeds the power change module a gain and a loss, so that both can be looked at in the game.
 */
import { GameData } from '#data/GameData';
import { View } from '#engine';
import { PowerChangeModule } from './PowerChangeModule';

/**
 * Turns the record into the list of keys and values the module takes. The role must be known by
 * then, as roleUUID is asserted.
 */
function change(power: number, attributes: Record<string, number>): void {
  const module = PowerChangeModule.getInstance();
  const changes = Object.entries(attributes).map(([key, value]) => ({ key, value }));
  module.openWinPower(power);
  module.openWinAttrFly(GameData.roleUUID!, changes);
}

/** A role that has become stronger, and weaker. */
export class PowerChangeGallery extends View {
  static readonly inGame = true;

  readonly cases = {
    // baoJi counts in hundredths of a percent, so 250 is shown as 2.5%.
    gain: () => change(1280, { gongJi: 120, fangYu: 64, hpMax: 1500, baoJi: 250 }),
    loss: () => change(-86, { minJie: -12 }),
  };
}
