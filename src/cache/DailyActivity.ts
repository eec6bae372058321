import { Cache } from "#cache/Cache";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** What is left to do today. */
export class DailyActivity extends Cache {
	left_quest_times = 0;
	city_challenge_num = 0;
	elite_attack_left_num = 0;

	constructor() {
		super("DailyActivity");
		this.on(P.S_2_C_SHOW_DAILY_INFO, (record) => {
			this.left_quest_times = record.left_quest_times;
			this.city_challenge_num = record.city_challenge_num;
			this.elite_attack_left_num = record.elite_attack_left_num;
		});
	}
}
