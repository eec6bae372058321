/*
 * Shows the heroes on the competition's shared list and lets roles view their line-ups, praise
 * them and fight them. Apart from the listing, a request names a hero by id, and ids that aren't
 * on the list are turned away. Praises are summed over all roles, while the praises and fights
 * used up are counted per role. A fight yields a result and a report, with no reward or change of
 * rank here.
 */
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Id } from "#network/protocol/RecordType";
import { Feature } from "../../../Feature";
import type { Game } from "../../../Game";
import { playerOf } from "../../../players";
import { reply } from "../../../Reply";
import { duel, entrant, homeOf, NO_REPORT } from "../duels";
import { competition, contestArmy } from "./knockout";

/** How often a day a role may praise a hero, and fight one. */
const TIMES_A_DAY = 3;

/** The best of the last cross-server contest. */
export const competitionHeroes = new Feature("competition heroes");

const heroWith = (game: Game, id: Id) =>
	competition.ofAll(game).heroes.find((hero) => hero.id === id);

function infoOf(game: Game, { id, out }: { id: number; out: number }) {
	const player = entrant(game, id, false);
	const { name, level, power, country, imgType, imgId } = player;
	// A hero has one like per 500 power before any praise: power 12300 with 4 praises shows 24 + 4
	// = 28. A hero nobody has praised has no entry, hence the 0.
	const likeNum =
		Math.floor(power / 500) + (competition.ofAll(game).praises[id] ?? 0);
	return {
		accid: id,
		serverID: homeOf(game, player, false),
		name,
		round: out,
		level,
		power,
		countryID: country,
		imgType,
		imgID: imgId,
		likeNum,
	};
}

competitionHeroes.on(
	P.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTID,
	(role) => {
		const { fought, praised } = competition.of(role);
		return [
			reply(P.S_2_C_COMPETITION_CHALLENGEID, {
				challengeNum: fought,
				likeNum: praised,
			}),
			reply(P.S_2_C_COMPETITION_CHALLENGEINFOS, {
				players: competition
					.ofAll(role.game)
					.heroes.map((hero) => infoOf(role.game, hero)),
			}),
		];
	},
);

competitionHeroes.on(
	P.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTINFO,
	({ game }, { accid }) => {
		const hero = heroWith(game, accid);
		if (!hero) return undefined;
		// The line-up is built by contestArmy, which also supplies the armies when the hero is
		// challenged.
		const formation = contestArmy(entrant(game, hero.id, false)).fighters.map(
			({ pos, generalId }) => ({ index: pos, general_id: generalId }),
		);
		return reply(P.S_2_C_COMPETITION_CHALLENGEINFO, {
			hero: infoOf(game, hero),
			formation,
		});
	},
);

competitionHeroes.on(
	P.C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT,
	(role, { accid, serverID }) => {
		const { game } = role;
		const { praises } = competition.ofAll(game);
		const state = competition.of(role);
		const hero = heroWith(game, accid);
		// The limit counts a role's praises over all heroes, so all three may go to the same one.
		if (!hero || state.praised >= TIMES_A_DAY)
			return reply(P.S_2_C_COMPETITION_LIKE, {
				res: 0,
				accid,
				serverID,
				likeNum: 0,
			});
		state.praised++;
		praises[hero.id] = (praises[hero.id] ?? 0) + 1;
		// The likes are worked out after the increment, so the answer includes this praise.
		return reply(P.S_2_C_COMPETITION_LIKE, {
			res: 1,
			accid,
			serverID,
			likeNum: infoOf(game, hero).likeNum,
		});
	},
);

competitionHeroes.on(
	P.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHT,
	(role, { accid, serverID }) => {
		const { game } = role;
		const state = competition.of(role);
		const hero = heroWith(game, accid);
		if (!hero || state.fought >= TIMES_A_DAY)
			return reply(P.S_2_C_COMPETITION_CHALLENGE, {
				res: 0,
				accid,
				serverID,
				isWin: 0,
				battleReportId: NO_REPORT,
			});
		// Counted before the duel whatever its outcome, so a lost fight uses up an attempt as
		// well. Both sides field contestArmy.
		state.fought++;
		const { isWon, reportId } = duel(
			game,
			playerOf(role),
			entrant(game, hero.id, false),
			contestArmy,
		);
		return reply(P.S_2_C_COMPETITION_CHALLENGE, {
			res: 1,
			accid,
			serverID,
			isWin: isWon,
			battleReportId: reportId,
		});
	},
);
