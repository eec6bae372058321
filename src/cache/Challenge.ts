import { Cache } from "#cache/Cache";
import { KingState } from "#core/enum/ChallengeEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Contest = ReceivedRecord<typeof P.S_2_C_UPDATE_CHALLENGE_CUP>;

/** The challenge cup and the contest of kings. */
export class Challenge extends Cache {
	/** Whether the contest of kings can be entered. */
	kingState: number = KingState.HIDE;
	/** By `ChallengeTypeEnum`. */
	private readonly contests = new Map<number, Contest>();

	constructor() {
		super("Challenge");
		this.on(P.S_2_C_UPDATE_CHALLENGE_CUP, (contest) => {
			this.contests.set(contest.cup_type, contest);
			this.kingState = contest.king_state;
			events.emit(EventEnum.ON_KING_CHALLENGE_STATE);
			events.emit(EventEnum.CHALLENGE_UPDATE_TIME);
		});
	}

	contestOf(type: number): Contest | undefined {
		return this.contests.get(type);
	}
}
