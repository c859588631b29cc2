/** Baseline for the playback benchmark: the minimum work between a press and moving video. */
import Hls from 'hls.js';

const headers: Record<string, string> = { realm: 'qor.vantor' };

async function get(url: string) {
  const response = await fetch(url, { headers });
  return response.json();
}

/** Makes the same requests as the app's player, with the same concurrency. */
async function play(service: string, id: number): Promise<void> {
  const [, { playerUrlCallback }] = await Promise.all([
    get(`${service}/v2/vod/${id}?includePlaybackDetails=URL`),
    get(`${service}/v3/stream/vod/${id}`),
  ]);
  const { hls: streams } = await get(playerUrlCallback);
  const video = document.body.appendChild(document.createElement('video'));
  const hls = new Hls();
  hls.attachMedia(video);
  hls.loadSource(streams[0].url);
  await video.play();
}

/** Adds a button that plays one video. */
async function openBarePlayback(origin: string, id: number): Promise<void> {
  const service = `${origin}/api`;
  headers.authorization = 'Mixed';
  const { authentication } = await get(`${service}/v1/init`);
  headers.authorization = `Bearer ${authentication.authorisationToken}`;
  const button = document.body.appendChild(document.createElement('button'));
  button.textContent = 'Play';
  button.onclick = () => void play(service, id).catch(console.error);
}

Object.assign(globalThis, { openBarePlayback });
