/*
 * Offers the developers' tools as named cases, each of which opens a tool and brings it to a state
 * worth looking at. Tools are opened through DebugToolLoader and commands go through DebugModule.
 * The loader works asynchronously, so a case waits for it before it touches tabs, fields or
 * selections. The loader's calls are toggles: a case that is run again can hide what it showed
 * before.
 */
import { single } from '#core/Singleton';
import { Box } from '#engine';
import { GameParams } from '#launch/GameParams';
import { MagicEditor } from '#tools/magicEditor/MagicEditor';
import { PreviewCloth } from '#tools/preview/PreviewCloth';
import { ElementList, HtmlTool } from '#tools/preview/previewers';
import { ProtocalListModule } from '#tools/tester/ProtocalListModule';
import { showTester } from '#tools/tester/TesterContent';
import { MagicConfig } from '#world/magic/MagicConfig';
import { DebugModule } from './DebugModule';
import { DebugToolLoader } from './DebugToolLoader';

const tools = () => DebugToolLoader.getInstance();
const run = (command: string) => DebugModule.getInstance().onClientCmd(command);

async function showSkins(tab: number, page = 0): Promise<void> {
  await tools().togglePreviewer('PreviewCloth');
  single(PreviewCloth).tab.selectedIndex = tab;
  single(PreviewCloth).tabView.selectedIndex = page;
}

async function showTraffic(): Promise<void> {
  await tools().show();
  showTester().move(160, 200);
  ProtocalListModule.getInstance().setFilter('hideHeart', false);
  run('@@window 7011001');
}

async function showEditor(section?: 'btnEffect'): Promise<void> {
  await tools().onSwitchMagic();
  // The loader puts this same single instance on the stage, so the selection below shows in the
  // visible editor.
  const editor = single(MagicEditor);
  editor.onSelectItem(MagicConfig.getInstance().magicXmlList.find(entry => entry.get('magicType') === '11'));
  if (section) editor.onSetItemChange(editor[section]);
}

/** The developers' tools over the running game. */
export class ConsoleGallery extends Box {
  static readonly inGame = true;

  readonly cases = {
    console: () => {
      GameParams.debugMode = true;
      // Creates the panel at once if there is none, so moduleview is there for the fold that
      // follows.
      run('@@log');
      DebugModule.getInstance().moduleview!.fold();
    },
    items: () => tools().togglePreviewer('PreviewProps'),
    skins: () => showSkins(0),
    mounts: () => showSkins(2),
    effects: () => showSkins(4),
    sparring: () => showSkins(0, 1),
    tree: async () => {
      await tools().togglePreviewer('ElementList');
      single(ElementList).list.selectedIndex = 0;
    },
    markup: async () => {
      await tools().togglePreviewer('HtmlTool');
      single(HtmlTool).input.text = "<span color='#ffd34d'>金色</span>的字，<u>下划线</u>";
      // The text was set by code, so the blur of a user leaving the field is raised by hand.
      single(HtmlTool).input.raise('blur');
    },
    tester: showTraffic,
    message: async () => {
      await showTraffic();
      const { detailPage } = showTester();
      showTester().turn(true);
      detailPage.txtName.text = 'Chat_C';
      detailPage.txtName.raise('enterKey');
    },
    editor: () => showEditor(),
    editorEffects: () => showEditor('btnEffect'),
    crowd: () => {
      run('@@addRole 12 {"cloth":[1011000,2012000],"horse":[1001]}');
      run('@@fly');
      run('@@fps');
    },
  };
}
