import { randomBytes, randomInt } from "node:crypto";
import { clock } from "#engine/clock";
import { md5 } from "#utils/md5";
import type { Account, AccountBook, KnownRole } from "./AccountBook";
import { type Answer, done, type Params, refuse } from "./endpoints";
import { readyAccounts } from "./readyAccounts";
import { type SandboxServer, servers } from "./servers";

const NAME = /^[\p{L}\p{N}_]{2,20}$/u;
const WRONG_CODE = refuse("验证码不正确");

/** What the services of maker, operator and publisher do alike. They share their accounts. */
export class Desk {
	/** When somebody chose a server last. */
	lastChoice = Number.NEGATIVE_INFINITY;
	private readonly codes = new Map<string, string>();

	constructor(readonly book: AccountBook) {}

	// Accounts

	/** The password of an account that has just been made is told, otherwise a credential in its place. */
	admit(
		account: Account | undefined,
		otherwise = "授权已失效，请重新登录",
		password = account && this.book.credential(account),
	): Answer {
		if (!account) return refuse(otherwise);
		const { uid, name } = account;
		const used = account.servers.map((id) => [id]);
		return done({ uid, username: name, password, servers: used });
	}

	logIn({ username = "", password = "" }: Params): Answer {
		return this.admit(this.book.check(username, password), "账号或密码不正确");
	}

	register({ mobile = "", mobilecode, password = "" }: Params): Answer {
		if (!this.hasCode(mobile, mobilecode)) return WRONG_CODE;
		return this.admit(this.book.register(mobile, password), "该账号已被注册");
	}

	logInByCode({ mobile = "", mobilecode }: Params): Answer {
		if (!this.hasCode(mobile, mobilecode)) return WRONG_CODE;
		return this.admit(this.ownerOf(mobile) ?? this.newcomer(mobile));
	}

	/** The phone's network is taken to vouch for its number. */
	logInByPhone({ mobile = "" }: Params): Answer {
		if (!/^1\d{10}$/.test(mobile)) return refuse("无法获取本机号码");
		return this.admit(this.ownerOf(mobile) ?? this.newcomer(mobile));
	}

	admitGuest(): Answer {
		const password = randomBytes(4).toString("hex");
		const name = `游客${randomInt(1e6, 1e7)}`;
		const account = this.book.register(name, md5(password));
		return this.admit(account, "请稍后再试", password);
	}

	/** The stand-ins of kits and hosts vouch for ready accounts only: their token is the name. */
	vouchedFor(token = ""): Account | undefined {
		const isReady = readyAccounts.some(({ name }) => name === token);
		return isReady ? this.book.find(token) : undefined;
	}

	/** Nobody gets a message here: the answer tells the code. */
	sendCode({ mobile = "" }: Params): Answer {
		if (!NAME.test(mobile)) return refuse("请输入手机号或2至20个字的账号");
		const code = String(randomInt(1000, 10_000));
		this.codes.set(mobile, code);
		return { status: 0, info: `验证码：${code}` };
	}

	bindPhone({ username = "", mobile = "", mobilecode }: Params): Answer {
		const account = this.book.find(username);
		if (!account || !this.hasCode(mobile, mobilecode)) return WRONG_CODE;
		if (account.mobile) return refuse("该账号已绑定手机");
		if (this.ownerOf(mobile)) return refuse("该手机号已被使用");
		this.book.update({ ...account, mobile });
		return { status: 0, info: "手机已绑定" };
	}

	changePassword({ username = "", mobilecode, newpwd = "" }: Params): Answer {
		const account = this.book.find(username);
		if (!account || !this.hasCode(account.mobile ?? username, mobilecode))
			return WRONG_CODE;
		this.book.changePassword(account, md5(newpwd));
		return { status: 0, info: "密码已修改" };
	}

	// Servers and roles

	/** All servers stand behind the port from which the page came. The maker's list tells of no roles. */
	serverList(
		{ username = "" }: Params,
		{ hostname, port }: URL,
		isMakers = false,
	): Answer {
		const { servers: used = [], roles = {} } = this.book.find(username) ?? {};
		const roleOn = (server: string) => {
			const [{ role_name, level } = { role_name: "", level: 0 }] =
				roles[server] ?? [];
			return isMakers ? {} : { role_name, role_level: level };
		};
		return done({
			servers: servers.map((server) => ({
				...server,
				address: hostname,
				port: Number(port) || 80,
				...roleOn(server.id),
			})),
			// Ready accounts have roles where nobody has logged in yet.
			last_servers: used.length ? used : Object.keys(roles),
		});
	}

	/** The game server lets the account in where it has entered last, and as that service names it. */
	enter(
		params: Params,
		{ isAtMaker = false, isAtPublisher = false } = {},
	): Answer {
		this.lastChoice = clock.now;
		return this.change(params, (account, { id }) => ({
			isAtMaker,
			isAtPublisher,
			servers: [id, ...account.servers.filter((other) => other !== id)],
		}));
	}

	takeRole(params: Params): Answer {
		return this.change(params, ({ name, roles }, { id }) => ({
			roles: { ...roles, [id]: withReported(params, name, roles[id] ?? []) },
		}));
	}

	/** The operator's servers know all roles by the account's name. */
	rolesOn(
		{ username: user_name = "", serverid: server_id = "" }: Params,
		isMakers = false,
	): Answer {
		const roles = this.book.find(user_name)?.roles[server_id] ?? [];
		const names = { server_id, user_name };
		return done(
			roles.map((role) => ({
				...names,
				...role,
				login_name: isMakers ? role.login_name : user_name,
			})),
		);
	}

	private ownerOf(mobile: string): Account | undefined {
		return this.book.find(mobile) ?? this.book.findByPhone(mobile);
	}

	/** An account whose password nobody needs to know. */
	private newcomer(name: string): Account | undefined {
		return this.book.register(name, md5(randomBytes(16).toString("hex")));
	}

	/** Each code works once. */
	private hasCode(mobile: string, code: string | undefined): boolean {
		const isRight = code !== undefined && this.codes.get(mobile) === code;
		if (isRight) this.codes.delete(mobile);
		return isRight;
	}

	private change(
		{ username = "", serverid }: Params,
		change: (account: Account, server: SandboxServer) => Partial<Account>,
	): Answer {
		const account = this.book.find(username);
		const server = servers.find(({ id }) => id === serverid);
		if (!account || !server) return refuse("没有该账号或服务器");
		this.book.update({ ...account, ...change(account, server) });
		return done();
	}
}

/** The known roles with what a client reports: one role by its name and level, several as a list. New ones go by the account's name. */
function withReported(
	{ role = "", lvl, accid }: Params,
	login_name: string,
	known: readonly KnownRole[],
): KnownRole[] {
	const reports = role.startsWith("[")
		? JSON.parse(role)
		: [{ role, lvl, accid }];
	const roles = [...known];
	for (const report of reports) {
		const role_name = decodeURIComponent(report.role);
		const acc_id = String(report.accid ?? "");
		const byId = roles.findIndex((one) => acc_id && one.acc_id === acc_id);
		const place =
			byId < 0 ? roles.findIndex((one) => one.role_name === role_name) : byId;
		const before = roles[place];
		roles[before ? place : roles.length] = {
			...before,
			login_name: before?.login_name ?? login_name,
			acc_id,
			role_name,
			level: Number(report.lvl) || 0,
			country_id: Number(report.country ?? before?.country_id) || 0,
		};
	}
	return roles;
}
