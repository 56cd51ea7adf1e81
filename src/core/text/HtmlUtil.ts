import { DebugAlert } from '#core/DebugAlert';
import { escapeMarkup, type HtmlText, type Label, parseXml, textDefaults, XmlElement } from '#engine';
import { ClientConst } from '#tables/ClientConst';

/** What item texts need of an item. */
export interface NamedItem {
  tempId: number;
  id: number | string;
  bind: boolean | number;
  name: string;
  num: number;
  quality: number;
}

const hoverColor = '#ff0000';
const colors = new WeakMap<Label, string>();

function pointAt(this: Label): void {
  if (!colors.has(this)) colors.set(this, this.color);
  this.color = hoverColor;
}

function leave(this: Label): void {
  this.color = colors.get(this) ?? this.color;
  colors.delete(this);
}

/**
 * Builds the markup of rich texts.
 *
 * The pieces are joined as they come. Text from outside (names, chat) goes through `escape` first.
 */
export class HtmlUtil {
  static readonly escape = escapeMarkup;

  static image(url: string, width: number, height: number): string {
    return `<img src= '${url}' style='width:${width}px; height:${height}px'></img>`;
  }

  /** An icon that is lowered to sit on the line. */
  static img(url: string, height = 40, width = 40, size = textDefaults.size): string {
    const drop = Math.floor((height - size) / 2);
    return `<img style='padding:${drop}px 0px 0px 0px' src='${url}' height='${height}' width='${width}'/>`;
  }

  static font(text: string | number, color: string, size = textDefaults.size): string {
    return `<span style='font-size:${size}px' color='${color}'>${text}</span>`;
  }

  static fontColor(text: string | number, color: string): string {
    return `<span color='${color}'>${text}</span>`;
  }

  /** Takes the colour as a number. */
  static font2(text: string | number, color: number, size = 18): string {
    return HtmlUtil.font(text, `#${color.toString(16)}`, size);
  }

  /** Takes the colour as digits without "#". */
  static font4(text: string | number, hex: string, size = textDefaults.size): string {
    return `<font color='#${hex}' size='${size}'>${text}</font>`;
  }

  static font5(text: string | number, color: string): string {
    return `<u><font color='${color}'>${text}</font></u>`;
  }

  static font6(text: string | number, color: string, href = ''): string {
    return `<font color='${color}'><u><a href='${href}'>${text}</a></u></font>`;
  }

  static fontBold(text: string | number, color: string, size = textDefaults.size): string {
    return `<span style='font-size:${size}px; font-weight:bold' color='${color}'>${text}</span>`;
  }

  static fontStroke(
    text: string | number,
    color: string,
    size: number,
    strokeWidth: number,
    strokeColor: string,
  ): string {
    const style = `font-size:${size}px; stroke:${strokeWidth}px; strokeColor:${strokeColor}`;
    return `<span style='${style}' color='${color}'>${text}</span>`;
  }

  static underline(text: string | number, color: string, size = textDefaults.size, href = ''): string {
    return `<span style='font-size:${size}px' color='${color}' href='${href}'>${text}</span>`;
  }

  static br(text: string | number): string {
    return `<br/>${text}`;
  }

  static link(text: string | number, href = '', underline = false): string {
    const link = `<a href='${href}'>${text}</a>`;
    return underline ? `<u>${link}</u>` : link;
  }

  static linkColor(text: string | number, color: string, href = '', underline = true): string {
    const link = `<a color='${color}' href='${href}'>${text}</a>`;
    return underline ? `<u>${link}</u>` : link;
  }

  static formatLeftmargin(text: string | number, width: number): string {
    return `<span style='padding:0px 0px 0px ${width}px'>${text}</span>`;
  }

  static formatRightmargin(text: string | number, width: number): string {
    return `<textformat rightmargin='${width}'>${text}</textformat>`;
  }

  static getSeparator(size = 18, url = 'itemRes/img_separator.png'): string {
    return `<img height='15' style='padding:${Math.ceil((15 - size) / 2)}px 3px 0px 0px;' src='${url}'/>`;
  }

  static getSpace(count: number): string {
    return '&nbsp;'.repeat(count);
  }

  static itemColorName(item: NamedItem): string {
    return HtmlUtil.fontColor(item.name, HtmlUtil.#qualityColor(item));
  }

  /** The item's name and number; a click shows its tip. */
  static itemLink(item: NamedItem): string {
    return HtmlUtil.#itemLink(item, `${item.name}x${item.num}`);
  }

  static itemLink2(item: NamedItem): string {
    return HtmlUtil.#itemLink(item, item.name);
  }

  /** Green when the value reaches the threshold. */
  static colorGreenRed(value: number, threshold: number, text: string | number): string {
    return HtmlUtil.fontColor(text, threshold <= value ? ClientConst.GREEN : ClientConst.RED);
  }

  /** Takes all tags out. */
  static filterHtml(text: string): string {
    return text.replace(/<[^<>]*>/g, '');
  }

  static filterTxt(text: string): string {
    return text.replaceAll('<br/>', '\n');
  }

  /** Tables write a line break as a backslash and "n". */
  static filterTxtToHtml(text: string): string {
    return text.replaceAll('\\n', '<br/>');
  }

  /** For markup that is written with "$" and "@" in place of the angle brackets. */
  static getHtmlString(text?: string | null): string {
    return (text ?? '').replaceAll('\\n', '\n').replaceAll('$', '<').replaceAll('@', '>');
  }

  static setDefaultStyle(text: HtmlText, size = textDefaults.size): void {
    Object.assign(text.style, { fontSize: size, color: '#dbd0b3', leading: 7, wordWrap: true });
  }

  /** Turns a label red while the pointer is on it. */
  static setMouseOverOut(label: Label, on = true): void {
    label.off('over', label, pointAt).off('out', label, leave);
    if (on) label.on('over', label, pointAt).on('out', label, leave);
  }

  /** Reads an XML text. One that is not well formed is reported and reads as an empty element. */
  static parseXMLFromString(text: string): XmlElement {
    try {
      return parseXml(text.replace(/>\s+</g, '><'));
    } catch (fault) {
      console.error(`===html格式错误：${text}`, fault);
      DebugAlert.alert_message(`html格式错误：${text}`);
      return new XmlElement('');
    }
  }

  /** The best qualities share the last colour. */
  static #qualityColor(item: NamedItem): string {
    const shades = ClientConst.ITEM_QUALITY_COLOR;
    return `#${shades[Math.min(item.quality, shades.length - 1)]}`;
  }

  static #itemLink(item: NamedItem, text: string): string {
    const href = `event:chatItem_${item.tempId}_${item.id}_${item.bind ? 1 : 0}`;
    return `<span color='${HtmlUtil.#qualityColor(item)}'><a href='${href}'>${text}</a></span>`;
  }
}
