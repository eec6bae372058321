import { randomBytes, randomInt } from "node:crypto";
import { settings } from "#config/settings";
import { ServerStateEnum } from "#core/enum/ChannelEnum";
import type { Guest } from "#sandbox/server/Session";
import { md5 } from "#utils/md5";
import {
	type Account,
	AccountBook,
	type KnownRole,
	type Order,
} from "./AccountBook";
import { notices } from "./notices";
import {
	brokenPayPage,
	lawPage,
	noGiftPage,
	paidPage,
	payPage,
	surveyPage,
} from "./pages";
import { knownRoles, readyAccounts } from "./readyAccounts";
import { type SandboxServer, servers } from "./servers";

type Params = Readonly<Record<string, string>>;

/** What every question is answered with; status 0 is success. */
interface Answer {
	readonly status: number;
	readonly info: string;
	readonly data?: unknown;
}

interface Endpoint {
	/** Parameters that the client signs, in this order. */
	readonly signs?: string;
	answer(params: Params, page: URL): Answer;
}

const done = (data?: unknown): Answer => ({ status: 0, info: "", data });
const refuse = (info: string): Answer => ({ status: 1, info });

/** Gold by price; ten cost one yuan. */
const TIERS = [60, 300, 680, 1280, 3280, 6480];
const NAME = /^[\p{L}\p{N}_]{2,20}$/u;

/** The account service of the sandbox: accounts, server list, reports, the pay page and the pages of the law. */
export class Accounts {
	/** Called when a player has paid, so that he gets it at once if he is playing. */
	onPaid: (payer: Guest) => void = () => {};

	private readonly book: AccountBook;
	private readonly codes = new Map<string, string>();

	private readonly endpoints: Readonly<Record<string, Endpoint>> = {
		"/vere5/login": {
			signs: "appid username password time",
			answer: ({ username = "", password = "" }) =>
				this.admit(this.book.check(username, password), "账号或密码不正确"),
		},
		"/vere5/sendsms": {
			signs: "appid aid mobile time",
			answer: ({ mobile = "" }) => this.sendCode(mobile),
		},
		"/vere5/register": {
			signs: "appid mobile mobilecode password time",
			answer: ({ mobile = "", mobilecode, password = "" }) =>
				this.hasCode(mobile, mobilecode)
					? this.admit(this.book.register(mobile, password), "该账号已被注册")
					: refuse("验证码不正确"),
		},
		"/vere5/smsLogin": {
			signs: "appid mobile mobilecode gameid time",
			answer: ({ mobile = "", mobilecode }) =>
				this.hasCode(mobile, mobilecode)
					? this.admit(this.book.find(mobile) ?? this.newcomer(mobile))
					: refuse("验证码不正确"),
		},
		"/vere5/RandUser": {
			signs: "appid gameid time",
			answer: () => {
				const password = randomBytes(4).toString("hex");
				const name = `游客${randomInt(1e6, 1e7)}`;
				const account = this.book.register(name, md5(password));
				return this.admit(account, "请稍后再试", password);
			},
		},
		"/vere5/servers": {
			signs: "appid gameid username time",
			answer: ({ username = "" }, page) =>
				done(this.serverList(this.book.find(username), page)),
		},
		"/vere5/history": {
			signs: "appid gameid username serverid time",
			answer: ({ username = "", serverid }) =>
				this.change(username, serverid, (account, { id }) => ({
					servers: [id, ...account.servers.filter((other) => other !== id)],
				})),
		},
		"/vere5/syncGameInfo/": {
			signs: "appid username gameid serverid time",
			answer: ({ username = "", serverid, ...role }) =>
				this.change(username, serverid, ({ roles }, { id }) => ({
					roles: { ...roles, [id]: readRole(role, roles[id]) },
				})),
		},
		"/vere5/getLoginNameByServerid": {
			signs: "gameid serverid username time",
			answer: ({ username = "", serverid = "" }) =>
				done(this.rolesOn(serverid, this.book.find(username))),
		},
		"/vere5/updatepassword": {
			signs: "appid username mobilecode newpwd time",
			answer: ({ username = "", mobilecode, newpwd = "" }) => {
				const account = this.book.find(username);
				if (!account || !this.hasCode(username, mobilecode))
					return refuse("验证码不正确");
				this.book.changePassword(account, md5(newpwd));
				return { status: 0, info: "密码已修改" };
			},
		},
		"/vere5/notice": { answer: () => done(notices) },
		"/SendFeedBackH5": { answer: () => done() },
		"/mobileapi/equipmentreg": {
			signs: "account eq_num ad_id",
			answer: () => done(),
		},
	};

	/** With a file, accounts and orders outlast the program. */
	constructor(file?: string) {
		this.book = new AccountBook(file);
		for (const ready of readyAccounts) {
			const { uid, name, password } = ready;
			if (this.book.find(name)) continue;
			const account = this.book.register(name, md5(password), uid);
			if (account) this.book.update({ ...account, roles: knownRoles(ready) });
		}
	}

	/** Answers whatever is asked below "/operator" and "/maker". */
	async answer(request: Request): Promise<Response> {
		const page = new URL(request.url);
		const path = page.pathname.replace(/^\/(operator|maker)/, "");
		if (path.startsWith("/vere5/pay/")) return this.pay(request, page, path);
		if (path === "/survey") return html(surveyPage());
		const law = lawPage(path);
		if (law) return html(law);
		const endpoint = this.endpoints[path];
		if (!endpoint) return new Response("", { status: 404 });
		const params = Object.fromEntries(
			request.method === "POST"
				? new URLSearchParams(await request.text())
				: page.searchParams,
		);
		const answer = isSigned(params, endpoint.signs)
			? endpoint.answer(params, page)
			: refuse("签名不正确");
		return Response.json(answer);
	}

