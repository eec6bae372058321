import { DT_CHAR, DT_UINT, Protocol, ppclass, text } from "./ProtocolBase";

/** Redeem a gift code. */
export const C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY = ppclass(
	Protocol.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY,
	{
		giftTicket: text(Protocol.MAX_GIFT_TICKET_LEN),
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT,
		Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY,
	],
);

/** Gift code: retType tells the outcome, then the amounts won of 25 goods. */
export const Protocol_S2C_ExternalAccountGiftPay = ppclass(
	Protocol.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY,
	{
		retType: DT_CHAR,
		gold: DT_UINT,
		silver: DT_UINT,
		gest: DT_UINT,
		soul: DT_UINT,
		purpleJade: DT_UINT,
		orangeJade: DT_UINT,
		bun: DT_UINT,
		meat: DT_UINT,
		wine: DT_UINT,
		order: DT_UINT,
		credit: DT_UINT,
		rewardOrder: DT_UINT,
		insigniaNum: DT_UINT,
		pearl: DT_UINT,
		jade: DT_UINT,
		censer: DT_UINT,
		amber: DT_UINT,
		sapphire: DT_UINT,
		langyaJade: DT_UINT,
		snowLotus: DT_UINT,
		ganoderma: DT_UINT,
		polygonumMultiflorum: DT_UINT,
		blueLotus_num: DT_UINT,
		flatPeach_num: DT_UINT,
		ginsengFruit_num: DT_UINT,
	},
);
