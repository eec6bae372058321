import { CropsPositionEnum, CropsStateEnum } from "#core/enum/CropsEnum";
import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { GUILD_LEVEL } from "#rules/guildRules";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { gameTimeAt } from "../../gameTime";
import { findPlayer } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { post } from "../mail";
import { isOnMap } from "../season/presence";
import { type Fellowship, fellowshipOf, fellowsOf } from "./fellowships";

const NO_POST = -1;
/** Seconds within which a role that has reached the level is taken in. */
const ADMISSION = 1;
/** By country: the area that its guild holds, and a farm that it will fight for. */
const AREAS: Readonly<Record<number, readonly [held: number, farm: number]>> = {
	1: [20, 27],
	2: [21, 30],
	3: [22, 29],
};
const FIGHT_HOUR = 20;
const SIGNED_UP = 9;

/** From level 60 on, a role of the old world is deputy of the best guild of its country. */
export const guild = new Feature("guild", {
	/** `knownId` and `knownSize` are what the client has last been told. */
	fresh: () => ({
		contribution: 0,
		knownId: 0,
		knownSize: 0,
		isWelcomed: false,
	}),
	today: () => ({ hasLeft: false }),
	/** Ids of the accepted applicants, by guild. */
	shared: () => ({ accepted: {} as Record<number, number[]> }),
});

export const guildOf = (role: Role): Fellowship | undefined =>
	role.level >= GUILD_LEVEL && !isOnMap(role) && !guild.of(role).hasLeft
		? fellowshipOf(role.country)
		: undefined;

/** The world area that the guild holds. */
export const areaHeldBy = ({ country }: Fellowship): number =>
	AREAS[country]?.[0] ?? 0;

export const rolesIn = (game: Game, own: Fellowship): Role[] =>
	game.allRoles.filter((role) => guildOf(role) === own);

export const memberIdsOf = (game: Game, own: Fellowship): number[] => [
	...[...fellowsOf(own), ...rolesIn(game, own)].map(({ id }) => id),
	...(guild.ofAll(game).accepted[own.id] ?? []),
];

export function admit(game: Game, { id }: Fellowship, applicant: number): void {
	const { accepted } = guild.ofAll(game);
	accepted[id] = [...(accepted[id] ?? []), applicant];
}

function standingOf(role: Role) {
	const own = guildOf(role);
	return {
		corps_id: own?.id ?? 0,
		corps_stat: own ? CropsStateEnum.CROPS : CropsStateEnum.NONE,
		corps_contribute: guild.of(role).contribution,
	};
}

export const personInfo = (role: Role): Reply =>
	reply(P.S_2_C_LOAD_CROPS_PERSON_INFO, {
		...standingOf(role),
		position_id: guildOf(role) ? CropsPositionEnum.SUB_LEADER : NO_POST,
	});

function guildInfo(role: Role): Reply[] {
	const own = guildOf(role);
	if (!own) return [personInfo(role)];
	const members = memberIdsOf(role.game, own);
	guild.of(role).knownSize = members.length;
	return [
		personInfo(role),
		reply(P.S_2_C_LOAD_ALL_CROPS_MEMBER_ID, { crops_member_id: members }),
		reply(P.S_2_C_UPDATE_CROPS_INFO, {
			corps_id: own.id,
			corps_name: own.name,
			country_id: own.country,
			level: own.level,
			leader_name: findPlayer(role.game, own.leader)?.name ?? "",
			member_num: members.length,
			declare_msg: own.declare,
			board_msg: own.board,
		}),
	];
}

/** One battle can be entered at any hour; the other is a year away. */
function battleList(role: Role): Reply {
	const own = guildOf(role);
	const { year, season } = gameTimeAt(role.game);
	const foe = fellowshipOf((role.country % 3) + 1).id;
	const [held = 0, farm = 0] = AREAS[role.country] ?? [];
	const battle_ary = own
		? [
				{
					world_area_id: held,
					attack_corp_id: foe,
					defence_corp_id: own.id,
					year,
					season,
					hour: 0,
					minute: 0,
				},
				{
					world_area_id: farm,
					attack_corp_id: own.id,
					defence_corp_id: foe,
					year: year + 1,
					season,
					hour: FIGHT_HOUR,
					minute: 0,
				},
			]
		: [];
	return reply(P.S_2_C_HAS_APPLYED_MUTI_BATTLE, { battle_ary });
}

/** All that a client must know after its role has joined or left. */
export function membership(role: Role): Reply[] {
	guild.of(role).knownId = guildOf(role)?.id ?? 0;
	return [...guildInfo(role), battleList(role)];
}

guild.describe(standingOf);
guild.onArrival(membership);
guild.on(P.C_2_S_LOAD_CROPS_INFO, guildInfo);

guild.every(ADMISSION, (game) => {
	for (const role of game.players) {
		const own = guildOf(role);
		const { knownId, knownSize } = guild.of(role);
		if (knownId !== (own?.id ?? 0)) {
			role.sendAll(membership(role));
			if (own) welcome(role, own);
		} else if (own && knownSize !== memberIdsOf(game, own).length)
			role.sendAll(guildInfo(role));
	}
});

/** The leader writes to a role when he takes it in for the first time. */
function welcome(role: Role, { name, leader }: Fellowship): void {
	const state = guild.of(role);
	if (state.isWelcomed) return;
	state.isWelcomed = true;
	post(role, {
		type: MAIL_TYPE.MAIL_TYPE_PLAYER,
		from: findPlayer(role.game, leader)?.name ?? name,
		title: "欢迎入团",
		content: `主公威名远播，${name}愿奉主公为副军团长。「军团」中可捐献银币、批准来投之人。`,
	});
}

guild.on(P.C_2_S_EXIT_CROPS, (role) => {
	guild.of(role).hasLeft = true;
	return [reply(P.S_2_C_EXIT_CROPS, { result: 0 }), ...membership(role)];
});

guild.on(
	P.C_2_S_LOAD_ALL_MEMBER_INFO_FROM_MUTI_BATTLE,
	(role, { world_area_id }) => {
		const own = guildOf(role);
		const members = new Dice(world_area_id)
			.shuffled(own ? fellowsOf(own) : [])
			.slice(0, SIGNED_UP);
		const player_info = members.map(({ id, name, level }) => ({
			acc_id: id,
			name,
			level,
		}));
		return reply(P.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE, {
			world_area_id,
			player_info,
		});
	},
);
