/*
 * Turns the skill definitions into named cases and plays them on a staged scene. #fill collects
 * the cases through #offer once the scene is open. Running a case sets the title and the
 * main-scene box, then stores a #repeat that builds a fresh SkillStage and plays the skill on it.
 * The check boxes and the button call that same #repeat, so a changed setting shows at once with
 * the skill played last.
 */
import { DisplayNode, loader, pointer, type XmlElement } from '#engine';
import { BuffModule } from '#modules/buff/BuffModule';
import { MagicConst } from '#tables/MagicConst';
import { MagicSword } from '#world/magic/controller/MagicSword';
import { magicClass } from '#world/magic/controller/magicClass';
import { RandomAngleMagic } from '#world/magic/controller/RandomAngleMagic';
import type { MagicArgs } from '#world/magic/data/MagicArgs';
import { MagicConfig } from '#world/magic/MagicConfig';
import { MagicUtil } from '#world/magic/MagicUtil';
import { Aim, SkillRocker } from '#world/magic/SkillRocker';
import { StagedScene } from '../../StagedScene';
import { MagicGalleryUI } from './MagicGalleryUI';
import { LIFE, SkillStage } from './SkillStage';

const STREAM = 175_001;
const FINISHER = 9004;
const SWORD_BUFF = 101;
/** Where a finger comes down for the stick, and how far it is dragged. */
const THUMB = { x: 520, y: 900, right: 70, down: -30 };
/** What shows only on the main scene. */
const ON_MAIN = /^(death|teleport|rocker|MagicSword)/;

/**
 * Without a skillId this is 0 or NaN, both falsy, so the function also serves as the filter that
 * drops such elements.
 */
const idOf = (element: XmlElement) => Number(element.get('skillId'));

/**
 * Plays the definitions of the local world on the game's scenes. There is a case for each controller, by its name, and
 * one for each definition: by its name where that is a word, else by its number.
 */
export class MagicGallery extends MagicGalleryUI {
  readonly cases: Record<string, () => Promise<void>> = {};
  readonly ready = StagedScene.open().then(staged => this.#fill(staged));

  #staged!: StagedScene;
  #stage?: SkillStage;
  #repeat?: () => Promise<void>;

  constructor() {
    super();
    for (const control of [this.main, this.fast, this.fromRight, this.remote, this.again]) {
      // #repeat is looked up at the click, so before the first case has run a click does nothing.
      control.on('click', this, () => void this.#repeat?.());
    }
  }

  async #fill(staged: StagedScene): Promise<void> {
    this.#staged = staged;
    const elements = MagicConfig.getInstance().magicXmlList.filter(idOf);
    for (const [type, kind] of Object.entries(magicClass)) {
      // The first definition of the type stands for its controller; one without a magicType counts
      // as '0'. Keys from Object.entries are strings, so strings are compared.
      const example = elements.find(element => (element.get('magicType') ?? '0') === type);
      if (example) this.#offer(kind!.classType!.split('.').pop()!, idOf(example));
    }
    for (const element of elements) {
      // \w matches only ASCII letters, digits and underscores, so a Chinese name falls back to the
      // skill number. Of two definitions with the same name the later one replaces the earlier.
      this.#offer(/^\w+$/.exec(element.get('fullName') ?? '')?.[0] ?? `${idOf(element)}`, idOf(element));
    }
    this.#offer('teleportRandom', FINISHER);
    for (const name of ['rockerArea', 'rockerDirection']) this.#offer(name, STREAM);
    await loader.request('res/ui/mobileSkillRocking.json', 'atlas');
  }

  #offer(name: string, skillId: number): void {
    this.cases[name] = () => {
      const entry = MagicConfig.getInstance().getMagicArgs(skillId)!;
      // Set outside #repeat, so it is only the starting choice: a later click on the box is kept
      // when the skill plays again.
      this.main.selected = ON_MAIN.test(name) || entry.magicType === MagicConst.TeleportMagic;
      this.title.text = name === entry.fullName ? name : `${name} ${entry.fullName}`;
      // The stage is awaited before #play is called, so nothing plays on a scene that is still
      // changing.
      this.#repeat = async () => this.#play(name, entry, await this.#setStage(entry));
      return this.#repeat();
    };
  }

  async #setStage(entry: MagicArgs): Promise<SkillStage> {
    const staged = this.#staged;
    const inFight = !this.main.selected;
    // The old stage, the stick and the fight are cleared away on each run, also when the next one
    // needs a fight again, so nothing is left over from the run before.
    this.#stage?.clear();
    SkillRocker.instance.close();
    staged.closeFight();
    if (inFight) await staged.openFight();
    const setting = {
      inFight,
      isFast: this.fast.selected,
      fromRight: this.fromRight.selected,
      isRemote: this.remote.selected,
    };
    return (this.#stage = new SkillStage(staged, setting, entry.range > 0));
  }

  #play(name: string, entry: MagicArgs, stage: SkillStage): void {
    // The name decides, not the definition: 'MagicSword' gets its buff before its controller runs,
    // and 'rockerArea' opens the stick without playing anything. 'rockerDirection' reaches the
    // last branch, plays its skill, and then opens the stick as well.
    if (name === 'MagicSword') {
      BuffModule.getInstance().addClientBuff(SWORD_BUFF);
      stage.run(new MagicSword(), entry);
    } else if (name === 'RandomAngleMagic') stage.run(new RandomAngleMagic(), entry);
    else if (name === 'rockerArea') this.#aim(Aim.area);
    else stage.play(entry, name.startsWith('death') ? LIFE : undefined);
    if (name === 'rockerDirection') this.#aim(Aim.direction);
  }

  /** Opens the stick and drags it. The mouse takes over from there. */
  #aim(skillPoint: number): void {
    const { x, y, right, down } = THUMB;
    const touchId = 1;
    Object.assign(pointer, { x, y });
    SkillRocker.instance.open(
      new DisplayNode(),
      this,
      touchId,
      Object.assign(MagicUtil.getSkillVO(STREAM).clone(), { skillPoint }),
    );
    // Carries the touchId the stick was opened with, and moves from 520, 900 to 590, 870.
    pointer.raise('move', { touchId, stageX: x + right, stageY: y + down });
  }
}
