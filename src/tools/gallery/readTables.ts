/*
 * Requests the language file and then the binary tables, and only afterwards parses them and sets
 * up texts, attributes and items. The returned promise settles when the item configuration calls
 * back.
 */
import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { LanguageManager } from '#core/text/LanguageManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { AttrConfig } from '#data/roles/AttrConfig';
import { Handler, loader } from '#engine';

/** Loads the sample tables, with the texts, attributes and items in them. */
export async function readTables(): Promise<void> {
  await loader.request(ResPath.LANGUAGE_XML, 'text');
  await loader.request(ResPath.XML_LIB_URL, 'binary');
  ConfigManager.parseJsonFile(ResPath.XML_LIB_URL);
  LanguageManager.init();
  AttrConfig.init();
  const items = ItemConfig.getInstance();
  await new Promise<void>(done => {
    // The handler is set before init, so a callback made during init is not missed.
    items.callBack = new Handler(null, done);
    items.init();
  });
}
