/*
 * Lets a developer pick a skill or buff, edit it in foldable sections, and import or export the
 * whole set as XML. Edits land in the elements of `MagicConfig` at once, but `refresh` is called
 * for an entry only by the button or when another one is picked. Two flags follow this: an edit
 * raises both, an export lowers `hasChange`, a refresh lowers `notRefreshItem`, and an import
 * lowers both. The form is thrown away and built anew from `#entry` whenever the selection or the
 * open section changes.
 */
import { notice1 } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { Button, type DisplayNode, HBox, parseXml, VBox, XmlElement } from '#engine';
import { askBeforeLeaving, chooseFiles, readText, saveText } from '#platform/userFiles';
import { wideButton } from '#tools/ui/toolLook';
import { MagicConfig } from '#world/magic/MagicConfig';
import { EntryForm } from './EntryForm';
import { MagicEntry } from './MagicEntry';
import { magicFile } from './magicFile';
import { ACTION, EFFECT, type Property, SOUND } from './properties';
import { MagicEditorPanelUI } from './ui/MagicEditorPanelUI';

/** What the form shows until an entry is selected. Nothing keeps what is typed there. */
function blankEntry(): XmlElement {
  const zeros = ['skillId', 'runId', 'damageDelay', 'targetDeathDelay'].map(name => [name, '0'] as const);
  return new XmlElement('magic', [...zeros, ['fullName', '填写技能名称']]);
}

/** Elements are added and removed in the file itself. */
function idleButtons(): DisplayNode {
  const row = Object.assign(new HBox(), { space: 6 });
  for (const label of ['添加', '删除'])
    row.addChild(Object.assign(new Button(), wideButton, { label, disabled: true }));
  return row;
}

/** Edits the definitions of skill effects in the running game, in the elements that their reader holds. */
export class MagicEditor extends MagicEditorPanelUI {
  /** Something has changed since the last export, and since the selected entry was last applied. */
  hasChange = false;
  notRefreshItem = false;

  readonly #config = MagicConfig.getInstance();
  readonly #form = new EntryForm(() => this.#edited());
  /** What stands under each section's button while it is open. */
  readonly #sections = new Map<Button, (entry: XmlElement) => DisplayNode[]>([
    [this.btnBase, entry => this.#form.base(entry)],
    [this.btnAction, entry => this.#tree(entry, 'action', ACTION)],
    [this.btnEffect, entry => this.#tree(entry, 'effect', EFFECT)],
    [this.btnSound, entry => this.#tree(entry, 'sound', SOUND)],
  ]);
  /**
   * Undefined while all sections are folded. Otherwise it is a key of `#sections`, on which the
   * lookup in `#showSection` relies.
   */
  #open: Button | undefined = this.btnBase;
  #section: VBox | undefined;
  #entry: XmlElement | undefined;

  constructor() {
    super();
    this.list.cell = MagicEntry;
    this.list.pickHandler = entry => this.onSelectItem(entry);
    this.tab.selectHandler = () => this.#showList();
    for (const button of this.#sections.keys()) button.clickHandler = () => this.onSetItemChange(button);
    this.btnImport.clickHandler = () => chooseFiles().then(([file]) => file && this.onImported(file));
    this.btnEffects.clickHandler = () => chooseFiles().then(files => this.onEffectSelected(files));
    this.btnExport.clickHandler = () => this.onSaveFile();
    this.btnRefresh.clickHandler = () => this.onRefreshItem();
    askBeforeLeaving(() => (this.hasChange ? '监测到技能数据有更改，是否先保存？' : undefined));
    this.#showList();
    this.#showSection();
  }

  onSelectItem(entry: XmlElement | undefined): void {
    // This must come before `#entry` changes, because `onRefreshItem` works on the entry that is
    // being left.
    if (this.notRefreshItem) this.onRefreshItem();
    this.#entry = entry;
    this.#showSection();
  }

  onRefreshItem(): void {
    if (this.#entry) this.#config.refresh(this.#entry);
    this.notRefreshItem = false;
    this.list.refresh();
  }

  onSetItemChange(button: Button): void {
    // A click on the open section's button folds it; a click on another one moves the section
    // there.
    this.#open = this.#open === button ? undefined : button;
    this.#showSection();
  }

  async onImported(file: Blob): Promise<void> {
    try {
      // Parsing and the check for a `magic` element come before `replaceXml`, so a file that fails
      // either leaves the present data as it was.
      const document = parseXml(await readText(file, 'gbk'));
      if (!document.find('magic').length) throw new Error('没有 magic 元素');
      this.#config.replaceXml(document);
    } catch (fault) {
      return notice1(HtmlUtil.escape(`导入失败：${(fault as Error).message}`));
    }
    // The flags fall before `onSelectItem`, which would otherwise refresh the entry of the
    // replaced document.
    this.hasChange = this.notRefreshItem = false;
    this.#showList();
    this.onSelectItem(undefined);
  }

  onEffectSelected(files: readonly { readonly name: string }[]): void {
    // Keeps names with `.json` after at least one character: `fire.json` stays, `fire.png` and a
    // bare `.json` go.
    this.#form.effectIds.effectIDLabels = files.map(({ name }) => name).filter(name => name.indexOf('.json') > 0);
  }

  onSaveFile(): void {
    saveText('magic.xml', magicFile(this.#config));
    this.hasChange = false;
  }

  #edited(): void {
    // Without a selected entry the form edits a blank one that is dropped, so there is nothing to
    // export or apply.
    if (this.#entry) this.hasChange = this.notRefreshItem = true;
  }

  #tree(entry: XmlElement, kind: string, properties: readonly Property[]): DisplayNode[] {
    return [...this.#form.tree(entry, kind, properties), idleButtons()];
  }

  #showList(): void {
    const entries = this.tab.selectedIndex ? this.#config.buffXmlList : this.#config.magicXmlList;
    this.list.array = [...entries];
    // An entry that belongs to the other tab gives -1: no row is marked, while the form goes on
    // showing it.
    this.list.intSelectIndex = this.#entry ? entries.indexOf(this.#entry) : -1;
    this.list.scrollTo(0);
  }

  #showSection(): void {
    // The one combo box serves every section that is built, so it is taken out before the old
    // section is destroyed.
    this.#form.effectIds.removeSelf();
    this.#section?.destroy();
    this.#section = undefined;
    if (!this.#open) return;
    this.#section = Object.assign(new VBox(), { space: 8 });
    for (const part of this.#sections.get(this.#open)!(this.#entry ?? blankEntry())) this.#section.addChild(part);
    // The index is taken after the old section is gone. With the first button open it is 0, and
    // the section goes in at 1, before the second button.
    this.column.addChildAt(this.#section, this.column.indexOf(this.#open) + 1);
  }
}
