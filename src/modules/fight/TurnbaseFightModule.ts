import { Connection } from '#core/net/Connection';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { SettingManager } from '#data/SettingManager';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { GameGlobal } from '#launch/GameGlobal';
import { BaseModule } from '#modules/base/BaseModule';
import { SystemUtil } from '#platform/SystemUtil';
import { RoleState } from '#proto';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { type ArgumentsOf, ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Player } from '#world/actors/Player';
import type { LiveThing } from '#world/things/LiveThing';
import { Battlefield } from './Battlefield';
import { type FightResultVO, ShowType } from './FightResultVO';
import { type Battle, type Fight, type RecordedFight, readFight } from './fighters';
import { DEFAULT_MAP, loadField, preloadFight } from './fightPictures';
import { applyFightSpeed } from './fightSpeed';
import { RoundPlayback } from './RoundPlayback';
import { suppressionIn } from './suppression';
import { ChangeMapEffect, showMainScene } from './view/ChangeMapEffect';
import { FightFrame } from './view/FightFrame';

type FightRequest = ArgumentsOf<typeof ModuleCommand.START_FIGHT>;

const USUAL_ROUNDS = 15;
const USUAL_LOCKED_ROUNDS = 5;
const RESULT_MS = 100;
const NEXT_BATTLE_MS = 200;
/** `delayCloseRound` when the result is out. Each request to close lowers it, and below the second the fight closes. */
const Ended = { now: -1, insisted: -3 };
const EMPTY_BATTLE_STEP = 46;
/** By then the main screen has what it needs, on a slow link too. */
const PRELOAD_MS = 45_000;

/** Asks the server for a turn-based fight, plays it from the server's record, and tells of its result. */
export class TurnbaseFightModule extends BaseModule<FightFrame> {
  /** The round limit that the counter shows. A mode that asks for its fight by itself sets it. */
  condition = USUAL_ROUNDS;
  /** How many rounds must begin until the player may skip. Below 0 while nothing plays. */
  delayCloseRound: number = Ended.now;

