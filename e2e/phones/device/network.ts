import { Buffer } from 'node:buffer';
import { request } from 'node:http';
import type { ClientRequest, IncomingMessage } from 'node:http';
import { buffer } from 'node:stream/consumers';

import { emit, IOS } from './host.ts';

type Query = {
  method: string;
  url: string;
  headers: Record<string, string>;
  data: { string?: string; base64?: string };
  responseType: string;
};

const running = new Map<number, ClientRequest>();

const ask = (id: number, { method, url, headers, data }: Query) =>
  new Promise<IncomingMessage>((resolve, reject) => {
    const query = request(url, { method, headers }, resolve).on('error', reject);
    running.set(id, query);
    query.end(data.base64 ? Buffer.from(data.base64, 'base64') : data.string);
  });

async function send(id: number, query: Query) {
  let failure: string | null = null;
  const answer = await ask(id, query)
    .then(async response => ({ response, content: await buffer(response) }))
    .catch(error => void (failure = String(error)));
  running.delete(id);
  if (answer) {
    const { response, content } = answer;
    emit('didReceiveNetworkResponse', [id, response.statusCode, response.headers, query.url]);
    const encoding = query.responseType === 'base64' ? 'base64' : 'utf8';
    emit('didReceiveNetworkData', [id, content.toString(encoding)]);
  }
  emit('didCompleteNetworkResponse', [id, failure, false]);
}

let lastId = 0;

function sendFromIOS(query: Query, tellId: (id: number) => void) {
  lastId += 1;
  tellId(lastId);
  void send(lastId, query);
}

function sendFromAndroid(
  method: string,
  url: string,
  id: number,
  headers: [string, string][],
  data: Query['data'],
  responseType: string,
) {
  void send(id, { method, url, headers: Object.fromEntries(headers), data, responseType });
}

export const Networking = {
  sendRequest: IOS ? sendFromIOS : sendFromAndroid,
  abortRequest: (id: number) => void running.get(id)?.destroy(),
};