	// What the game server asks

	/** Whom a log-in record names, on the server that he chose last; nothing when he may not play there. */
	guest(loginname: string, uniqueId: string): Guest | undefined {
		const account = this.book.get(uniqueId);
		const server = servers.find(({ id }) => id === account?.servers[0]);
		if (account?.name !== loginname || !server) return undefined;
		const role = account.roles[server.id];
		const isOpen = server.state !== ServerStateEnum.MAINTAIN;
		if (!isOpen || (server.isnoreg && !role)) return undefined;
		return {
			account: playerId(account.uid, server.id),
			server: server.id,
			veterans: readyRolesOf(account, server),
		};
	}

	/** Payments that the player has not received yet; they count as received from now on. */
	takeOrders(player: string): readonly Order[] {
		return this.book.takeOrders(player);
	}

	// Accounts

	/** The password of an account that has just been made is told, otherwise a credential in its place. */
	private admit(
		account: Account | undefined,
		otherwise = "",
		password = account && this.book.credential(account),
	): Answer {
		if (!account) return refuse(otherwise);
		const { uid, name } = account;
		return done({ uid, username: name, password, servers: account.servers });
	}

	/** An account whose password nobody needs to know. */
	private newcomer(name: string): Account | undefined {
		return this.book.register(name, md5(randomBytes(16).toString("hex")));
	}

	/** Nobody gets a message here: the answer tells the code. */
	private sendCode(mobile: string): Answer {
		if (!NAME.test(mobile)) return refuse("请输入手机号或2至20个字的账号");
		const code = String(randomInt(1000, 10_000));
		this.codes.set(mobile, code);
		return { status: 0, info: `验证码：${code}` };
	}

	/** Each code works once. */
	private hasCode(mobile: string, code: string | undefined): boolean {
		const isRight = code !== undefined && this.codes.get(mobile) === code;
		if (isRight) this.codes.delete(mobile);
		return isRight;
	}

	// Servers and roles

	/** All servers stand behind the port from which the page came. */
	private serverList(account: Account | undefined, { hostname, port }: URL) {
		const { servers: used = [], roles = {} } = account ?? {};
		return {
			servers: servers.map((server) => ({
				...server,
				address: hostname,
				port: Number(port) || 80,
				role_name: roles[server.id]?.role_name ?? "",
				role_level: roles[server.id]?.level ?? 0,
			})),
			// Ready accounts have roles where nobody has logged in yet.
			last_servers: used.length ? used : Object.keys(roles),
		};
	}

	private rolesOn(id: string, account: Account | undefined): object[] {
		const role = account?.roles[id];
		if (!role) return [];
		const { name } = account;
		return [{ server_id: id, user_name: name, login_name: name, ...role }];
	}

	private change(
		username: string,
		serverId: string | undefined,
		change: (account: Account, server: SandboxServer) => Partial<Account>,
	): Answer {
		const account = this.book.find(username);
		const server = servers.find(({ id }) => id === serverId);
		if (!account || !server) return refuse("没有该账号或服务器");
		this.book.update({ ...account, ...change(account, server) });
		return done();
	}

	// Payment

	/** The address names the payer and the server in pairs: "/username/…/serverid/…". */
	private async pay(request: Request, page: URL, path: string) {
		const order = readOrder(path);
		const account = this.book.check(order.username ?? "", order.password ?? "");
		const server = servers.find(({ id }) => id === order.serverid);
		const isRight = isSigned(
			order,
			"appid username password gameid serverid time",
		);
		if (!isRight || !account || !server) return html(brokenPayPage(), 403);
		if (order.lbid) return html(noGiftPage());
		const paid = page.searchParams.get("paid");
		if (paid !== null) return html(paidPage(Number(paid)));
		if (request.method !== "POST")
			return html(payPage(account.name, server.name, TIERS));
		const gold = Number(new URLSearchParams(await request.text()).get("gold"));
		if (!TIERS.includes(gold)) return html(brokenPayPage(), 400);
		const player = playerId(account.uid, server.id);
		this.book.order({ player, gold });
		this.onPaid({ account: player, server: server.id });
		// Loading the answer again must not pay again.
		return Response.redirect(
			`${page.origin}${page.pathname}?paid=${gold}`,
			303,
		);
	}
}

function readyRolesOf({ uid }: Account, server: SandboxServer) {
	const ready = readyAccounts.find((account) => account.uid === uid);
	return ready?.roles[server.id] ?? [];
}

/** Each server keeps its own roles. */
function playerId(uid: string, server: string): string {
	return `${uid}@${server}`;
}

function isSigned(params: Params, signs: string | undefined): boolean {
	if (!signs) return true;
	const values = signs.split(" ").map((name) => params[name] ?? "");
	return params.sign === md5(values.join("") + settings.keys.operatorApp);
}

function readOrder(path: string): Params {
	const parts = path.split("/").slice(3).map(decodeURIComponent);
	return Object.fromEntries(
		parts.flatMap((part, i) => (i % 2 ? [] : [[part, parts[i + 1] ?? ""]])),
	);
}

/** One role comes as its name and level, several as a list. */
function readRole(report: Params, known: KnownRole | undefined): KnownRole {
	const { role = "", lvl, accid } = report;
	const [first] = role.startsWith("[") ? JSON.parse(role) : [];
	return {
		acc_id: String(first?.accid ?? accid ?? known?.acc_id ?? ""),
		role_name: decodeURIComponent(first?.role ?? role),
		level: Number(first?.lvl ?? lvl) || 0,
		country_id: Number(first?.country ?? known?.country_id) || 0,
	};
}

function html(body: string, status = 200): Response {
	const headers = { "content-type": "text/html; charset=utf-8" };
	return new Response(body, { status, headers });
}
