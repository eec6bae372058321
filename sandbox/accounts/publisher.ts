import { md5 } from "#utils/md5";
import type { Account } from "./AccountBook";
import type { Desk } from "./Desk";
import { done, type Endpoints } from "./endpoints";
import { launch } from "./launch";
import { notices } from "./notices";
import { servers } from "./servers";
import type { Till } from "./Till";

/** Clients of this edition don't report which server they enter, so the publisher has only one. */
const SERVER = "53";

/** The publisher of the traditional-Chinese edition. */
export function publisherEndpoints(desk: Desk, till: Till): Endpoints {
	/** Apps name no account on the pay page, where a real player would have a cookie. */
	let visitor = "";
	const admit = (account: Account | undefined) => {
		if (!account) return { message: "账号或密码不正确" };
		visitor = account.name;
		const names = { username: visitor, serverid: SERVER };
		desk.enter(names, { isAtPublisher: true });
		return { loginname: visitor, servers: [] };
	};
	return {
		"/servers": { answer: (_, page) => [serverAt(page)] },
		"/notices": { answer: () => done(notices) },
		"/login": {
			answer({ Authorization = "" }) {
				const text = Buffer.from(Authorization, "base64").toString();
				const [name = "", ...password] = text.split(":");
				return admit(desk.book.check(name, md5(password.join(":"))));
			},
		},
		"/openlogin": { answer: ({ loginId }) => admit(desk.vouchedFor(loginId)) },
		"/game:5280/public/account_query/loginname": {
			answer: ({ name = "" }) =>
				desk.rolesOn({ username: name, serverid: SERVER }),
		},
		"/pay": {
			answer: (params, page) =>
				till.page(
					{ name: params.name ?? visitor, server: SERVER },
					params,
					page,
				),
		},
		// The publisher's page, from which browsers start the game. It hands on what else its address tells of the player.
		"/launch": {
			answer({ account = "veteran", ...known }, page) {
				const { loginname } = admit(desk.vouchedFor(account));
				return launch(page, {
					request: {
						...known,
						accname: loginname,
						account_unique_id: loginname,
					},
					config: { ...serverAt(page), id: SERVER, platform: "tw" },
				});
			},
		},
	};
}

/** Clients add fixed ports to the address. It ends in a path, so that they reach the page's port all the same. */
function serverAt({ host, origin }: URL) {
	const { name, state } = servers.find(({ id }) => id === SERVER) ?? {};
	return {
		serverid: SERVER,
		name,
		title: name,
		state,
		address: `${host}/publisher/game`,
		pay_url: `${origin}/publisher/pay?name={loginname}`,
	};
}
