import { expect, test } from 'vitest';
import { takeFaults } from '#engine/headless/headless';
import { MHTMLDivElement } from './MHTMLDivElement';

test('markup that is not well formed is reported and shows as it is written', () => {
  const label = new MHTMLDivElement();
  label.text = '<u>旧</u>';
  label.text = "<span color='#ff0000'>攻击<防御";
  const shown = label.fragments.flatMap(({ atoms }) => atoms.map(({ char }) => char)).join('');
  expect([shown, takeFaults().length]).toEqual(["<span color='#ff0000'>攻击<防御", 1]);
});
