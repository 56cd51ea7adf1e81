/*
 * Binds control classes to `part`, giving layouts short factories that return plain descriptions;
 * a control is made only when a view with that layout is constructed. `list` ends in the same call
 * but has a signature of its own, so that the cell class decides the type of the field.
 */
import { ComboBox, List, Panel } from '../containers/index';
import {
  Box,
  Button,
  CheckBox,
  Clip,
  HBox,
  Picture,
  ProgressBar,
  Radio,
  RadioGroup,
  Slider,
  TabBar,
  VBox,
  View,
} from '../controls/index';
import { DigitText, HtmlText, Label, TextInput } from '../text/index';
import { type Field, type FreeName, type Part, type Props, part } from './Part';
import type { ControlClass } from './registry';

export const box = part(Box);
export const hbox = part(HBox);
export const vbox = part(VBox);
export const panel = part(Panel);
export const view = part(View);
export const image = part(Picture);
export const clip = part(Clip);
export const label = part(Label);
export const htmlText = part(HtmlText);
export const digitText = part(DigitText);
export const input = part(TextInput);
export const button = part(Button);
export const checkBox = part(CheckBox);
export const radio = part(Radio);
export const radioGroup = part(RadioGroup);
export const tabBar = part(TabBar);
export const comboBox = part(ComboBox);
export const slider = part(Slider);
export const progressBar = part(ProgressBar);

/**
 * `Omit` takes out the list's own `cell`, so that C is inferred from the class given here.
 */
type ListProps<C extends View> = Omit<Props<List>, 'cell'> & { cell?: ControlClass<C> };

/** A list whose field knows its cells: `list('_list', { cell: MailItemUI })`. */
export function list<const Name extends string, C extends View = View>(
  name: FreeName<Name>,
  props: ListProps<C> = {},
): Part<Field<Name, List<C>>> {
  // The casts change types only; without a cell, C falls back to `View`.
  return part<List<C>>(List as ControlClass<List<C>>)(name, props as Props<List<C>>) as Part<Field<Name, List<C>>>;
}
