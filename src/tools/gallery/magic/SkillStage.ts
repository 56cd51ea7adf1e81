/*
 * Stages skill uses on a scene without a real server. The constructor sets the scene's speed,
 * places five monsters and a caster, and listens for the event by which a caster asks for a
 * further hit. Whole uses go through the magic manager as if a server had answered, while run
 * hands an entry straight to one controller. Both build their action from the targets that still
 * live, so the list may shrink between hits. A stage must be cleared when done with, since its
 * listener, delayed hits and added actors outlast a single use.
 */
import type { Point } from '#core/objects/MathUtil';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { RunScope } from '#core/schedule/RunScope';
import { GameData } from '#data/GameData';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import type { Player } from '#world/actors/Player';
import type { MagicArgs } from '#world/magic/data/MagicArgs';
import { hurtOf } from '#world/magic/headless';
import type { MagicController } from '#world/magic/MagicController';
import { MagicManager } from '#world/magic/MagicManager';
import { MagicUtil } from '#world/magic/MagicUtil';
import { placeOf, spotOf } from '#world/magic/places';
import { SkillActionVO } from '#world/magic/SkillActionVO';
import { Facing } from '#world/scene/GameScene';
import type { StagedScene } from '../../StagedScene';

export interface Setting {
  readonly inFight: boolean;
  readonly isFast: boolean;
  readonly fromRight: boolean;
  /** The caster is somebody else's, so the server sends its hits unasked. */
  readonly isRemote: boolean;
}

const MONSTER = 1001;
/**
 * Delay between a caster's request for a further hit and the reply to it.
 */
const ANSWER_MS = 80;
/** Of a staged monster. */
export const LIFE = 1000;
const DAMAGE = 120;
/** Where the targets stand, the main one first: in a fight, and in cells from the role. */
const IN_FIGHT = [
  [170, 980],
  [280, 900],
  [280, 1080],
  [110, 850],
  [120, 1130],
] as const;
const ON_MAP = [
  [3, 0],
  [4, -1],
  [4, 2],
  [2, -2],
  [2, 2],
] as const;

/** A caster and five targets on one of the game's scenes, and a server for the caster's further hits. */
export class SkillStage {
  readonly caster: Player;
  readonly targets: Player[];

  readonly #staged: StagedScene;
  readonly #setting: Setting;
  readonly #scope = new RunScope();

