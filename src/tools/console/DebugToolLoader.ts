import { DebugLog } from '#core/DebugLog';
import { notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { single } from '#core/Singleton';
import { type DisplayNode, localStore, stage } from '#engine';
import { GameParams } from '#launch/GameParams';
import { SceneModule } from '#modules/scene/SceneModule';
import type * as previewers from '#tools/preview/previewers';
import { LayerManager } from '#ui/layers/LayerManager';

declare global {
  /** Gives the protocol tester's view. A page may bring a tester of its own. */
  var showTester: (() => DisplayNode) | undefined;
}

const PREVIEWER_LAYERS: Record<keyof typeof previewers, () => DisplayNode> = {
  PreviewProps: () => LayerManager.subPanel,
  PreviewCloth: () => LayerManager.subPanel,
  HtmlTool: () => LayerManager.top,
  ElementList: () => stage,
};

/** The tools are files of their own. One that is lost can be asked for again. */
function loaded<Code>(code: Promise<Code>): Promise<Code | undefined> {
  return code.catch(fault => {
    console.warn(fault);
    notice1('加载失败，请重试');
    return undefined;
  });
}

/** Brings the heavy tools when they are first asked for, and shows and hides them from then on. */
export class DebugToolLoader {
  static getInstance(): DebugToolLoader {
    return single(DebugToolLoader);
  }

  tester: DisplayNode | undefined;
  magicEditor: DisplayNode | undefined;

  async togglePreviewer(name: keyof typeof previewers): Promise<void> {
    const code = await loaded(import('#tools/preview/previewers'));
    const view = code && single<DisplayNode>(code[name]);
    if (view?.parent) view.removeSelf();
    else if (view) PREVIEWER_LAYERS[name]().addChild(view);
  }

  /** Shows or hides the protocol tester. It captures from its first showing on. */
  async show(): Promise<void> {
    Connection.getInstance().wqShareData = true;
    if (this.tester) this.tester.visible = !this.tester.visible;
    else {
      const make = globalThis.showTester ?? (await loaded(import('#tools/tester/TesterContent')))?.showTester;
      globalThis.showTester = make;
      this.tester = make && stage.addChild(make()).move(stage.width - 50, stage.height - 60);
    }
    if (this.tester) localStore.set(DebugLog.testerKey, this.tester.visible ? '1' : '');
  }

  /** Shows or hides the effect editor, beside the main scene. */
  async onSwitchMagic(): Promise<void> {
    if (!this.magicEditor && GameParams.debug > 0) {
      const code = await loaded(import('#tools/magicEditor/MagicEditor'));
      this.magicEditor = code && single(code.MagicEditor);
    }
    const [editor, scene] = [this.magicEditor, LayerManager.scene];
    if (!editor || !scene) return;
    if (editor.onStage) {
      editor.removeSelf();
      scene.posFix = false;
      SceneModule.getInstance().fitMainScene();
      return;
    }
    scene.posFix = true;
    scene.size(stage.width - editor.width, stage.height).move(0, 0);
    stage.addChild(editor);
  }
}
