import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';

import { checkpointInBackground } from './base/checkpoints.ts';
import { claimFolder } from './base/claimFolder.ts';
import { openDoor } from './base/door.ts';
import { Control } from './control/Control.ts';
import { serveLiveSockets } from './push/liveSocket.ts';
import { createRoutes, type RouteOptions } from './routes.ts';
import { createServices, dataFileIn, type Services } from './Services.ts';
import { newDay } from './squads/startDay.ts';
import { deletions } from './users/deletions.ts';

const PORTS_TO_TRY = 20;
/** The largest upload on the slowest line on which the app still sends it. */
const LONGEST_REQUEST = 75 * 60_000;

export interface ServerOptions extends RouteOptions {
  /** If it is taken, the next free one is used. 0 is any free port. */
  port: number;
  dataFolder: string;
  /** Whether an empty data file is filled with the invented community. */
  world: boolean;
  /** Adds `control`. */
  forTests?: boolean;
  log: (line: string) => void;
}

export interface RunningServer {
  url: string;
  services: Services;
  control?: Control;
  close(): Promise<void>;
}

export async function startServer(options: ServerOptions): Promise<RunningServer> {
  const services = createServices(options.dataFolder, options.log);
  const endClaim = claimFolder(options.dataFolder, options.log);
  if (options.world && !services.db.get('SELECT 1 FROM users')) {
    // Loaded only now: most starts, and most tests, do without it.
    const { buildWorld } = await import('./world/buildWorld.ts');
    await buildWorld(services);
  }

  const server = createServer({
    // Some clients offer to change the protocol with an ordinary request, and then want it answered.
    shouldUpgradeCallback: ({ headers }) => headers.upgrade === 'websocket',
    keepAliveTimeout: 65_000,
    requestTimeout: LONGEST_REQUEST,
  });
  const dropSockets = serveLiveSockets(server, services);
  const control = options.forTests ? new Control(services, dropSockets) : undefined;
  openDoor(server, createRoutes(services, options, control));
  const url = `http://localhost:${await listen(server, options.port, options.log)}`;
  services.outbox.deskAddress = `${url}/desk`;

  const endCheckpoints = checkpointInBackground(dataFileIn(options.dataFolder), options.log);
  void services.upkeep.run([deletions(services.db), newDay(services)]);

  async function close() {
    server.close();
    server.closeAllConnections();
    dropSockets();
    await once(server, 'close');
    services.upkeep.close();
    await endCheckpoints();
    services.db.close();
    endClaim();
  }

  return { url, services, control, close };
}

/** On every network of this machine, so that phones can come. */
async function listen(server: Server, firstPort: number, log: ServerOptions['log']): Promise<number> {
  let port = firstPort;
  for (let tries = 0; ; tries++) {
    try {
      await once(server.listen(port), 'listening');
      return (server.address() as AddressInfo).port;
    } catch (error) {
      const { code } = error as NodeJS.ErrnoException;
      // Windows reserves ports for virtual machines, a hundred at a time.
      const isReserved = code === 'EACCES' && port > 1023;
      if (!(isReserved || code === 'EADDRINUSE') || tries === PORTS_TO_TRY) throw error;
      const next = port + (isReserved ? 100 : 1);
      log(`Port ${port} is taken by another program. Trying ${next}.`);
      port = next;
    }
  }
}