  /** A caster without range stands where a fighter would have run to. */
  constructor(staged: StagedScene, setting: Setting, hasRange = true) {
    // The setting and the scene are stored before the caster is added, because #addCaster reads
    // both. The side of -1 mirrors every x, so a target at 170 stands at -170 when the caster
    // attacks from the right.
    const { inFight, isFast, fromRight, isRemote } = setting;
    const side = fromRight ? -1 : 1;
    // The first facing is the caster's, the second the targets', so that they look at each other.
    const facing = fromRight ? [Facing.LEFT, Facing.RIGHT] : [Facing.RIGHT, Facing.LEFT];
    this.#staged = staged;
    this.#setting = setting;
    staged.scene.sceneVo.beiSpeed = (isFast ? 2 : 1) * (inFight ? SceneConst.fightBaseSpeed : SceneConst.baseSpeed);
    // On the map a caster without range gets its targets two columns nearer: the main one at
    // column 1 instead of 3. In a fight the caster moves instead, from -190 to 70, which leaves
    // 100 to the main target at 170.
    const spots = inFight
      ? IN_FIGHT.map(([x, y]) => ({ x: side * x, y }))
      : ON_MAP.map(([x, y]) => staged.beside(side * (hasRange ? x : x - 2), y));
    this.targets = spots.map(spot => staged.addMonster(MONSTER, spot, { direction: facing[1] }));
    this.caster = this.#addCaster(inFight ? { x: side * (hasRange ? -190 : 70), y: 981 } : staged.beside(0, 1));
    this.caster.toturn(facing[0]!);
    this.caster.animal.playSpeed = staged.scene.sceneVo.beiSpeed;
    this.caster.liveVO!.setAttribute('gongJi', `${DAMAGE}`);
    if (isRemote) GameData.ctrlAvatars.delete(this.caster.mParam);
    DispatchManager.addEventListener(ModuleCommand.Avatar_UseSkill, this.#answer, this);
  }

  /** Plays one whole use, which takes so much life from each target. */
  play(entry: MagicArgs, damage = DAMAGE): void {
    const use = this.#useOf(entry.skillId, damage);
    const { id } = use;
    this.#send(use);
    if (!this.#setting.isRemote || !entry.isMutiAttack) return;
    // With a count of 4 and a gap of 200, hits 1, 2 and 3 follow after 200, 400 and 600 ms. Hit 0
    // is the use already sent above, and the later ones carry its id. If the entry has no count,
    // the comparison fails and nothing more is sent.
    const { count, demageGap } = entry.magicData as unknown as { count: number; demageGap: number };
    for (let hit = 1; hit < count; hit++) this.#sendHit(hit * demageGap, entry.skillId, id, hit);
  }

  /** Has a controller play a definition, whatever its type says. */
  run(magic: MagicController, entry: MagicArgs): void {
    const { caster } = this;
    const target = this.targets[0]!;
    const play = { scene: this.#staged.scene, caster, target, position: placeOf(caster), destination: placeOf(target) };
    // The scene, the actors and the places are written onto the copy, not onto the entry that was
    // passed in.
    magic.run(Object.assign(entry.copy(), play, { vo: this.#useOf(entry.skillId, DAMAGE) }));
  }

  clear(): void {
    const { role, refresher, scene } = this.#staged;
    this.#scope.end();
    // Removal takes the same function and the same owner as the registration in the constructor.
    DispatchManager.removeEventListener(ModuleCommand.Avatar_UseSkill, this.#answer, this);
    this.caster.disposeAllMagic();
    // The role belongs to the staged scene and stays, even when it was the caster. Actors that
    // have already lost their liveVO are passed over.
    for (const actor of [this.caster, ...this.targets])
      if (actor !== role && actor.liveVO) refresher.removeCompanion(actor.mParam, scene);
  }

  #addCaster(at: Point): Player {
    const { inFight, isRemote } = this.#setting;
    // A remote caster gets no user id of ours. In a fight the caster is a new player who bears the
    // role's own id. On the map it is the role itself, which stays where it is, so the given place
    // goes unused.
    if (isRemote) return this.#staged.addPlayer(at);
    return inFight ? this.#staged.addPlayer(at, { userId: GameData.roleUUID, nickName: '云中客' }) : this.#staged.role;
  }

  #useOf(skillId: number, damage: number): SkillActionVO {
    const targets = this.targets.filter(target => target.liveVO);
    // With no target left alive, the caster stands in as the main one while the list of hurts
    // stays empty.
    const [main = this.caster] = targets;
    // Damage goes in as a negative change of life: 120 becomes -120.
    const attackHurts = targets.map(target => hurtOf(target, -damage));
    const aim = { ownerId: this.caster.mParam, targetUUId: main.mParam, towardPoint: spotOf(main), attackHurts };
    return SkillActionVO.create({ skillId, ...aim, callBack: () => this.#showLife() });
  }

  #showLife(): void {
    for (const target of this.targets) if (target.liveVO) target.setHP(target.liveVO.hp, LIFE);
  }

  #send(use: SkillActionVO): void {
    MagicManager.getInstance().toResponseAttack(use, this.caster, MagicUtil.getSkillVO(use), this.#staged.scene);
  }

  #sendHit(ms: number, skillId: number, id: number, hit: number): void {
    // The action is built only when the delay is over, so a target that died meanwhile is left
    // out. The id of the first use then replaces the new one, and both combo and attackNum take
    // the hit's number.
    this.#scope.after(ms, () =>
      this.#send(Object.assign(this.#useOf(skillId, DAMAGE), { id, combo: hit, attackNum: hit })),
    );
  }

  #answer(_caster: unknown, skill: { id: number }, _spot: unknown, _target: unknown, id: number, hit = 0): void {
    // Hit 0 needs no reply, because play has already sent it.
    if (hit) this.#sendHit(ANSWER_MS, skill.id, id, hit);
  }
}
