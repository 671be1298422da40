/**
 * Runs in the browser and passes the local platform's events to the app. Its tabs share one such worker, because a
 * browser opens only six connections to a server, and this one stays open. Where it can't share, each tab has its own.
 */
const ports = 'onconnect' in self ? [] : [self];
self.onconnect = ({ ports: [port] }) => ports.push(port);

const source = new EventSource('events');
for (const name of ['flags', 'link', 'push', 'quickAction', 'update']) {
  source.addEventListener(name, ({ data }) => {
    const message = { name, data: JSON.parse(data) };
    for (const port of ports) port.postMessage(message);
  });
}
