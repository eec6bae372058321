import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import type { MessageId, ReceivedRecord } from "#network/Connection";
import { servers } from "#sandbox/accounts/servers";
import type { Feature } from "../../Feature";
import { type Army, rested } from "../../fight/Army";
import { type Fought, fight } from "../../fight/fight";
import { playerArmy } from "../../fight/playerArmy";
import type { Game } from "../../Game";
import { nameFor } from "../../names";
import { findPlayer, type Player, rivals } from "../../players";
import type { Answer } from "../../Reply";
import type { Role } from "../../Role";
import { fighterOf } from "../generals/army";
import { memberOf } from "../generals/roster";

/** The report id of a battle that was not fought. */
export const NO_REPORT = "";

const MIDDLE = 5;

/** One general alone: the role's with this id, or a rival's best. Nothing when the role lacks him. */
export function champion(player: Player, generalId: number): Army | undefined {
	const army = playerArmy(player);
	const { role } = player;
	const member = role && memberOf(role, generalId);
	const fighter = role
		? member && fighterOf(role, member, MIDDLE)
		: army.fighters[0];
	return fighter && { ...army, fighters: [{ ...fighter, pos: MIDDLE }] };
}

/** A fight of a contest between two players, each with the army that `armyFor` gives it. It costs no soldiers, and both come at full strength. */
export function duel(
	game: Game,
	attacker: Player,
	defender: Player,
	armyFor: (player: Player) => Army = playerArmy,
): Fought {
	return fight(game, rested(armyFor(attacker)), rested(armyFor(defender)), {
		fieldType: ReportFieldTypeEnum.PVP_ATHLETICS,
		isAmongRivals: !attacker.role && !defender.role,
	});
}

/** A player whom a contest has on its list. */
export function entrant(game: Game, id: number, isLocal = true): Player {
	const player = findPlayer(game, id);
	if (!player) throw new Error(`no player ${id}`);
	return contestant(game, player, isLocal);
}

/** People of other servers are as strong as the rivals whose places they take, but nobody knows them here. */
export function contestant(
	game: Game,
	player: Player,
	isLocal: boolean,
): Player {
	if (homeOf(game, player, isLocal) === game.saved.server) return player;
	const place = placeOf(player);
	const { imgId } =
		rivals[(place + rivals.length / 2) % rivals.length] ?? player;
	return { ...player, name: nameFor(place), imgId };
}

const placeOf = ({ id }: Player) => rivals.findIndex((one) => one.id === id);

/** The server from which a player comes to a contest. In one of several servers, the strongest rival is of the own one, and the others are spread over all. */
export function homeOf(game: Game, player: Player, isLocal: boolean): string {
	const own = game.saved.server;
	if (isLocal || player.role) return own;
	const from = servers.findIndex(({ id }) => id === own);
	return servers[(from + placeOf(player)) % servers.length]?.id ?? own;
}

export function homeNameOf(
	game: Game,
	player: Player,
	isLocal: boolean,
): string {
	const home = homeOf(game, player, isLocal);
	return servers.find(({ id }) => id === home)?.name ?? "";
}

/** Lets a feature answer a request in its local and its cross-server form. */
export const inBothEditions =
	(feature: Pick<Feature, "on">) =>
	<Local extends MessageId>(
		local: Local,
		cross: MessageId,
		handler: (role: Role, record: ReceivedRecord<Local>) => Answer,
	): void => {
		feature.on(local, handler).on(cross as Local, handler);
	};
