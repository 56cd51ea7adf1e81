import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { MainVersion } from '#launch/MainVersion';
import { ClientConst } from '#tables/ClientConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { SceneConst } from '#tables/SceneConst';
import { ArrayUtil } from './objects/ArrayUtil';
import { DirectUtil } from './objects/DirectUtil';
import { ObjectPool } from './objects/ObjectPool';
import { ConfigManager } from './resources/ConfigManager';
import { dropSingles } from './Singleton';
import { DispatchManager } from './schedule/DispatchManager';
import { FrameManager } from './schedule/FrameManager';
import { SeparateFrame } from './schedule/SeparateFrame';
import { TimerManager } from './schedule/TimerManager';
import { LanguageManager } from './text/LanguageManager';
import { TimeUtil } from './text/TimeUtil';
import { TweenMin } from './tween/TweenMin';
import { TweenMove } from './tween/TweenMove';

/** Starts the core afresh, with its clock running on the engine's frames: for `beforeEach`. */
export function startCore(): void {
  dropSingles();
  for (const record of [GameGlobal, GameParams, GlobalFlags, ClientConst, SceneConst, MainVersion]) record.reset();
  for (const facade of [ConfigManager, LanguageManager, TimeUtil, DirectUtil]) facade.reset();
  for (const facade of [DispatchManager, SeparateFrame, TweenMin, TweenMove, ObjectPool]) facade.reset();
  ArrayUtil.attributeOrder = undefined;
  FrameManager.getInstance().startFrameLoop();
  TweenMin.init();
  void TimerManager.instance;
}

/** The arguments with which an event is raised, from now on. */
export function hear(event: string): unknown[][] {
  const heard: unknown[][] = [];
  DispatchManager.addEventListener(event, (...values: unknown[]) => heard.push(values), heard);
  return heard;
}
