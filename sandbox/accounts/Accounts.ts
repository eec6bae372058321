import { ServerStateEnum } from "#core/enum/ChannelEnum";
import { clock } from "#engine/clock";
import type { Guest } from "#sandbox/server/Session";
import { md5 } from "#utils/md5";
import { AccountBook, type Order, playerId } from "./AccountBook";
import { commonEndpoints } from "./common";
import { Desk } from "./Desk";
import { type Endpoint, type Endpoints, isSigned, refuse } from "./endpoints";
import { makerEndpoints } from "./maker";
import { miniGameEndpoints } from "./miniGames";
import { operatorEndpoints } from "./operator";
import { publisherEndpoints } from "./publisher";
import { knownRoles, readyAccounts } from "./readyAccounts";
import { servers } from "./servers";
import { type Shop, Till } from "./Till";
import { updateEndpoints } from "./updates";

/** Milliseconds for which a choice of a server is new. */
const NEW = 10_000;
const NO_SHOP: Shop = { wareOf: () => undefined, onPaid: () => {} };

/** The services around the game server: accounts, server lists, payments and updates, for every channel. */
export class Accounts {
	/** By the first folder of their addresses. */
	private readonly sites: Readonly<Record<string, Endpoints>>;

	private readonly book: AccountBook;
	private readonly desk: Desk;

	/** With a file, accounts and orders outlast the program. */
	constructor(file?: string, shop = NO_SHOP) {
		this.book = new AccountBook(file);
		for (const ready of readyAccounts) {
			const { uid, name, password } = ready;
			if (this.book.find(name)) continue;
			const account = this.book.register(name, md5(password), uid);
			if (account) this.book.update({ ...account, roles: knownRoles(ready) });
		}
		const desk = new Desk(this.book);
		this.desk = desk;
		const till = new Till(this.book, shop);
		const common = commonEndpoints(till);
		this.sites = {
			operator: {
				...common,
				...operatorEndpoints(desk, till),
				...miniGameEndpoints(desk, till),
			},
			maker: { ...common, ...makerEndpoints(desk, till) },
			publisher: publisherEndpoints(desk, till),
			updates: updateEndpoints(),
		};
	}

	async answer(request: Request): Promise<Response> {
		const page = new URL(request.url);
		const endpoint = this.endpointOf(page.pathname);
		if (!endpoint) return new Response("", { status: 404 });
		const params = Object.fromEntries([
			...page.searchParams,
			...new URLSearchParams(request.body ? await request.text() : ""),
		]);
		// Otherwise any link could pay.
		if (request.method !== "POST") delete params.yuan;
		const isRight = endpoint.signed?.some((one) => isSigned(params, one));
		const answer =
			isRight === false ? refuse("签名不正确") : endpoint.answer(params, page);
		return answer instanceof Response ? answer : Response.json(answer);
	}

	// What the game server asks

	/** Somebody has just told which server he enters. */
	get hasNewChoice(): boolean {
		return clock.now - this.desk.lastChoice < NEW;
	}

	/** The player that a log-in record names, on the server chosen last; nothing without access to it. */
	guest(loginname: string, uniqueId: string): Guest | undefined {
		const account = this.book.findPlayer(loginname);
		const server = servers.find(({ id }) => id === account?.servers[0]);
		if (!account || !server) return undefined;
		const ready = readyAccounts.find(({ uid }) => uid === account.uid);
		// The publisher and the kits, which vouch for ready accounts only, know an account by its name alone.
		const isByName = Boolean(ready || account.isAtPublisher);
		const ids = isByName ? [account.uid, account.name] : [account.uid];
		if (!ids.includes(uniqueId)) return undefined;
		if (server.state === ServerStateEnum.MAINTAIN) return undefined;
		const known = account.roles[server.id] ?? [];
		const place = known.findIndex((role) => role.login_name === loginname);
		return {
			account: playerId(account.uid, server.id),
			server: server.id,
			veterans: ready?.roles[server.id] ?? [],
			isClosed: server.isnoreg === 1,
			// A role that nobody has reported yet stands behind the known ones.
			...(account.isAtMaker && { place: place < 0 ? known.length : place }),
		};
	}

	/** Has the payments handed out that the player hasn't received yet. Until that is done they are kept. */
	handOut(player: string, job: (orders: readonly Order[]) => void): void {
		const orders = this.book.ordersOf(player);
		if (!orders.length) return;
		job(orders);
		this.book.strikeOff(orders);
	}

	private endpointOf(pathname: string): Endpoint | undefined {
		const [, site = "", ...folders] = pathname.split("/");
		const path = `/${folders.join("/")}`;
		const fits = (route: string) =>
			route.endsWith("/*")
				? path.startsWith(route.slice(0, -1))
				: path === route;
		const endpoints = Object.entries(this.sites[site] ?? {});
		return endpoints.find(([route]) => fits(route))?.[1];
	}
}
