import { BuildEnum } from "#core/enum/BuildEnum";
import { CDTimeEnum, LevelLimitTypeEnum } from "#core/enum/GameEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { tierOf } from "#sandbox/server/features/areas/homes";
import { buildQueues } from "#sandbox/server/features/buildQueues";
import {
	areasFor,
	buildingLevel,
	city,
	openConditions,
} from "#sandbox/server/features/city";
import type { Habit } from "./Habit";

/** Gold that stays for a bad day. */
const SAVED_GOLD = 200;

/** Levels by which equipment, which the shop limits, may be behind. */
const LAG = 5;

/** The main city first, then what it waits for, then whatever has fallen behind. */
export const build: Habit = ({ role, ask }) => {
	const raise = (build_id: number) => {
		const before = buildingLevel(role, build_id);
		ask(P.C_2_S_CITY_LVLUP, { build_id });
		return buildingLevel(role, build_id) > before;
	};
	const raiseCity = () => {
		const isBehind = buildingLevel(role, BuildEnum.SHOP) < role.level - LAG;
		return (isBehind && raise(BuildEnum.SHOP)) || raise(BuildEnum.MAIN_CITY);
	};
	while (raiseCity());
	for (const { type, value0 } of openConditions(role))
		if (type !== LevelLimitTypeEnum.CAMPAIGN) while (raise(value0));
	while (raiseCity());
	for (const id of buildings()) raise(id);
};

const buildings = () =>
	Object.values(table("CastleMapH5").CastleMapH5)
		.filter(({ ident, buildTime }) => ident && buildTime)
		.map(({ ident }) => ident);

/** A city that has outgrown its area moves to the next one. */
export const move: Habit = ({ role, ask }) => {
	const [area_id_D = 0] = areasFor(role.country, role.level);
	if (tierOf(area_id_D) > tierOf(city.of(role).area))
		ask(P.C_2_S_AREA_MOVECITY, { area_id_D, area_id_R: city.of(role).area });
};

/** Gold has nothing better to do than to buy queues, and to end the work that the main city waits for. */
export const hurry: Habit = ({ role, ask }) => {
	ask(P.C_2_S_BUY_BUILD_LIST, {});
	for (const [index] of buildQueues.of(role).queues.entries())
		if (role.amount(Kind.GOLD) > SAVED_GOLD)
			ask(P.C_2_S_DELETE_CD_TIME, { cd_type: CDTimeEnum.BUILD, index });
};
