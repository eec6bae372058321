/*
 * Holds the counts of feast foods and treasures as the server last sent them. One message replaces
 * all nine, and the reply to a feast replaces a single food's count; both handlers also pass their
 * data on to the role.
 */
import { Cache } from "#cache/Cache";
import { takeTreasures } from "#cache/role/resources";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { FEAST_FOODS } from "#rules/trainingRules";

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
			takeTreasures(app.role, record);
		});
		this.on(P.S_2_C_REWARD_GENERAL, ({ style, food_num }) => {
			// A style that the table lacks gives no kind, so the reply then changes nothing.
			const kind = FEAST_FOODS[style]?.kind;
			// The number replaces the count and isn't subtracted: 10 buns and a reply of 7 leave
			// 7.
			if (kind === Kind.BUN) this.bunNum = food_num;
			if (kind === Kind.MEAT) this.meatNum = food_num;
			if (kind === Kind.WINE) this.wineNum = food_num;
			// Coins have no count here, and their number isn't passed to the materials either.
			if (kind && kind !== Kind.COIN)
				app.role.material.updateResourceById(kind, food_num);
		});
	}
}
