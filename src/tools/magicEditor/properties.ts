/** An attribute that can be edited: typed, ticked, or chosen from the value list of its name. */
export type Property = readonly [attribute: string, label: string, kind?: 'list' | 'check'];

/** Of an entry itself, in rows of two. */
export const BASE: readonly Property[] = [
  ['magicType', '技能类型：', 'list'],
  ['runId', '等级：'],
  ['fullName', '技能名称：'],
  ['skillId', '技能ID：'],
  ['demageStartType', '伤害开始：', 'list'],
  ['damageDelay', '伤害延迟：'],
  ['targetDeathType', '目标死亡方式：', 'list'],
  ['targetDeathDelay', '死亡延迟：'],
  ['reqType', '请求攻击同时播放特效', 'check'],
  ['isMutiAttack', '多次伤害请求', 'check'],
];

/** What every special record has. */
export const BULLET: readonly Property[] = [
  ['bulletID', '弹体 资源ID：'],
  ['isAnimation', '动画', 'check'],
];

/** What a special record may have beside that. */
export const SPECIAL: readonly Property[] = [
  ['playSpeed', '播放速度：'],
  ['moveSpeed', '运动速度：'],
  ['delay', '延迟移动时间：'],
  ['showDelay', '延迟显示时间：'],
  ['offsetY', 'Y偏移量：'],
  ['addToType', '附加目标：', 'list'],
  ['layerType', '附加层次：', 'list'],
  ['posType', '附加位置：', 'list'],
  ['rangX', '宽范围px：'],
  ['rangY', '长范围px：'],
  ['needRotation', '旋转：', 'check'],
  ['count', '数量：'],
  ['randomOffset', '随机偏移量：'],
  ['randomDelay', '随机延迟：'],
];

/**
 * Of an `action` element, in the order of the rows. A `list` looks up its choices by the
 * attribute's name alone, so `startType` offers the same ones here as for effects and sounds.
 */
export const ACTION: readonly Property[] = [
  ['actionIds', '动作ID集合:'],
  ['actionHorseIds', '骑乘动作ID集合:'],
  ['executer', '执行者:', 'list'],
  ['exeType', '执行方式:', 'list'],
  ['endAct', '动作结束后执行:', 'list'],
  ['actionType', '动作类型:'],
  ['startType', '开始类型:', 'list'],
  ['speed', '动作帧速率:'],
  ['actionDelay', '动作延迟播放:'],
  ['pauseFrame', '暂停帧下标:'],
  ['pauseTime', '暂停时间:'],
];

/**
 * Of an `effect` element. `effectID` must stay a typed field, because the combo box of effect
 * names is offered only to text inputs. What is typed as `label` becomes the caption of the
 * element's branch.
 */
export const EFFECT: readonly Property[] = [
  ['effectID', '特效ID：'],
  ['label', '名称：'],
  ['hasDir', '方向：', 'list'],
  ['startType', '开始类型:', 'list'],
  ['delay', '延迟：'],
  ['addToType', '附加对象：', 'list'],
  ['layerType', '附加层级：', 'list'],
  ['posType', '附加位置：', 'list'],
  ['rideUp', '骑乘特效位移:'],
  ['offsetX', 'X偏移量：'],
  ['offsetY', 'Y偏移量：'],
  ['speed', '帧间隔:'],
  ['timeOut', '持续时间:'],
  ['repeatGap', '重复间隔:'],
  ['corrOffsetTime', 'corrOffsetTime'],
  ['waitLoad', '等待资源加载:', 'check'],
  ['showLevel', '重要级别:', 'list'],
];

/**
 * Of a `sound` element. Like actions, sounds have no row for `label`, so the head of their branch
 * shows the one in the file, or just the fold sign. `id` is not among the attributes that get the
 * combo box of effect names.
 */
export const SOUND: readonly Property[] = [
  ['id', '音效ID：'],
  ['delay', '延迟：'],
  ['startType', '开始类型:', 'list'],
];
