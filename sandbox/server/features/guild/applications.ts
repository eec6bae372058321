/*
 * Keeps a list of people who wait to join each guild, and lets its members accept or refuse them
 * or set terms for joining at once. The desks are shared by the whole game, and deskOf opens one
 * when a member first asks for it. The timer passes over guilds without a desk; for the others it
 * either admits a newcomer who meets the terms or adds him to the list and tells the roles in the
 * guild.
 */
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { AUTO_JOIN_OFF, readAutoJoin } from "#rules/guildRules";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { type Player, rivals } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { homeOf } from "../areas/homes";
import { type Fellowship, fellowships } from "./fellowships";
import { admit, guildOf, memberIdsOf, rolesIn } from "./guild";

const FIRST_APPLICANTS = 7;
/**
 * At this number the timer adds nobody until an applicant has been decided on.
 */
const MOST_APPLICANTS = 12;
/** Seconds from one application to the next. */
const PACE = 45;

interface Desk {
	waiting: number[];
	/** Who is accepted without asking. */
	setting: string;
}

/** People of the country keep applying to its guild. */
export const applications = new Feature("guild applications", {
	shared: () => ({ desks: {} as Record<number, Desk> }),
});

function outsiders(game: Game, own: Fellowship): Player[] {
	const members = memberIdsOf(game, own);
	return rivals.filter(
		({ id, country }) => country === own.country && !members.includes(id),
	);
}

function deskOf(game: Game, own: Fellowship): Desk {
	const { desks } = applications.ofAll(game);
	desks[own.id] ??= {
		waiting: new Dice(own.id)
			.shuffled(outsiders(game, own))
			.slice(0, FIRST_APPLICANTS)
			.map(({ id }) => id),
		setting: AUTO_JOIN_OFF,
	};
	return desks[own.id] as Desk;
}

function detailsOf(game: Game, player: Player) {
	const { id, name, level, prestige, power } = player;
	const { area, part } = homeOf(game, player);
	return {
		acc_id: id,
		name,
		level,
		prestige,
		contribute: Math.floor(power / 2),
		province_id: area,
		area_zone_index: part,
	};
}

applications.every(PACE, (game) => {
	for (const own of fellowships) {
		// Read directly, since deskOf would open a desk for every guild.
		const desk = applications.ofAll(game).desks[own.id];
		if (!desk || desk.waiting.length >= MOST_APPLICANTS) continue;
		const next = game.dice.pick(
			outsiders(game, own).filter(({ id }) => !desk.waiting.includes(id)),
		);
		if (!next) continue;
		const details = detailsOf(game, next);
		const least = readAutoJoin(desk.setting);
		// Both terms must be met. The contribution compared is the one from detailsOf, half of the
		// power rounded down, so a power of 1001 counts as 500.
		if (
			least &&
			details.level >= least.level &&
			details.contribute >= least.contribution
		)
			admit(game, own, next.id);
		else {
			desk.waiting.push(next.id);
			for (const role of rolesIn(game, own))
				role.send(P.S_2_C_APPLY_JOIN_CROPS, details);
		}
	}
});

applications.on(P.C_2_S_LOAD_CROPS_APPLY_MEMBER_ID, (role) => {
	const own = guildOf(role);
	return reply(P.S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID, {
		apply_member_id: own ? deskOf(role.game, own).waiting : [],
	});
});

// The entries come in the order of `rivals`, not in that of the ids asked for; unknown ids are
// left out.
applications.on(
	P.C_2_S_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE,
	({ game }, { apply_list }) =>
		reply(P.S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE, {
			crops_apply_list: rivals
				.filter(({ id }) => apply_list.includes(id))
				.map((player) => detailsOf(game, player)),
		}),
);

applications.on(P.C_2_S_CONFIRM_APPLY, (role, { acc_id }) =>
	decide(role, Number(acc_id), true),
);
applications.on(P.C_2_S_REFUSE_APPLY, (role, { acc_id }) =>
	decide(role, Number(acc_id), false),
);

function decide(role: Role, acc_id: number, accepts: boolean): undefined {
	const { game } = role;
	const own = guildOf(role);
	const desk = own && deskOf(game, own);
	// An applicant who isn't waiting any more is passed over, so a second decision on him has no
	// effect.
	if (!own || !desk?.waiting.includes(acc_id)) return;
	desk.waiting = desk.waiting.filter((id) => id !== acc_id);
	if (accepts) admit(game, own, acc_id);
	// The answer goes out to the roles in the guild by `send`, which is why the handlers return
	// nothing.
	for (const member of rolesIn(game, own))
		member.send(accepts ? P.S_2_C_CONFIRM_APPLY : P.S_2_C_REFUSE_APPLY, {
			acc_id,
		});
}

applications.on(P.C_2_S_CROPS_AUTO_JION_SETTING, (role, { setting_str }) => {
	const own = guildOf(role);
	if (!own) return undefined;
	const desk = deskOf(role.game, own);
	// An empty text leaves the setting alone and just asks for it. One that can't be read switches
	// automatic joining off and doesn't keep the former terms.
	if (setting_str)
		desk.setting = readAutoJoin(setting_str) ? setting_str : AUTO_JOIN_OFF;
	return reply(P.S_2_C_CROPS_AUTO_JION_SETTING, { setting_str: desk.setting });
});
