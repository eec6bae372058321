import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { arenaRankOf } from "./contests/arena/ladder";
import { tournamentRankOf } from "./contests/tournament";
import { lord } from "./lord";

/** The titles that a lord may show: his places among officers, in the arena and in the tournament. */
export const titles = new Feature("titles");

titles.on(P.C_2_S_MASTER_TITLE_INFO, (role) =>
	reply(P.S_2_C_MASTER_TITLE_INFO, {
		select: lord.of(role).title,
		officer: placeAmongOfficers(role),
		athletics_rank: arenaRankOf(role),
		tournament_rank: tournamentRankOf(role),
	}),
);

titles.on(P.C_2_S_MASTER_TITLE_SELECT, (role, { title }) => {
	lord.of(role).title = title;
	return undefined;
});

/** By prestige among the lords of the country; 0 without any. */
function placeAmongOfficers(role: Role): number {
	const own = role.amount(Kind.PRESTIGE);
	if (!own) return 0;
	const before = role.game.allRoles.filter(
		(other) =>
			other.country === role.country && other.amount(Kind.PRESTIGE) > own,
	);
	return 1 + before.length;
}
