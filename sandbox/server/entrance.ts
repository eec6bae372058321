/*
 * Answers the requests a client makes before it plays a role: log-in, making or choosing a role,
 * and entering the game. Each call of `on` puts one handler into the `entrance` map under its
 * message id. The handlers share the `Session`: log-in admits a guest to it, and the later
 * requests read its account, game and roles. Log-in starts play by itself when there is exactly
 * one role; otherwise creating a role or entering by name does so.
 */
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import type { MessageId, ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { powerOf } from "./features/generals/power";
import { statusOf } from "./features/realName";
import { gameTimeAt } from "./gameTime";
import { isFitName, randomName } from "./names";
import { type Answer, reply } from "./Reply";
import type { Session } from "./Session";
import { ticketOf } from "./ticket";

/** Seconds for which a log-in ticket is good; devices' clocks differ a little. */
const TICKET_AGE = 600;

/** Results of a log-in. */
const Login = { DONE: 0, REFUSED: 1, CLOSED: 5 };
/** What the client finds behind the door. */
const Behind = { NO_ROLE: 0, ONE_ROLE: 1, SEVERAL_ROLES: 2 };
/** Results of making a role. */
const Creation = { FAILED: 0, DONE: 1, NAME_TAKEN: 2 };

/**
 * The record is `never` so that handlers for different messages fit into one map; `on` is what
 * ties each handler to the record of its own id.
 */
type Handler = (session: Session, record: never) => Answer;

/** Requests that need no role yet: they lead a client from its socket to its role. */
export const entrance = new Map<number, Handler>();

function on<Id extends MessageId>(
	id: Id,
	handler: (session: Session, record: ReceivedRecord<Id>) => Answer,
): void {
	// A second handler for the same id would silently replace the first.
	entrance.set(id, handler);
}

on(P.C_2_S_KEEP_ALIVE, () =>
	reply(P.S_2_C_KEEP_ALIVE, {
		cur_time: clock.serverUTCTime,
		time_diff: 0,
	}),
);

on(P.C_2_S_LOGOUT, (session) => {
	session.close();
	return undefined;
});

on(P.C_2_S_LOGIN, (session, record) => {
	const guest = isFresh(record)
		? session.host.guest(record.loginname, record.unique_id)
		: undefined;
	// A stale ticket and an unknown guest get the same answer, and the session stays as it was.
	if (!guest) return loginResult(Login.REFUSED);
	const { account, veterans = [], isClosed } = guest;
	session.admit(guest);
	const { game } = session;
	// Ready roles are made only for an account that has none, so logging in again doesn't
	// duplicate them.
	if (!game.rolesOf(account).length)
		for (const veteran of veterans) game.createRole({ ...veteran, account });
	const [role, ...others] = session.roles;
	// Checked after the ready roles are made: a closed game turns away only those without a role,
	// and whoever has one still gets in.
	if (!role && isClosed) return loginResult(Login.CLOSED);
	const hasOne = role && !others.length;
	if (hasOne) session.play(role);
	return [
		hasOne
			? loginResult(Login.DONE, Behind.ONE_ROLE, role.name)
			: role
				? loginResult(Login.DONE, Behind.SEVERAL_ROLES)
				: loginResult(Login.DONE, Behind.NO_ROLE, randomName(game)),
		// They come with every log-in, long before a newcomer has his role.
		statusOf(hasOne ? role : undefined),
		reply(P.S_2_C_UPDATE_GAMETIME, gameTimeAt(game)),
	];
});

on(P.C_2_S_RAND_NAME, ({ game }) =>
	reply(P.S_2_C_RAND_NAME, { name: randomName(game) }),
);

on(P.C_2_S_ACCOUNT_CREATE, (session, { name, country_id }) => {
	const { account, game } = session;
	const isFit = account && !session.roles.length && isFitName(name);
	// A country outside 1 to 3, such as 0, is replaced by the smallest one. The reply names the
	// country used, which may differ from the one requested.
	const country =
		country_id >= 1 && country_id <= 3 ? country_id : game.smallestCountry;
	// Fitness comes before the name check, so an account that already has a role gets FAILED even
	// if the name is taken as well.
	const ret = !isFit
		? Creation.FAILED
		: game.isNameTaken(name)
			? Creation.NAME_TAKEN
			: Creation.DONE;
	if (ret === Creation.DONE)
		session.play(game.createRole({ account, name, country }));
	return reply(P.S_2_C_ACCOUNT_CREATE, { ret, country_id: country });
});

on(P.C_2_S_LOAD_MULTI_ACCOUNT, (session) =>
	reply(P.S_2_C_ACCOUNT_MULTI_INFO, {
		account_info: session.roles.map((role, place) => ({
			server_id: "0",
			acc_id: role.id,
			name: role.name,
			country_id: role.country,
			level: role.level,
			soul: role.amount(Kind.SOULWILL),
			prestige: role.amount(Kind.PRESTIGE),
			vip_level: role.saved.vip,
			gold: role.amount(Kind.GOLD),
			power: powerOf(role),
			is_default: place === 0,
		})),
	}),
);

on(P.C_2_S_UPDATE_DEFAULT_ACCOUNT, (session, { name }) => {
	const role = session.roles.find((one) => one.name === name);
	if (role) role.saved.chosen = clock.serverUTCTime;
	return reply(P.S_2_C_UPDATE_DEFAULT_ACCOUNT, { ret: role ? 0 : 1 });
});

on(P.C_2_S_ENTER_GAME, (session, { name }) => {
	const role = session.roles.find((one) => one.name === name);
	if (role) session.play(role);
	return reply(P.S_2_C_ENTER_GAME, {
		ret: role ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
	});
});

/** Whether the ticket is good and of today. */
function isFresh(record: ReceivedRecord<typeof P.C_2_S_LOGIN>): boolean {
	// The difference counts in both directions: a clock 599 seconds ahead or behind passes, 600
	// doesn't.
	const age = Math.abs(clock.serverUTCTime - record.timestamp);
	return age < TICKET_AGE && String(record.ticket) === String(ticketOf(record));
}

const loginResult = (result: number, is_new = 0, name = "") =>
	reply(P.S_2_C_LOGIN_RESULT, { result, is_new, name });
