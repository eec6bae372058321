/*
 * Answers the client's requests about formations: who stands where, and which one is the default.
 * Each formation maps places to general ids, kept in the roster's state, and place 0 stands for
 * not being in it. Changes to places or to the default are followed by sendPower. A check each
 * second compares formation levels with those sent last and sends the whole list again when they
 * differ.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { FormationChangeResult as Result } from "#core/enum/GeneralEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { formationLevel, isPlaceOpen } from "./formationLevels";
import { sendPower } from "./power";
import { memberOf, type Places, roster } from "./roster";

const CHECK_SECONDS = 1;
/** The place of a general who was taken down. */
const NOWHERE = -1;

/** Puts generals into formations and takes them out. */
export const formations = new Feature("formations");

/** The levels that each player was sent last. */
const sent = new WeakMap<Role, string>();

const levelsOf = (role: Role) =>
	Object.values(table("Formation").Formation)
		.map(({ ident }) => ({
			formation_id: ident,
			lvl: formationLevel(role, ident),
		}))
		.filter(({ lvl }) => lvl > 0);

/**
 * For a formation without an entry this is a new object that the roster does not hold, so whoever
 * fills it must store it.
 */
function placesOf(role: Role, formation: number): Places {
	return roster.of(role).formations[formation] ?? {};
}

/**
 * 0 when the general does not stand in this formation; callers use that as false.
 */
const placeOf = (places: Places, general: number) =>
	Number(
		Object.keys(places).find((pos) => places[Number(pos)] === general) ?? 0,
	);

function allFormations(role: Role) {
	const levels = levelsOf(role);
	// Remembered with every list that goes out, so that the check below sends a change of levels
	// once.
	sent.set(role, JSON.stringify(levels));
	return reply(P.S_2_C_ALL_FORMATION_INFOS, {
		formations: levels.map((formation) => ({
			...formation,
			formationInfos: Object.entries(
				placesOf(role, formation.formation_id),
			).map(([index, general_id]) => ({ index: Number(index), general_id })),
		})),
		default_id: roster.of(role).defaultFormation,
	});
}

formations.on(P.C_2_S_FORMATION_INFO, allFormations);

// Players who have not asked for their formations yet have no entry in sent and are passed over.
formations.every(CHECK_SECONDS, (game) => {
	for (const role of game.players)
		if (sent.has(role) && sent.get(role) !== JSON.stringify(levelsOf(role)))
			role.sendAll(allFormations(role));
});

formations.on(P.C_2_S_FORMATION_GENARAL_BATTLE, (role, request) => {
	const { formation_id, formation_pos, genaral_battle_id: general } = request;
	const places = placesOf(role, formation_id);
	const from = placeOf(places, general);
	// Putting him on the place that he already holds displaces nobody.
	const displaced = from === formation_pos ? 0 : (places[formation_pos] ?? 0);
	// Moving within the formation or taking another's place adds no one, so the limit matters just
	// for a newcomer on an empty place.
	const hasRoom =
		from ||
		displaced ||
		Object.keys(places).length < CommonConfig.FORMATION_MAX_GENERAL;
	const isDone =
		hasRoom &&
		memberOf(role, general) &&
		isPlaceOpen(role, formation_id, formation_pos);
	if (isDone) {
		// If general 7 moves from place 2 to place 5, held by 9, then 9 goes to place 2. If 7
		// comes from outside, 9 drops out, and deleting place 0 does nothing.
		if (from && displaced) places[from] = displaced;
		else delete places[from];
		places[formation_pos] = general;
		// Needed for the first general of a formation, whose places are not in the roster yet.
		roster.of(role).formations[formation_id] = places;
		sendPower(role);
	}
	return reply(P.S_2_C_FORMATION_GENARAL_CHANGE_RES, {
		formation_id,
		change_res: isDone ? Result.UP_SUCC : Result.UP_FAIL,
		genaral_id: general,
		formation_pos,
		effect_genaral_id: displaced,
		effect_formation_pos: displaced && from,
	});
});

formations.on(P.C_2_S_FORMATION_REMOVEGENARAL, (role, request) => {
	const { formation_id, genaral_battle_id: general } = request;
	const places = placesOf(role, formation_id);
	const from = placeOf(places, general);
	// Changes the roster's own object, so nothing is stored back. If he was not there, from is 0
	// and the reply says DOWN_FAIL.
	delete places[from];
	sendPower(role);
	return reply(P.S_2_C_FORMATION_GENARAL_CHANGE_RES, {
		formation_id,
		change_res: from ? Result.DOWN_SUCC : Result.DOWN_FAIL,
		genaral_id: general,
		formation_pos: NOWHERE,
		effect_genaral_id: 0,
		effect_formation_pos: from,
	});
});

formations.on(P.C_2_S_SET_DEFAULTFORMATION, (role, { formation_id }) => {
	// Level 0 means that the role does not know the formation; the default then stays and no
	// answer goes out.
	if (!formationLevel(role, formation_id)) return undefined;
	roster.of(role).defaultFormation = formation_id;
	sendPower(role);
	return reply(P.S_2_C_SET_DEFAULTFORMATION_RES, { formation_id });
});
