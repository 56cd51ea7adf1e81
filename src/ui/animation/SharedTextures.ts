import { Texture } from 'pixi.js';
import { DebugAlert } from '#core/DebugAlert';
import { catalogText } from '#core/globals';
import { cutTexture, textures } from '#engine';

const find = (url: string) => textures.find(url) ?? Texture.EMPTY;
const sceneTexture = (name: string) => find(`sceneRes/${name}.png`);

/** A part of a plain black picture, to be stretched over any area. */
function blackPart(url: string): Texture {
  const picture = textures.find(url);
  return picture ? cutTexture(picture, 1, 1, 3, 3) : Texture.EMPTY;
}

/** Pictures that many things draw, taken once from the atlases of the start-up. One that is missing draws nothing. */
export class SharedTextures {
  static myBarBg = Texture.EMPTY;
  static enemyBarBg = Texture.EMPTY;
  static hpFriendBar = Texture.EMPTY;
  static hpEnemyBar = Texture.EMPTY;
  static dqBar = Texture.EMPTY;
  static dqBarBg = Texture.EMPTY;
  static harmEmpty = Texture.EMPTY;
  static harmReduce = Texture.EMPTY;
  static baoJi = Texture.EMPTY;
  static mianyi = Texture.EMPTY;
  static otherShanbi = Texture.EMPTY;
  static SceneExpAdd = Texture.EMPTY;
  static zuzhou = Texture.EMPTY;
  /** Stands in a draw command that has nothing to show yet. */
  static headEmpty = Texture.EMPTY;
  static emptyTexture = Texture.EMPTY;
  static shadowTexture = Texture.EMPTY;
  static miniShadow = Texture.EMPTY;

  static red_common = Texture.EMPTY;
  static blackTexture = Texture.EMPTY;
  /** Half transparent. */
  static blackAlpha = Texture.EMPTY;
  /** The frames of the ring round highlighted icons. */
  static funcIconCircle: readonly Texture[] = [];
  /** All but the ring are there. */
  static inited = false;

  // Strips of digits, for `getDigitalVect`.
  static readonly harmReduceDigit = 'sceneRes/HarmReduceDigital.png';
  static readonly normalDigital = 'sceneRes/xianweiDigital.png';
  static readonly xianweiDigital = 'sceneRes/xianweiDigital.png';
  static readonly beastDigital = 'sceneRes/beastDigital.png';
  static readonly mojianDigital = 'sceneRes/mojianDigital.png';
  static readonly petDigital = 'sceneRes/petDigital.png';
  static readonly sdDigital1 = 'sceneRes/sdDigital1.png';
  static readonly sdDigital2 = 'sceneRes/sdDigital2.png';
  static readonly sdPre = 'sceneRes/sdPre.png';
  static readonly RedReduceDigital = 'sceneRes/RedReduceDigital.png';
  static readonly SceneExpDigital = 'sceneRes/SceneExpDigital.png';
  static readonly GreenAddDigital = 'sceneRes/GreenAddDigital.png';

  static init(): void {
    SharedTextures.myBarBg = sceneTexture('hp_myHpBarBg');
    SharedTextures.enemyBarBg = sceneTexture('hp_enemyHpBarBg');
    SharedTextures.hpFriendBar = sceneTexture('hp_myHpBar');
    SharedTextures.hpEnemyBar = sceneTexture('hp_enemyHpBar');
    SharedTextures.dqBar = sceneTexture('hp_dqBar');
    SharedTextures.dqBarBg = sceneTexture('hp_dqBarBg');
    SharedTextures.harmEmpty = sceneTexture('empty');
    SharedTextures.harmReduce = sceneTexture('HarmReduce');
    SharedTextures.baoJi = sceneTexture('baoJi');
    SharedTextures.mianyi = sceneTexture('mianyi');
    SharedTextures.otherShanbi = sceneTexture('otherShanbi');
    SharedTextures.SceneExpAdd = sceneTexture('SceneExpAdd');
    SharedTextures.zuzhou = sceneTexture('zuzhou');
    SharedTextures.headEmpty = SharedTextures.emptyTexture = sceneTexture('empty');
    SharedTextures.shadowTexture = sceneTexture('shadowBig');
    SharedTextures.miniShadow = sceneTexture('shadowMin');
  }

  static init2(): void {
    SharedTextures.red_common = find('mainUI/img_redPoint.png');
    SharedTextures.blackTexture = blackPart('common/blackBg.png');
    SharedTextures.blackAlpha = blackPart('common/blackAlpha.png');
    SharedTextures.inited = true;
  }

  /** Takes the frames of the ring from a loaded atlas, in the order of their names. */
  static initFuncIconCircleEff(atlasUrl: string): void {
    const frames = textures.frames(atlasUrl);
    if (!frames) return;
    const ring = frames.filter(url => url.includes('funcIconCircle')).sort();
    SharedTextures.funcIconCircle = ring.map(find);
  }

  /** The textures of a strip's characters, which are equally wide. Empty while the strip is not loaded. */
  static getDigitalVect(url: string, cells = 10): readonly Texture[] {
    const digits = textures.cells(url, cells);
    if (!digits.length) DebugAlert.alert_message(url + catalogText(3203));
    return digits;
  }
}
