import type { DisplayNode } from '../display/DisplayNode';

export type ControlClass<C extends DisplayNode = DisplayNode> = new () => C;

const registered = new Map<string, object>();

/** Makes classes, functions and tables known by name; a path goes before each name: "modules.bag.view.ui.". */
export function registerClasses(named: Readonly<Record<string, object>>, path = ''): void {
  for (const [name, thing] of Object.entries(named)) registered.set(path + name, thing);
}

/** What is registered under a name. The caller says what it expects there. */
export function classNamed<T extends object = ControlClass>(name: string): T | undefined {
  return registered.get(name) as T | undefined;
}
