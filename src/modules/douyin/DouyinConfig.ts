import { baseRow } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** The reward for coming in by the sidebar. */
export class DouyinConfig {
  static getInstance(): DouyinConfig {
    return single(DouyinConfig);
  }

  readonly rew = baseRow('ruKouFuLi', { rew: '' }, 'first').rew;
}
