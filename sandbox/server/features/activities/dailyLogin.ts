import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import file from "../../../content/activities/LOGIN.json";
import { reply } from "../../Reply";
import { ActivityFeature } from "./ActivityFeature";
import { listedGoods } from "./rewards";

/** By rate: the VIP level and the gold that it takes. */
const LIMITS: Readonly<Record<number, readonly number[]>> = file.text.limit;

/** A reward once a day; VIPs may draw it several times over. */
export const dailyLogin = new ActivityFeature(ACTIVITY_TYPE.LOGIN, {
	today: () => ({ isDrawn: false }),
});

dailyLogin.announce({ isOffered: (role) => !dailyLogin.of(role).isDrawn });

dailyLogin.on(P.C_2_S_ACTIVITY_DAILY_REWARD_DRAW, (role, { rate }) => {
	const state = dailyLogin.of(role);
	const [vip, gold = 0] = LIMITS[rate] ?? [];
	if (state.isDrawn || vip === undefined || role.saved.vip < vip)
		return undefined;
	if (!role.payGold(gold)) return undefined;
	state.isDrawn = true;
	const [, rewards = []] =
		Object.entries(file.text.reward).findLast(
			([level]) => Number(level) < role.level,
		) ?? [];
	// This file has the amount before the id.
	const listed = rewards.map(([type = 0, num = 0, id = 0]) => [
		type,
		id,
		num * rate,
	]);
	role.gain(...listedGoods(listed, role));
	return reply(P.S_2_C_ACTIVITY_DAILY_REWARD_DRAW, { rate });
});
