import { BuildEnum } from "#core/enum/BuildEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { grow } from "#sandbox/server/features/city";
import type { Role } from "#sandbox/server/Role";

/** Raises the main city, and tells the client what every upgrade tells. */
export function raiseCity(role: Role, levels = 1): void {
	const news = Array.from({ length: levels }, () =>
		grow(role, BuildEnum.MAIN_CITY),
	);
	role.send(P.S_2_C_CITY_LVLUP, {
		result: 0,
		build_id: BuildEnum.MAIN_CITY,
		level: role.level,
	});
	role.sendAll(news.flat());
}
