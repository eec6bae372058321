import { Cache } from "#cache/Cache";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** Food for feasts, and treasures that bring insight. */
export class RewardResource extends Cache {
	bunNum = 0;
	meatNum = 0;
	wineNum = 0;
	pearl = 0;
	jade = 0;
	censer = 0;
	amber = 0;
	sapphire = 0;
	langyaJade = 0;

	constructor() {
		super("RewardResource");
		this.on(P.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, (record) => {
			this.bunNum = record.bun_num;
			this.meatNum = record.meat_num;
			this.wineNum = record.wine_num;
			this.pearl = record.pearl;
			this.jade = record.jade;
			this.censer = record.censer;
			this.amber = record.amber;
			this.sapphire = record.sapphire;
			this.langyaJade = record.langyaJade;
		});
	}
}
