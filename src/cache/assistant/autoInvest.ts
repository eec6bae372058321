/*
 * Sends at most one request for each call. After the checks on level, cooldown, running request
 * and limit, it needs the area's development values; while they are missing it asks for them and
 * leaves the investing to a later call. Only then are the entry's options and the price checked
 * and the investment sent.
 */
import type { AssistantData, SlotName } from "#cache/assistant/AssistantData";
import { CommonConfig } from "#core/config/CommonConfig";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { investPrice } from "./choresPrice";

const LAST_SIZE = 2;

/** Invests in the role's area as the entry says, if that can be done now. */
export function autoInvest(entry: AssistantData): void {
	const { role, staticData } = app;
	const level = staticData.types.getAssistantLvById(entry.ident);
	if (role.level < level || level === CommonConfig.CLOSE_LEVEL) return;
	if (
		countdowns.getCDTime(CDTimeEnum.DEVELOP) > 0 ||
		Connection.get().requests.underWay(P.C_2_S_WORLD_INVEST) ||
		role.assistant.limitIdMap.has(entry.ident)
	)
		return;
	const world_area_id = role.worldAreaId;
	const { devValues } = role.world;
	if (!devValues.length) {
		send(P.C_2_S_WORLD_AREA_INFO, { world_area_id });
		return;
	}
	// An unset slot counts as 0, and fractions are cut off.
	const chosen = (slot: SlotName) => Math.trunc(Number(entry.get(slot)));
	const dev_type = chosen("s0");
	if (!staticData.cityDevelopJson.rows[dev_type] || chosen("s1") > LAST_SIZE)
		return;
	const sizes = Object.values(staticData.types.getCityDevelopTypes());
	// Corrects the entry itself, so that it keeps a size that exists and `investPrice` reads the
	// same one as the request.
	if (!sizes[chosen("s1")]) entry.set("s1", 0);
	// Read only now, since the line above may have changed the slot.
	const invest_type = chosen("s1");
	if (role.money < investPrice(entry)) return;
	send(P.C_2_S_WORLD_INVEST, { world_area_id, dev_type, invest_type });
}
