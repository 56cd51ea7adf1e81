import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { PropsGetWayRenderUI } from './ui/PropsGetWayRenderUI';

/** Where the name begins: beside the tag of a recommended way, or in its place. */
const NAME_X = { tagged: 84, plain: 20 };

/** One way to obtain an item. It is grey while its function is closed. */
export class PropsGetWayRender extends PropsGetWayRenderUI {
  protected override onData(): void {
    const { name, text2, recommend, funcId } = this.dataSource;
    this.txtName.text = name;
    this.txtWay.text = text2;
    this.imgTj.visible = recommend;
    this.txtName.left = recommend ? NAME_X.tagged : NAME_X.plain;
    this.btnJump.gray = funcId > 0 && !FuncOpenManager.getInstance().checkFuncOpen(funcId);
  }
}
