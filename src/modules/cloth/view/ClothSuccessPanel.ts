import { numbersOf } from '#core/resources/rows';
import { AttrUtil } from '#data/roles/AttrUtil';
import { ClothConfig, type ClothRow, type MountSkinRow, type PortraitRow } from '#data/roles/ClothConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { ClothSoulGet_C, ClothSoulInfoVO } from '#proto';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { headUrl, LookKind, LookStatus, resOf, titleUrl } from '../clothRules';
import { ClothSuccessPanelUI } from './ui/ClothSuccessPanelUI';

const HEIGHT = { plain: 498, compared: 607 };
const BELOW_SKILLS = 50;
const BELOW_ATTRIBUTES = 40;

/** Shows a look that has just been activated, of whichever kind. */
export class ClothSuccessPanel extends ClothSuccessPanelUI {
  readonly #config = ClothConfig.getInstance();

  /** Of several looks the last one is shown. */
  showInfo({ vo }: ClothSoulGet_C): void {
    this.#clear();
    for (const record of vo) if (record.status >= LookStatus.OWNED) this.#fill(record);
    this.popUp();
  }

  #clear(): void {
    const { box2, mount, titleMovie, portraitBox, img_pop, sxBox } = this;
    for (const part of [box2, mount, titleMovie, portraitBox, img_pop, sxBox]) part.visible = false;
    this.box1.visible = true;
    this.lblName.text = '';
    this.height = HEIGHT.plain;
  }

  #fill(record: ClothSoulInfoVO): void {
    const show = this.#painterOf(record);
    if (!show) return;
    this.#clear();
    show();
    if (this.box1.visible) this.#compareLevels(record);
  }

  /** Nothing for a look that the tables do not know. */
  #painterOf({ lType, type, tempId, lv }: ClothSoulInfoVO): (() => void) | undefined {
    const { clothDic, titleDic, mountSkinDic, headDic, headKuangDic, headPopDic } = this.#config;
    const using = <Row>(rows: ReadonlyMap<number, Row> | undefined, show: (row: Row) => void) => {
      const row = rows?.get(tempId);
      return row ? () => show(row) : undefined;
    };
    const portraits = { [ClothConfig.HEAD]: headDic, [ClothConfig.KUANG]: headKuangDic, [ClothConfig.POP]: headPopDic };
    return {
      [LookKind.BODY]: using(clothDic, row => this.#showOutfit(row, lv)),
      [LookKind.TITLE]: using(titleDic, row => this.#showTitle(titleUrl(row))),
      [LookKind.MOUNT]: using(mountSkinDic, row => this.#showMount(row)),
      [LookKind.PORTRAIT]: using(portraits[type as keyof typeof portraits], row => this.#showPortrait(row)),
    }[lType];
  }

  #compareLevels({ tempId, lv }: ClothSoulInfoVO): void {
    const levels = this.#config.clothLevelUpDic.get(tempId);
    const now = levels?.get(lv)?.gradeAttribute;
    this.sxBox.visible = !!now;
    this.lblName.visible = !now;
    if (!now) return;
    this.compareBox.setData(now, levels?.get(lv + 1)?.gradeAttribute, true);
    const end = this.sxBox.y + this.compareBox.y + this.compareBox.height;
    this.height = Math.max(HEIGHT.compared, end + BELOW_ATTRIBUTES);
  }

  #showOutfit(row: ClothRow, level: number): void {
    this.box1.visible = false;
    this.box2.visible = true;
    this.sp.setEquipId(BodyAnimator.CLOTH, resOf(row));
    this.sp.startPlay();
    this.lblName2.text = row.name;
    const attributes = AttrUtil.getAttrVoList(this.#config.clothLevelUpDic.get(row.skinId)?.get(level)?.attr) ?? [];
    const lists = [this._list1, this._list2, this._list3, this._list4];
    AttrUtil.inSections(attributes).forEach((section, index) => {
      const list = lists[index]!;
      list.show(section);
      list.visible = section.length > 0;
    });
    const skills = numbersOf(row.skill).flatMap(
      id => SkillConfig.getInstance().getSkillMode(id)?.levels[0]?.desc || [],
    );
    this.htmlSkill.text = skills.join('<br/>');
    this.descBox.visible = skills.length > 0;
    this.height = this.details.y + this.details.height + BELOW_SKILLS;
  }

  #showTitle(url: string): void {
    this.titleMovie.visible = true;
    this.titleMovie.source = url;
    this.titleMovie.play();
  }

  #showMount(row: MountSkinRow): void {
    this.mount.visible = true;
    this.mount.pose = BodyAnimator.RIDE_STAND;
    this.mount.setEquipId(BodyAnimator.HORSE, resOf(row));
    this.mount.startPlay();
  }

  #showPortrait({ skinType, res, grade, name }: PortraitRow): void {
    const pictureIf = (kind: number, picture: number | undefined) => (skinType === kind ? headUrl(picture) : '');
    this.lblName.text = name;
    this.img_pop.visible = skinType === ClothConfig.POP;
    this.portraitBox.visible = !this.img_pop.visible;
    this.img_pop.skin = pictureIf(ClothConfig.POP, res);
    this.headBg.skin = pictureIf(ClothConfig.HEAD, grade);
    this.head.skin = pictureIf(ClothConfig.HEAD, res);
    this.kuang.skin = pictureIf(ClothConfig.KUANG, res);
  }
}
