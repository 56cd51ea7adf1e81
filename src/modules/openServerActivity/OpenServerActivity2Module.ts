import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { OpenServerActivityModule } from './OpenServerActivityModule';
import { SECOND_HUB_RED_IDS } from './redIds';

/** The second hub. It has activities of its own, and keeps its title. */
export class OpenServerActivity2Module extends OpenServerActivityModule {
  protected override readonly functionId = FunctionConst.FUNCTION_OPEN_SERVER_ACTIVITY2;
  protected override readonly windowId = FunctionUIConst.UI_OPEN_SERVER_ACTIVITY2;
  protected override readonly redIds = SECOND_HUB_RED_IDS;

  protected override get titleArt(): string {
    return `${this.functionId}2`;
  }
}
