import { TimeUtil } from '#core/text/TimeUtil';
import type { GuildActionVO } from '#proto';
import { LegionRecordUI } from './ui/LegionRecordUI';

const lineOf = ({ time, action }: GuildActionVO) => `${time ? TimeUtil.toLocalTime(Number(time)) : ''}  ${action}`;

/** What has happened in the guild. */
export class LegionRecord extends LegionRecordUI {
  constructor() {
    super();
    this.on('enter', this, () => this.panel.scrollTo(0, 0));
  }

  protected override onData(): void {
    this.lines.text = this.dataSource.map(lineOf).join('\n');
  }
}
