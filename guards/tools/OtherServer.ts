import { expect } from "vitest";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Login } from "#login/Login";
import { Connection } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { emptyGame, Game } from "#sandbox/server/Game";
import type { TestGame } from "../../tools/test/TestGame";

/** Milliseconds for which the client is watched after its arrival. */
const WATCH = 20_000;
/** Seconds in which the timers have ended that end by themselves: of servers, and of the next reward for staying. */
const PATIENCE = 70;
/** Other people go on talking, and a countdown may have ended. */
const UNSTEADY = /\/show_new_chat_msg\/|\/time_down$/;

/** Silver may come there, too: then the client asks whether the main city may rise. */
const ON_GAIN = P.C_2_S_LOAD_INSTANCE_PASSED_NPC;

/** A second server with a young role of the same player, who may change to it and back. */
export class OtherServer {
	private readonly first: Game;
	private readonly second = new Game(emptyGame("2"));
	/** What the client does and shows there as long as it has played nowhere else. */
	private fresh?: Awaited<ReturnType<OtherServer["watch"]>>;

	private constructor(private readonly game: TestGame) {
		this.first = game.world.game;
		const { account } = game.role.saved;
		this.second.createRole({
			account,
			name: "吴下阿蒙",
			country: 2,
			level: 30,
		});
	}

	static async prepare(game: TestGame): Promise<OtherServer> {
		app.login = new Login();
		account.logIn({ loginname: game.role.saved.account });
		const other = new OtherServer(game);
		await other.enter(other.second);
		other.fresh = await other.watch();
		await other.enter(other.first);
		return other;
	}

	/** Changes to it, and finds nothing there that comes from the first server. */
	async expectNothingOfTheFirst(): Promise<void> {
		const { game, fresh } = this;
		await this.enter(this.second);
		const { listeners, requests, texts } = await this.watch();
		const isNew = (name: "requests" | "texts") => (one: string) =>
			!fresh?.[name].has(one);
		expect([...requests].filter(isNew("requests"))).toEqual([]);
		expect([...texts].filter(isNew("texts"))).toEqual([]);
		expect(listeners).toBe(fresh?.listeners);
		const most = fresh?.timers ?? 0;
		for (let i = 0; i < PATIENCE && clock.waitingCount > most; i++)
			await game.pass(1000);
		expect(clock.waitingCount).toBeLessThanOrEqual(most);
	}

	private async enter(server: Game): Promise<void> {
		const { game } = this;
		app.login.logOut(() => {
			game.world.game = server;
			app.ui.hideAll();
			app.server.entryServer({ id: "1", address: "sandbox", port: 1 });
		});
		await game.pass(3000);
	}

	private async watch() {
		const requests = new Set<string>();
		const connection = Connection.get();
		const send = connection.send.bind(connection);
		connection.send = (id, values) => {
			if (id !== ON_GAIN) requests.add(messageName(id));
			return send(id, values);
		};
		await this.game.pass(WATCH);
		connection.send = send;
		const { scene } = this.game.screen;
		return {
			requests,
			timers: clock.waitingCount,
			listeners: events.size,
			texts: new Set(
				[...scene.all(Label), ...scene.all(RichText)]
					.filter(({ node }) => node.activeInTree && !UNSTEADY.test(node.path))
					.map(({ node, text }) =>
						`${node.path}: ${text}`.replace(/\d+/g, "0"),
					),
			),
		};
	}
}
