/** The rewards for the best place that the role has ever had. */
export class QunXianSuccess extends QunXianSuccessUI {
  constructor(module: QunXianHuiModule) {
    super();
    this.list.cell = RewardItem;
    this.list.onButton(
      row => row.btnGet,
      ({ reward }) => module.claim(reward),
    );
  }

  protected override onData(): void {
    const rewards = QunXianHuiConfig.getInstance().getRankRewards();
    this.list.array = rewards.map(reward => ({ reward, state: stateOfFirstReach(reward, this.dataSource) }));
  }
}
