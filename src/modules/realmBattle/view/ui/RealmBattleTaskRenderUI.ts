export class RealmBattleTaskRenderUI extends layoutOf(TaskRow)({ width: 574 }, data<ContestTask>()) {}
