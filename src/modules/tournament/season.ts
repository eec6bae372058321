/*
 * Gives a tournament season's record, its countdown, its rewards and the count behind a match
 * reward in the form a view can show. The record is what the server sends for
 * P.S_2_C_TOURNAMENT_LOAD, and it is handed in by the caller; nothing is kept here. The time left
 * comes from the shared countdowns instead, under WEEK_COUNTDOWN.
 */
import { MatchTypeEnum } from "#core/enum/TournamentEnum";
import { SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { countdowns } from "#framework/countdowns";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { RecordOf } from "#network/protocol/RecordType";
import type { TournamentPlayerInfo } from "#network/protocol/tournament";
import type { QxRewardItem } from "#static_data/QxRankRewardJson";
import type { CostInfoData } from "#utils/CostInfoData";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { Goods } from "#utils/Goods";

export type SeasonRecord = ReceivedRecord<typeof P.S_2_C_TOURNAMENT_LOAD>;
export type TournamentPlayer = RecordOf<typeof TournamentPlayerInfo>;

/** The countdown to the week's end, when ranks are rewarded. */
export const WEEK_COUNTDOWN = "tournament_cd_key";

export const secondsOfWeek = (): number => countdowns.getCDTime(WEEK_COUNTDOWN);

export const inWords = (seconds: number): string =>
	DateTimeUtil.downTime(seconds, SHOW_DOWN_TIME_TYPE.CHINESE);

export const rewardGoods = (rewards: readonly QxRewardItem[]): CostInfoData[] =>
	rewards.map(({ costType, ident, num }) =>
		Goods.getCostInfoNew(costType, ident, num),
	);

/** The count that a match reward asks for; nothing for an unknown kind. */
export function countFor(
	matchType: number,
	season: SeasonRecord,
): number | undefined {
	// A season with 3 battles and 1 win gives 3 for FIGHT and 1 for VICTORY. A count of 0 is a
	// real answer, so callers must tell it from undefined.
	if (matchType === MatchTypeEnum.FIGHT) return season.battle_num;
	return matchType === MatchTypeEnum.VICTORY ? season.win_num : undefined;
}
