import { PetDataManager } from '#data/roles/PetDataManager';
import { image, label, layout, part } from '#engine';
import type { LogoVO, Part, StageInfoVO } from '#proto';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { lookAtPlayer } from './lookAtPlayer';
import { stagePlate } from './stagePlate';

/** Who holds a seat. */
export interface Occupant {
  readonly name: string;
  /** With it a click shows the player's details. */
  readonly userId?: string;
  readonly logo?: Part<LogoVO>;
  readonly petId?: number;
  readonly stage?: StageInfoVO;
  /** What has brought him there. It may have two lines. */
  readonly value?: string;
  /** A picture that stands there in place of a figure, such as a guild's flag. */
  readonly emblem?: string;
}

const VACANT: Occupant = { name: '虚位以待' };
const VALUE_Y = { belowStage: 294, belowName: 264 };
const line = { centerX: 0, align: 'center' } as const;

/** A place on a podium, on which a player stands with his mount and his hero. */
export class Seat extends layout(
  { width: 210, height: 300 },
  image('imgDizuo', { skin: 'res/bg/img_dz.png', x: 15, y: 160, width: 180, height: 60 }),
  part(RoleDisplay)('figure', { x: 105, y: 172, mouseEnabled: false }),
  image('imgEmblem', { centerX: 0, y: 46, width: 128, height: 128 }),
  image('iconRankBg', { centerX: 0, y: 190, width: 132, height: 30, mouseEnabled: false }),
  image('iconRank', { x: 105, y: 204, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }),
  label('lblName', { ...line, y: 232, width: 200, text: VACANT.name }),
  stagePlate({ centerX: 0, y: 261 }),
  label('lblLayer', { ...line, y: VALUE_Y.belowStage, fontSize: 20, leading: 2 }),
) {
  #place = 0;
  #userId = '';

  constructor() {
    super();
    this.on('click', this, () => lookAtPlayer(this.#userId));
  }

  /** 1 to 3 have their medals. */
  get place(): number {
    return this.#place;
  }
  set place(value: number) {
    this.#place = value;
    this.iconRank.skin = value ? `common/img_rank${value}.png` : '';
    this.iconRankBg.skin = value ? `common/img_rankbg${value}.png` : '';
  }

  get figureScale(): number {
    return this.figure.bodyScale;
  }
  set figureScale(value: number) {
    this.figure.bodyScale = value;
  }

  /** Without anybody it waits for somebody. */
  show(occupant?: Occupant | null): void {
    const { name, userId = '', logo, petId = 0, stage, value = '', emblem = '' } = occupant ?? VACANT;
    this.#userId = userId;
    this.lblName.text = name;
    this.lblLayer.text = value;
    this.lblLayer.y = stage ? VALUE_Y.belowStage : VALUE_Y.belowName;
    this.imgEmblem.skin = emblem;
    showStageOrTitle(this, stage);
    this.figure.updateLogo(logo ?? {});
    this.figure.petMode = PetDataManager.getInstance().getPetMode(petId);
    this.figure.startPlay();
  }
}