  /** The last fight as it has come. */
  #cacheData: RecordedFight | undefined;
  /** What is played of it: battles leave its list as they begin. */
  #fight: Fight | undefined;
  #field: Battlefield | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.TurnbaseMultiFight_C, this.onTurnBaseFight_C);
    this.addMessageListener(ModuleCommand.START_FIGHT, this.requestFight);
    this.addMessageListener(ModuleCommand.START_FIGHT_MUTI, this.requestFightMuti);
    this.addMessageListener(ModuleCommand.REPLAY_FIGHT, this.onTurnBaseFight_C);
    this.addMessageListener(ModuleCommand.Close_Fight_Scene, this.close);
    this.addMessageListener(ModuleCommand.SESSION_END, this.#forget);
    TimerManager.setTimeout(preloadFight, this, PRELOAD_MS);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.singleSuper;
    this.UIResUrls = ['res/ui/fightUI.json'];
    MiFaConfig.initMiFaSkill();
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    const frame = (this.moduleUI = new FightFrame());
    // Not in `onOpen`, after which the frame would be made visible: it must wait behind the doors.
    frame.on('enter', this, this.#open);
    frame.lblClose.on('click', this, this.onCheckRemoveScene);
    frame.btnJump.on('click', this, this.showResult);
    frame.btnData.on('click', this, this.#copyData);
  }

  protected override onOpen(): void {
    this.addMessageListener(ModuleCommand.AVATAR_ADD, this.#onAvatarAdded);
    this.addMessageListener(ModuleCommand.ADD_TYPE_STATE_BUFF, this.#onStatesGained);
    this.addMessageListener(ModuleCommand.REMOVE_TYPE_STATE_BUFF, this.#onStatesLost);
  }

  protected override onClose(): void {
    Connection.getInstance().resume();
    this.#stop();
    this.#fight = undefined;
    this.delayCloseRound = Ended.now;
    LayerManager.singleSuperCloseHandler = null;
    GlobalFlags.isTurnFight = SettingManager.playsRecording = false;
    applyFightSpeed();
    this.dispatch(ModuleCommand.TURN_FIGHT_CHANGE);
  }

  /** The player has paid for the fight, so he gets its result even when it cannot be shown. */
  override onLoadError(): void {
    super.onLoadError();
    if (this.#fight) this.#skipAll(this.#fight);
  }

  /** A fight loads or plays. */
  get isUnderWay(): boolean {
    return this._ispop && this.delayCloseRound >= 0;
  }

  /**
   * A fight has been asked for. Whatever the server sends with it tells how it ends, so that waits until the doors have
   * closed over the screen.
   */
  awaitFight(): void {
    Connection.getInstance().suspend(Cmd.TurnbaseMultiFight_C);
  }

  requestFight(...request: FightRequest): void {
    this.#ask(Cmd.TurnbaseFight_S, request);
  }

  requestFightMuti(...request: FightRequest): void {
    this.#ask(Cmd.TurnbaseMultiFight_S, request);
  }

  /** Without a fight the last one is played again. */
  onTurnBaseFight_C(record = this.#cacheData): void {
    if (!record) return;
    this.#cacheData = record;
    const fight = readFight(record);
    const isSkipped = fight.rewards && GlobalFlags.skipFight[fight.rewards.functionId];
    if (isSkipped || !LayerManager.fightScene) return void this.#skipAll(fight);
    if (!fight.voList.some(battle => battle.voList.length)) return void this.#skipAll(fight, fight.voList[0]);
    this.#fight = fight;
    this.#lockSkip();
    if (this.isPop) this.#open();
    else this.show();
  }

  /** The player wants to leave. Tells whether the window may go; else the battle is skipped, if that is allowed yet. */
  onCheckRemoveScene(): boolean {
    if (this.delayCloseRound > 0) return false;
    if (this.delayCloseRound === 0) {
      this.showResult();
      return false;
    }
    LayerManager.singleSuperCloseHandler = null;
    if (--this.delayCloseRound < Ended.insisted) this.close();
    return true;
  }

  /** Ends the battle that plays. The next one follows, or the result. */
  showResult(): void {
    const [fight, field] = [this.#fight, this.#field];
    if (!fight || !field || field.scope.ended) return;
    field.scope.end();
    field.frame.stopAnnouncing();
    if (fight.isVideo) this.close();
    else if (fight.voList.length) this.#goOn(fight, field);
    else this.#raiseResult(fight, field.battle);
  }

  /** A second tap would pay for a second fight, and cut off the first. */
  #ask(cmd: typeof Cmd.TurnbaseFight_S | typeof Cmd.TurnbaseMultiFight_S, request: FightRequest): void {
    const [functionId, uid, condition, args] = request;
    const link = Connection.getInstance();
    const isAsked = link.isWaitingOn(Cmd.TurnbaseFight_S) || link.isWaitingOn(Cmd.TurnbaseMultiFight_S);
    if (isAsked || this.isUnderWay) return;
    this.condition = condition;
    const message = { functionId, uid: `${uid}`, args: args || 1 };
    if (this.sendOnce(message, cmd, Cmd.TurnbaseMultiFight_C)) this.awaitFight();
  }

  /** One that still loads would come up all the same. One that plays goes with the windows. */
  #forget(): void {
    this.#fight = undefined;
    if (!this.isPop) this.close();
  }

  #skipAll(fight: Fight, shown = fight.voList.at(-1)): void {
    Connection.getInstance().resume();
    this.close();
    if (!fight.isVideo) this.#raiseResult(fight, shown);
  }

  #open(): void {
    const [fight, frame] = [this.#fight!, this.moduleUI!];
    this.#stop();
    // Some come unasked, and others have loaded for long.
    this.awaitFight();
    if (fight.isVideo) this.condition = USUAL_ROUNDS;
    SettingManager.playsRecording = !!fight.isVideo;
    applyFightSpeed();
    GlobalFlags.isTurnFight = true;
    LayerManager.singleSuperCloseHandler = () => this.onCheckRemoveScene();
    LayerManager.scene?.sceneBG.setAllThingVisible(true);
    frame.visible = false;
    const field = this.#takeBattle(fight);
    loadField(field.battle.mapId);
    const doorsAreClosed = () => {
      Connection.getInstance().resume();
      // What has waited may have closed the fight.
      if (!field.scope.ended) this.#setUp(field);
    };
    const closeDoors = () => ChangeMapEffect.instance.play(doorsAreClosed, () => this.#start(field));
    frame.setJunXian(suppressionIn(field.battle), closeDoors);
  }

  #goOn(fight: Fight, last: Battlefield): void {
    last.sprites.clear();
    this.dispatch(ModuleCommand.CLEAR_FIGHT_SCENE);
    const field = this.#takeBattle(fight);
    this.#setUp(field);
    field.wait(NEXT_BATTLE_MS, () => this.#start(field));
  }

  #takeBattle(fight: Fight): Battlefield {
    const frame = this.moduleUI!;
    frame.clearLeft();
    frame.clearRight();
    return (this.#field = new Battlefield(fight.voList.shift()!, LayerManager.fightScene!, frame, !!fight.isVideo));
  }

  #setUp(field: Battlefield): void {
    const { scene, frame, battle } = field;
    LayerManager.scene?.sceneBG.setAllThingVisible(false);
    scene.sceneVo.sceneId = battle.mapId;
    if (!scene.startLoadMap(battle.mapId || DEFAULT_MAP)) scene.startLoadMap(DEFAULT_MAP);
    frame.showScene(scene);
    frame.showRound(1, this.condition);
    field.lineUp();
    this.#lockSkip();
    if (!battle.voList.length) GameGlobal.writeLog(EMPTY_BATTLE_STEP);
  }

  #start(field: Battlefield): void {
    if (field.scope.ended) return;
    field.frame.play();
    field.frame.showJunXian();
    const playback = new RoundPlayback(field, {
      roundBegins: round => {
        field.frame.showRound(round, this.condition);
        this.#countDownTo(Math.max(0, this.delayCloseRound - 1));
      },
      roundsAreOver: () => {
        this.#countDownTo(0);
        field.scope.after(RESULT_MS, () => this.showResult());
      },
    });
    playback.start();
  }

  #lockSkip(): void {
    const stage = RoleGradeConfig.getInstance().stageDic.get(GameData.roleVO.stage);
    this.#countDownTo(Number(stage?.skipFight) || USUAL_LOCKED_ROUNDS);
  }

  #countDownTo(rounds: number): void {
    this.delayCloseRound = rounds;
    this.moduleUI?.showSkip(rounds);
  }

  #raiseResult({ isWin, rewards: result }: Fight, last: Battle | undefined): void {
    this.#countDownTo(Ended.now);
    this.moduleUI?.removeBloodBars();
    const outcome: FightResultVO = {
      showType: isWin ? ShowType.win : ShowType.loss,
      functionId: result?.functionId ?? 0,
      reward: result?.rewards,
      result,
      attackersData: last?.attackers ?? [],
      targetData: last?.targets ?? [],
      closeFightTogether: true,
    };
    this.dispatch(ModuleCommand.OPEN_VICTORY, [outcome]);
    LayerManager.dialog.setVisible(true);
  }

  /** Takes back all that a fight has set going or hidden. */
  #stop(): void {
    this.#field?.scope.end();
    this.#field?.sprites.clear();
    this.#field = undefined;
    ChangeMapEffect.instance.stop();
    this.moduleUI?.reset();
    showMainScene(true);
  }

  #onAvatarAdded(record: LiveThingVO, actor: LiveThing): void {
    const isFighter = actor instanceof Player && GameData.fightSceneVO.playerDic.get(record.UUID) === record;
    if (isFighter) this.#field?.sprites.add(actor, record);
  }

  #onStatesGained(actor: LiveThing, states: readonly number[]): void {
    if (actor.onFightMap && states.includes(RoleState.FREEZE)) this.#field?.sprites.freeze(actor.mParam, true);
  }

  #onStatesLost(actor: LiveThing, states: readonly number[]): void {
    if (actor.onFightMap && states.includes(RoleState.FREEZE)) this.#field?.sprites.freeze(actor.mParam, false);
  }

  #copyData(): void {
    if (this.#cacheData) SystemUtil.setClipboard(JSON.stringify(readFight(this.#cacheData), undefined, '\t'));
  }
}
