import { Radio } from './Radio';
import { TabBar } from './TabBar';

/** Choices of which one holds. It is used like a tab bar. */
export class RadioGroup extends TabBar {
  protected override makeItem(): Radio {
    return new Radio();
  }
}
