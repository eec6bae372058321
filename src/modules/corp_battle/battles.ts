/*
 * Looks up a battle's area in the static world map and asks the server for its sign-ups. The row
 * type is taken from the answer's own record and so follows the protocol; receiving that answer is
 * left to the caller.
 */
import type { GuildBattle } from "#cache/CorpBattle";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

type Answer = ReceivedRecord<typeof P.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE>;
export type SignedUp = Answer["player_info"][number];

export const areaOf = (areaId: number) =>
	app.staticData.worldMap.getItemById(areaId);

/** Asks who of the own guild has signed up for a battle. */
export function askSignedUp({
	world_area_id,
	hour,
	minute,
}: GuildBattle): void {
	const corp_id = app.role.crops.cropsId;
	send(P.C_2_S_LOAD_ALL_MEMBER_INFO_FROM_MUTI_BATTLE, {
		corp_id,
		world_area_id,
		hour,
		minute,
	});
}
