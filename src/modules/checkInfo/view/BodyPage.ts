import { inUnits } from '#core/text/wording';
import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import type { EquipVO } from '#data/items/EquipVO';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { Picture } from '#engine';
import type { ArcaneVO, FabaoVO, PetInfoVO, UserLook_C } from '#proto';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import type { CellLook, ItemGrid } from '#ui/items/ItemGrid';
import { CheckInfoMiFaItem } from './CheckInfoMiFaItem';
import { SLOT } from './ui/bodyParts';
import type { CheckInfoPanelUI } from './ui/CheckInfoPanelUI';

type Slot = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12;
type Companion = 'itemPet' | 'jingGuai' | 'txt_jingGuai' | 'imgHorse' | 'txt_zqLv';
type Controls = Pick<CheckInfoPanelUI, 'bodySp' | 'power' | '_list' | 'txt_noArts' | Companion | `grid${Slot}`>;

type Body = Pick<UserLook_C, 'logo' | 'power' | 'petVO' | 'horse'>;

const SLOTS: readonly Slot[] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
const ICON = SLOT - 10;
/** The word that stands in an empty slot. */
const WORD = { width: 66, height: 32 };

/** The address of a treasure's icon, empty when it is not known. */
export function treasureIcon(treasure: FabaoVO | undefined): string {
  const row = treasure && FaBaoConfig.getInstance().faBaoDic.get(treasure.id);
  return row ? `res/icon/faBao/${row.resId}.png` : '';
}

function fillSlot(picture: Picture, icon: string, word: string): void {
  Object.assign(picture, icon ? { skin: icon, width: ICON, height: ICON } : { skin: word, ...WORD });
}

function heroItem(hero: PetInfoVO | undefined) {
  const item = hero && PetDataManager.getInstance().getNewPetMode(hero.tid);
  return item && Object.assign(item, { infoVO: hero });
}

/** Draws what the pages of another player and of the role's own bodies share, on the controls of `bodyParts`. */
export class BodyPage {
  readonly figure = Object.assign(new RoleDisplay(), { mouseEnabled: false });

  constructor(
    private readonly view: Controls,
    bodyScale: number,
  ) {
    view.bodySp.addChild(this.figure).bodyScale = bodyScale;
    view._list.cell = CheckInfoMiFaItem;
  }

  /** The figure with its hero, its power and its mount. */
  showBody({ logo, power, petVO, horse }: Body): void {
    const { view, figure } = this;
    const horseId = logo?.horseId;
    figure.updateLogo(logo ?? {});
    figure.petMode = petVO && PetDataManager.getInstance().getPetMode(petVO.tid);
    figure.startPlay();
    view.power.text = inUnits(power);
    fillSlot(view.imgHorse, horseId ? `res/icon/horse/${horseId}.png` : '', 'mainUI/img_zuoqi.png');
    view.txt_zqLv.text = horseId && horse ? `${horse.stage}阶${horse.level}级` : '';
  }

  /** Without a hero the cell makes way for the empty slot below it. */
  showHero(hero: PetInfoVO | undefined, look: CellLook): void {
    const item = heroItem(hero);
    if (item) this.view.itemPet.showItem(item, { ...look, showTip: false });
    else this.view.itemPet.dataSource = null;
  }

  showTreasure(treasure: FabaoVO | undefined, emptySkin = ''): void {
    fillSlot(this.view.jingGuai, treasureIcon(treasure), emptySkin);
    this.view.txt_jingGuai.text = treasure?.level ? `${treasure.level}级` : '';
  }

  showArts(arts: readonly ArcaneVO[]): void {
    this.view._list.array = [...arts];
    this.view.txt_noArts.visible = !arts.length;
  }

  showPieces(pieceIn: (slot: number) => EquipVO | undefined): void {
    for (const slot of SLOTS) {
      const cell: ItemGrid = this.view[`grid${slot}`];
      cell.showItem(pieceIn(slot), { type: 2, showNum: false });
    }
  }
}
