/*
 * Answers a typed code either by running a job of the game or by giving the role a gift. Codes are
 * trimmed and put in upper case before both lookups, and jobs go first. Each role's state lists
 * the gift codes it has used, which bars both the same code and others of its kind. The reply
 * carries an amount for every goods field, 0 where nothing was given.
 */
import { GIFT_TICKET_RESULT as Result } from "#core/enum/RoleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { reply } from "../Reply";

type Answer = MessageValues<typeof P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY>;
/**
 * Derived from the message, so a new goods field there makes `KINDS` fail to compile until it is
 * added.
 */
type Field = Exclude<keyof Answer, "retType">;

interface Gift {
	readonly level: number;
	/** Of the gifts of one kind a role gets one. */
	readonly kind: string;
	/**
	 * Fields left out count as 0.
	 */
	readonly goods: Partial<Record<Field, number>>;
}

const GIFTS: Readonly<Record<string, Gift>> = {
	SANGUO: { level: 1, kind: "welcome", goods: { gold: 100, silver: 20_000 } },
	TAOYUAN: { level: 1, kind: "welcome", goods: { gold: 100, wine: 3 } },
	CHIBI: { level: 60, kind: "battle", goods: { order: 20, jade: 5 } },
};

const KINDS: Readonly<Record<Field, Kind>> = {
	gold: Kind.GOLD,
	silver: Kind.COIN,
	gest: Kind.MILITARY,
	soul: Kind.SOULWILL,
	purpleJade: Kind.PURPLE_JADE,
	orangeJade: Kind.ORANGE_JADE,
	bun: Kind.BUN,
	meat: Kind.MEAT,
	wine: Kind.WINE,
	order: Kind.ORDERS,
	credit: Kind.EXPLOIT,
	rewardOrder: Kind.KAOSHANG,
	insigniaNum: Kind.ARMYSOUL,
	pearl: Kind.PEARL,
	jade: Kind.JADE,
	censer: Kind.CENSER,
	amber: Kind.AMBER,
	sapphire: Kind.SAPPHIRE,
	langyaJade: Kind.LANGYA_JADE,
	snowLotus: Kind.SNOW_LOTUS,
	ganoderma: Kind.GANODERMA,
	polygonumMultiflorum: Kind.POLYGONUM_MULTIFLORUM,
	blueLotus_num: Kind.BLUELOTUS,
	flatPeach_num: Kind.FLATPEACH,
	ginsengFruit_num: Kind.GINSENGFRUIT,
};
const FIELDS = Object.keys(KINDS) as Field[];

/** Gifts for those who know their codes. */
export const giftCodes = new Feature("gift codes", {
	fresh: () => ({ used: [] as string[] }),
});

giftCodes.on(P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, (role, { giftTicket }) => {
	const { used } = giftCodes.of(role);
	const code = giftTicket.trim().toUpperCase();
	// A job acts on the whole game, is not entered in `used` and so can be run again by the same
	// role. Its answer shows no goods.
	const job = role.game.codes.get(code);
	if (job) {
		job(role.game);
		return answer(Result.RIGHT_TICKET);
	}
	const gift = Object.hasOwn(GIFTS, code) ? GIFTS[code] : undefined;
	if (!gift) return answer(Result.INVALID_TICKET);
	// Checked before the kind, since a used code also shares its own kind and would otherwise be
	// answered with `UNIQUE`.
	if (used.includes(code)) return answer(Result.USED_TICKET);
	// After SANGUO, TAOYUAN is refused because both are "welcome", while CHIBI stays open from
	// level 60.
	if (used.some((other) => GIFTS[other]?.kind === gift.kind))
		return answer(Result.UNIQUE);
	if (role.level < gift.level) return answer(Result.LEVELLIMIT_TICKET);
	// Reached after all the checks, so a code refused for the level can be tried again later.
	used.push(code);
	for (const field of FIELDS)
		role.gain({ type: KINDS[field], num: gift.goods[field] ?? 0 });
	return answer(Result.RIGHT_TICKET, gift.goods);
});

function answer(retType: Result, goods: Gift["goods"] = {}) {
	const amounts = FIELDS.map((field) => [field, goods[field] ?? 0]);
	return reply(P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY, {
		retType,
		...(Object.fromEntries(amounts) as Record<Field, number>),
	});
}
