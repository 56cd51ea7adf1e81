// What the compiler must accept and refuse in layouts. Checked with the types of the program, never run.
import {
  Button,
  box,
  type DisplayNode,
  data,
  image,
  type List,
  label,
  layout,
  list,
  type Picture,
  part,
  View,
} from '#engine';

interface Mail {
  readonly id: number;
  readonly title: string;
}

type Equal<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
const sure = <_ extends true>() => {};

class MailItemUI extends layout(
  { width: 574 },
  data<Mail>(),
  image('selectBox'),
  label('txt_title', { x: 20 }),
  label('1'),
) {}

class Stars extends View {
  count = 0;
}
const stars = part<Stars>('Stars');
const mailItem = part(MailItemUI);

export class Outer extends layout(
  { width: 3 },
  mailItem('mail', { x: 4 }),
  stars('stars', { count: 3 }),
  box('', {}, part(Button)('deep', { skin: 'a' }, image('icon'))),
) {
  read(): DisplayNode {
    sure<Equal<typeof this.mail.dataSource, Mail>>();
    sure<Equal<typeof this.icon, Picture>>();
    this.stars.count = 2;
    this.mail['1'].text = this.deep.label;
    // @ts-expect-error no such control
    this.txt_nun;
    // @ts-expect-error an empty name gives no field
    this[''];
    return this.mail;
  }
}

export class MailItem extends MailItemUI {
  protected override onData(): void {
    this.txt_title.text = this.dataSource.title;
  }
}

export class MailPanel extends layout({}, list('_list', { cell: MailItemUI, spaceY: 8 })) {
  read(): void {
    sure<Equal<typeof this._list, List<MailItemUI>>>();
    this._list.cell = MailItem;
    this._list.array = [{ id: 1, title: '' }];
    this._list.renderHandler = (cell: MailItemUI) => cell.txt_title;
    // @ts-expect-error another record
    this._list.array = [{ id: 1 }];
    // @ts-expect-error a cell without the names
    this._list.cell = View;
  }
}

export class OwnRecord extends layout({}, label('txt')) {
  override get dataSource(): Mail {
    return super.dataSource as Mail;
  }
  override set dataSource(mail: Mail) {
    super.dataSource = mail;
    this.txt.text = mail.title;
  }
}

export class Wrong extends MailItemUI {
  // @ts-expect-error would overwrite the control with undefined
  override txt_title: Picture;
}

export const refused = [
  // @ts-expect-error misspelt property
  label('a', { colour: '#fff' }),
  // @ts-expect-error misspelt property, with children
  box('a', { widht: 3 }, label('b')),
  // @ts-expect-error misspelt property of the view
  layout({ widht: 3 }, label('b')),
  // @ts-expect-error misspelt property of a list
  list('a', { spaceZ: 3 }),
  // @ts-expect-error wrong type
  image('a', { skin: 3 }),
  // @ts-expect-error every view has this name
  label('visible'),
  // @ts-expect-error can only be read
  label('a', { textWidth: 3 }),
  // @ts-expect-error a method
  label('a', { removeSelf: () => {} }),
];
