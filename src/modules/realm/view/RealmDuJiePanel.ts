import { GameData } from '#data/GameData';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { timers } from '#engine';
import type { RoleLevelUp_C } from '#proto';
import { MovieBone } from '#ui/animation/MovieBone';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { bringUp } from '#ui/layers/bringUp';
import { RealmSuccessPanel } from './RealmSuccessPanel';
import { RealmDuJieUI } from './ui/RealmDuJieUI';

const EFFECT = 'res/animation/realmEff/fx_jingjietisheng.skel';
const STEP_MS = 400;

/** The break-through itself: the role changes in a pillar of light, then the success is told. */
export class RealmDuJiePanel extends RealmDuJieUI {
  /** What the role wore before. */
  clothId = 0;
  successPanel: RealmSuccessPanel | undefined;
  readonly #figure = this.bodySp.addChild(new RoleDisplay());
  readonly #effect = new MovieBone();

  constructor() {
    super();
    this.bodySp.mouseEnabled = false;
    this.#effect.on('complete', this, this.hideEff);
    this.on('leave', this, this.hideEff);
  }

  showInfo({ lev }: RoleLevelUp_C): void {
    bringUp(this);
    this.#dress(this.clothId || GameData.roleVO.clothId);
    this.bodySp.addChild(this.#effect).source = EFFECT;
    this.#effect.play(1);
    timers.once(STEP_MS, this, this.#changeLook, [lev]);
  }

  hideEff(): void {
    this.#effect.stop();
    this.#effect.removeSelf();
  }

  dispose(): void {
    timers.clear(this);
    this.removeSelf();
  }

  #dress(clothesId: number): void {
    this.#figure.updateLogo({ clothesId });
    this.#figure.startPlay();
  }

  #changeLook(grade: number): void {
    this.#dress(GameData.roleVO.clothId);
    timers.once(STEP_MS, this, this.#celebrate, [grade]);
  }

  #celebrate(grade: number): void {
    this.successPanel ??= new RealmSuccessPanel();
    this.successPanel.showInfo(RoleGradeConfig.getInstance().stageDic.get(grade));
  }
}
