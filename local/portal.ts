import { PAY_PATH } from './purchases';

/** What a portal adds to the game's page: a way to pay, and one to open other pages. */
const HOOKS = `<script>
  window.wqcallUrl = address => open(address, '_blank', 'noopener');
  window.callPay = async order => {
    if (!confirm(\`模拟支付：\${order.proName}，\${order.rmb}元。是否支付？\`)) return;
    const reply = await fetch('${PAY_PATH}', { method: 'POST', body: new URLSearchParams(order) });
    const { paid, msg } = await reply.json();
    if (!paid) alert(msg);
  };
</script>`;

/** A page as the world serves it. Only the players' own gets the hooks: "/play" pays without a question. */
export function withPortal(path: string, html: string): string {
  return path === '/index.html' ? html.replace('</head>', `${HOOKS}\n</head>`) : html;
}
