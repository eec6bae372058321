import { BuildEnum } from "#core/enum/BuildEnum";
import { Protocol } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";

/** Top bit of a build queue: it takes more work. The other bits are the seconds left. */
const TAKES_MORE = 2 ** 31;

/** The main city: its buildings and the queues that level them up. */
export const city = new Feature("city", {
	fresh: () => ({
		/** Levels of buildings by id, as far as they were raised; the main city's own is the role's. */
		levels: {} as Record<number, number>,
		/** For each queue when it ends, in server seconds. */
		queues: [0, 0],
	}),
});

/** A building's level; 0 as long as the role's own is too low for it. */
export function buildingLevel(role: Role, id: number): number {
	if (id === BuildEnum.MAIN_CITY) return role.level;
	const row = table("CastleMapH5").CastleMapH5[id];
	if (!row || row.level > role.level) return 0;
	return city.of(role).levels[id] ?? 1;
}

city.onArrival((role) => [
	reply(Protocol.S_2_C_CITY_INFOS, {
		build_list: Object.values(table("CastleMapH5").CastleMapH5)
			.map(({ ident: id, type: build_type }) => ({
				id,
				build_type,
				cur_level: buildingLevel(role, id),
			}))
			.filter(({ cur_level }) => cur_level > 0),
	}),
	reply(Protocol.S_2_C_CITY_BUILD_TIME, {
		time_list: city.of(role).queues.map(() => TAKES_MORE),
	}),
]);
