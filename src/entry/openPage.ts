/** Opens an address beside the game. Anything but a web page is refused. */
export function openPage(address: string): void {
  if (/^https?:\/\//i.test(address)) window.open(address, '_blank', 'noopener');
}
