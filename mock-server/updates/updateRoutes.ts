import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import type { ServiceEnv } from '../http/ServiceEnv';

const BUILD_NUMBER = 1301;
/** A dummy bundle that is only downloaded, verified, and rejected or installed; it never runs. */
const bundle = Buffer.from(`// Vantor, build ${BUILD_NUMBER}\n`.padEnd(64 * 1024, ' '));
const digest = createHash('sha256').update(bundle).digest('hex');

/** OTA update routes: the release list for each store build, and the bundles. */
export const updateRoutes = new Hono<ServiceEnv>()
  .get('/:device/:realm/:environment/:version/:list{(prod|qa)\\.json}', context => {
    const { list, version } = context.req.param();
    const makeEntry = (build: number, status: string) => ({
      build_number: build,
      bundle_path: `bundles/${build}.bundle`,
      delivery_status: status,
      force_restart: false,
      store_version: version,
      code_version: `${version.split('.')[0]}.1.${build - BUILD_NUMBER}`,
      notes: 'Fights start sooner and the schedule remembers your place.',
      bundle_sha256: digest,
    });
    const released = makeEntry(BUILD_NUMBER, 'RELEASED');
    return context.json(
      list === 'prod.json' ? [released] : [makeEntry(BUILD_NUMBER + 1, 'TESTING'), released],
    );
  })
  .get('/bundles/:file', context =>
    context.body(new Uint8Array(bundle), 200, {
      'content-type': 'application/octet-stream',
      'content-length': String(bundle.length),
    }),
  );
