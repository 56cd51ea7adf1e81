import { describe, expect, test, vi } from 'vitest';
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { registerClasses } from '#engine';
import { passTime } from '#engine/headless/headless';
import { settle } from '#modules/base/headless';
import { GlobalFlags } from '#tables/GlobalFlags';
import { LayerManager } from '#ui/layers/LayerManager';
import { MagicManager } from '#world/magic/MagicManager';
import { stageScene } from './headless';
import { UIFightScene } from './UIFightScene';
import { WeatherClassTable } from './WeatherClassTable';
import { WeatherLayer } from './WeatherLayer';
import { WeatherModule } from './WeatherModule';

describe('the small scene of windows', () => {
  /** Skills are only noted here, and end when they are told to. */
  async function openPreview() {
    const staged = await stageScene();
    const played: number[] = [];
    const preview = UIFightScene.getInst();
    vi.spyOn(MagicManager.getInstance(), 'toResponseAttack').mockImplementation(use => void played.push(use.skillId));
    preview.addMonster(2001);
    preview.addSceneTo(LayerManager.panel);
    const endSkill = () => {
      preview.atker?.onAttackComplete();
      passTime(200);
    };
    return { staged, preview, played, endSkill };
  }

  test('plays a chain in its order, and nothing else meanwhile', async () => {
    const { preview, played, endSkill } = await openPreview();
    const onEnd = vi.fn();
    preview.attackMuti(onEnd);
    preview.attack();
    preview.target!.onAttackComplete();
    passTime(200);
    expect(played).toEqual([1011]);
    for (let skill = 0; skill < 4; skill++) endSkill();
    expect([played, onEnd.mock.calls.length, preview.canPlaySkill]).toEqual([[1011, 1012, 1013], 1, true]);
  });

  test('drops the rest of a chain when it is taken off, and leaves the real role alone', async () => {
    const { staged, preview, played } = await openPreview();
    const onEnd = vi.fn();
    preview.attackMuti(onEnd);
    preview.atker!.onAttackComplete();
    passTime();
    preview.uiScene.removeSelf();
    passTime(500);
    expect([played, onEnd.mock.calls, preview.uiSceneVO.playerDic.size]).toEqual([[1011], [], 0]);
    expect([...GameData.ctrlAvatars.values()].map(actor => actor === staged.role)).toEqual([true]);
    expect(GameData.mainSceneVO.playerDic.get('1')).toBe(GameData.roleVO);
  });
});

describe('weather', () => {
  test('is shown where its class is known and the player wants it', async () => {
    await stageScene();
    const weather = WeatherModule.getInstance();
    registerClasses({ Mist: WeatherLayer });
    vi.spyOn(WeatherClassTable.weatherClass, 'get').mockImplementation(id => (id === '1' ? 'Mist' : undefined));
    const seen = [];
    for (const [id, hidden] of [
      [1, true],
      [1, false],
      [6, false],
    ] as const) {
      SettingManager.hideWeather = hidden;
      weather.play(id);
      await settle(100);
      seen.push([GlobalFlags.currWeatherId, LayerManager.weather!.numChildren]);
    }
    expect(seen).toEqual([
      [0, 0],
      [1, 1],
      [0, 0],
    ]);
  });

  test('has near particles in front of everything, and takes all back', async () => {
    await stageScene();
    const layer = new WeatherLayer();
    const particles = [0.5, 0.95, 0.99].map(chance => {
      vi.spyOn(Math, 'random').mockReturnValue(chance);
      return layer.newNode('res/animation/weather/snow{0}.json', 3);
    });
    expect(particles).toMatchObject([
      { downSpeed: 1, param: 'weather2' },
      { downSpeed: 2 },
      { downSpeed: 3, scaleX: 2.5 },
    ]);
    const drawn = () =>
      [layer, LayerManager.weather1].map(
        ({ children }) => children.filter(one => one.graphics.last || one.scaleX > 1).length,
      );
    expect(drawn()).toEqual([1, 2]);
    layer.clearAll();
    expect([drawn(), layer.nodes]).toEqual([[0, 0], []]);
  });
});
