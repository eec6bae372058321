import { BuildEnum, SeasonEnum } from "#core/enum/BuildEnum";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#rules/Formula";
import { Feature } from "../Feature";
import { gameTimeAt } from "../gameTime";
import { type Answer, reply } from "../Reply";
import type { Role } from "../Role";
import { buildingLevel } from "./city";
import { coolDownList, startWait, waitOf } from "./coolDowns";
import { gainOf } from "./gains";

const HARVESTS_A_DAY = 10;
const RIPENING = 300;
const HARVEST_TASK = 9;

/** The farmland of the main city: food, again and again. */
export const farm = new Feature("farm", {
	today: () => ({ harvests: HARVESTS_A_DAY }),
});

farm.measure(HARVEST_TASK, (role) => role.count("harvest"));

farm.describe((role) => ({ farmland_harvest_num: farm.of(role).harvests }));

/** Food that the barn still holds; less than nothing where rewards have filled it beyond its size. */
export function roomForFood(role: Role): number {
	const most = Formula.foodLimit(
		role.level,
		buildingLevel(role, BuildEnum.HAVEN),
	);
	return most - role.amount(Kind.FOOD);
}

/** Also with a full barn, like any reward: little takes food, and the day's tasks ask for harvests. */
export const canHarvest = (role: Role): boolean =>
	!waitOf(role, "city_farm_cd_time") &&
	farm.of(role).harvests > 0 &&
	buildingLevel(role, BuildEnum.FIELD) > 0;

farm.on(P.C_2_S_FRAM_HARVEST, harvestFarm);

export function harvestFarm(role: Role): Answer {
	const state = farm.of(role);
	const level = buildingLevel(role, BuildEnum.FIELD);
	if (!canHarvest(role))
		return reply(P.S_2_C_FRAM_HARVEST, { result: 1, harvest: 0 });
	const isAutumn = gameTimeAt(role.game).season === SeasonEnum.AUTUMN;
	const gain = gainOf(role, EFFECT_TYPE.WORLD_RESOURCE_YIELD_PERCENT);
	const harvest = Math.floor(
		(400 + 200 * level) * (isAutumn ? 2 : 1) * (1 + gain),
	);
	state.harvests--;
	startWait(role, "city_farm_cd_time", RIPENING);
	role.gain({ type: Kind.FOOD, num: harvest });
	role.did("harvest");
	return [
		coolDownList(role),
		reply(P.S_2_C_FRAM_HARVEST, { result: 0, harvest }),
	];
}
