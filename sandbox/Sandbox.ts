import type { IncomingMessage, ServerResponse } from "node:http";
import type { Duplex } from "node:stream";
import { setTimeout as pause } from "node:timers/promises";
import { type WebSocket, WebSocketServer } from "ws";
import { clock, type Timer } from "#engine/clock";
import { report } from "#engine/fault";
import { Accounts } from "./accounts/Accounts";
import { Router } from "./http";
import { bundles, resources } from "./resources";
import { deliverOnce, payingRole, wareOf } from "./server/features/payments";
import { serveGuideReport, serveReport } from "./server/fight/serving";
import type { Game } from "./server/Game";
import type { Reply } from "./server/Reply";
import { Servers } from "./server/Servers";
import { type Guest, type Host, Session } from "./server/Session";

/** Where world and accounts are kept. Empty: nothing outlives the program, as tests want it. */
const folder = process.env.SANDBOX_DIR ?? ".sandbox";
const fileOf = (name: string) => (folder ? `${folder}/${name}` : undefined);

/** Milliseconds that a page's choice of a server may come later than its socket. */
const LATEST_CHOICE = 1000;
const LOOK = 20;

/** Browsers let any page ask any host and open a socket there, and only tell where the page came from. */
function isForeign({ headers }: IncomingMessage): boolean {
	const { origin, host } = headers;
	if (origin) return origin.replace(/^https?:\/\//, "") !== host;
	// Pictures and the like of a foreign page name no origin; a link may lead here.
	const isFromElsewhere = /-site$/.test(String(headers["sec-fetch-site"]));
	return isFromElsewhere && headers["sec-fetch-mode"] !== "navigate";
}

/** Anyone may have the resources: a page in a frame has no origin of its own and needs the fonts. */
const asksForResource = ({ url = "" }: IncomingMessage) =>
	new URL(url, "http://localhost").pathname.startsWith("/res/");

/** Game server, account service and resources of the sandbox, all behind the page's own port. */
export class Sandbox implements Host {
	private readonly accounts = new Accounts(fileOf("accounts.json"), {
		wareOf: ({ account, server }, gift) => {
			const role = payingRole(this.gameOf(server), account);
			return role && wareOf(role, gift);
		},
		onPaid: (payer) => this.handOut(payer),
	});
	private readonly servers: Servers;
	private readonly sockets = new WebSocketServer({ noServer: true });
	private readonly sessions: Set<Session>;
	private readonly saving: Timer;
	private readonly router = new Router({
		"/res/": resources,
		"/maker/BattleReport/": (_, id) => this.answerReport(id),
		"/publisher/BattleReport/": (_, id) => this.answerReport(id),
		"/maker/h5/": async ({ url }) =>
			Response.redirect(new URL(`/${new URL(url).search}`, url)),
		"/vere5/guideBattleReport/": async (_, name) => serveGuideReport(name),
		"/vere5/resFile/": bundles,
		"/updates/": (request) => this.accounts.answer(request),
		"/publisher/": (request) => this.accounts.answer(request),
		"/operator/": (request) => this.accounts.answer(request),
		"/maker/": (request) => this.accounts.answer(request),
	});

	/** After a change of its source the new sandbox takes over world and players of the one before. */
	constructor(before?: Sandbox) {
		this.servers = new Servers(fileOf, before?.servers);
		before?.saving.cancel();
		this.sessions = before?.sessions ?? new Set();
		for (const session of this.sessions) session.host = this;
		this.saving = clock.every(1000, () => this.save());
	}

	save(): void {
		this.servers.save();
	}

	gameOf(server: string): Game {
		return this.servers.gameOf(server);
	}

	request(
		request: IncomingMessage,
		response: ServerResponse,
		next: () => void,
	): void {
		if (isForeign(request) && !asksForResource(request))
			response.writeHead(403).end();
		else if (!this.router.route(request, response)) next();
	}

	upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
		if (isForeign(request)) socket.end("HTTP/1.1 403 Forbidden\r\n\r\n");
		else
			this.sockets.handleUpgrade(request, socket, head, (client) =>
				this.play(client),
			);
	}

	guest(loginname: string, uniqueId: string): Guest | undefined {
		const guest = this.accounts.guest(loginname, uniqueId);
		if (guest) this.handOut(guest);
		return guest;
	}

	pass(message: Reply): Reply {
		return message;
	}

	private async answerReport(id: string): Promise<Response> {
		return serveReport(id, (server) => this.gameOf(server));
	}

	/** Gives a role what its player has paid for. Without a role the orders wait. */
	private handOut({ account, server }: Guest): void {
		const role = payingRole(this.gameOf(server), account);
		if (!role) return;
		this.accounts.handOut(account, (orders) => {
			for (const order of orders) deliverOnce(role, order.id, order);
			this.save();
		});
	}

	/**
	 * A page tells the account service which server it enters while it opens its
	 * socket. Whoever comes back after a lost connection tells nothing.
	 */
	private async serverChosen(): Promise<void> {
		for (let waited = 0; waited < LATEST_CHOICE; waited += LOOK) {
			if (this.accounts.hasNewChoice) return;
			await pause(LOOK);
		}
	}

	private play(client: WebSocket): void {
		const session = new Session(this, {
			send: (bytes) => client.send(bytes),
			close: () => client.close(),
		});
		this.sessions.add(session);
		const chosen = this.serverChosen();
		client.on("message", async (data) => {
			await chosen;
			if (Buffer.isBuffer(data) && this.sessions.has(session))
				session.receive(data);
		});
		client.on("error", (error) => report("a client's socket", error));
		client.on("close", () => {
			session.leave();
			this.sessions.delete(session);
		});
	}
}
