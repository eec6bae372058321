import type { IncomingMessage, ServerResponse } from "node:http";
import type { Duplex } from "node:stream";
import { type WebSocket, WebSocketServer } from "ws";
import { clock, type Timer } from "#engine/clock";
import { report } from "#engine/fault";
import { Accounts } from "./accounts/Accounts";
import { Router } from "./http";
import { resources } from "./resources";
import { credit } from "./server/features/character";
import { Game } from "./server/Game";
import type { Reply } from "./server/Reply";
import { SaveFile } from "./server/SaveFile";
import { type Guest, type Host, Session } from "./server/Session";

/** Where world and accounts are kept. Empty: nothing outlives the program, as tests want it. */
const folder = process.env.SANDBOX_DIR ?? ".sandbox";
const fileOf = (name: string) => (folder ? `${folder}/${name}` : undefined);

/** Game server, account service and resources of the sandbox, all behind the page's own port. */
export class Sandbox implements Host {
	readonly game: Game;

	private readonly accounts = new Accounts(fileOf("accounts.json"));
	private readonly file = new SaveFile(fileOf("game.json"));
	private readonly sockets = new WebSocketServer({ noServer: true });
	private readonly sessions: Set<Session>;
	private readonly saving: Timer;
	private readonly router = new Router({
		"/res/": resources,
		"/operator/": (request) => this.accounts.answer(request),
		"/maker/": (request) => this.accounts.answer(request),
	});

	/** After a change of its source the new sandbox takes over world and players of the one before. */
	constructor(before?: Sandbox) {
		before?.close();
		this.game = before
			? new Game(before.game.saved, before.game.online)
			: new Game(this.file.read());
		this.sessions = before?.sessions ?? new Set();
		for (const session of this.sessions) session.host = this;
		this.saving = clock.every(1000, () => this.save());
		this.accounts.onPaid = (player) => this.handOut(player);
	}

	save(): void {
		this.file.write(this.game.saved);
	}

	request(
		request: IncomingMessage,
		response: ServerResponse,
		next: () => void,
	): void {
		if (!this.router.route(request, response)) next();
	}

	upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
		this.sockets.handleUpgrade(request, socket, head, (client) =>
			this.play(client),
		);
	}

	guest(loginname: string, uniqueId: string): Guest | undefined {
		const guest = this.accounts.guest(loginname, uniqueId);
		if (guest) this.handOut(guest.account);
		return guest;
	}

	pass(message: Reply): Reply {
		return message;
	}

	/** Gives a role what its player has paid for. Without a role the orders wait. */
	private handOut(player: string): void {
		const [role] = this.game.rolesOf(player);
		if (!role) return;
		for (const { gold } of this.accounts.takeOrders(player)) credit(role, gold);
	}

	private play(client: WebSocket): void {
		const session = new Session(this, {
			send: (bytes) => client.send(bytes),
			close: () => client.close(),
		});
		this.sessions.add(session);
		client.on("message", (data) => {
			if (Buffer.isBuffer(data)) session.receive(data);
		});
		client.on("error", (error) => report("a client's socket", error));
		client.on("close", () => {
			session.leave();
			this.sessions.delete(session);
		});
	}

	private close(): void {
		this.saving.cancel();
		this.save();
		this.game.close();
	}
}
