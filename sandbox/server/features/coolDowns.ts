import { CDTimeEnum } from "#core/enum/GameEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import type { MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { COOL_DOWN_KINDS } from "#rules/coolDownRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { secondsUntil } from "../gameTime";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { discounted } from "./activities/discounts";

type List = typeof P.S_2_C_CHAR_TIMELIST_INFO;
/** A cool-down of the role, named as the list of them names it. */
export type CoolDown = keyof MessageValues<List> & string;

/** The kind under which gold ends it, where gold can. */
const KINDS: Readonly<Record<CoolDown, number | undefined>> = {
	...COOL_DOWN_KINDS,
	world_res_gains_cd: undefined,
	plunder_cd_time: undefined,
	dare_chall_cd_time: undefined,
	plunder_war_cd_time: undefined,
	join_super_member_cd_time: undefined,
	rob_cd_time: undefined,
	be_robbed_cd_time: undefined,
	accelerate_cd_time: undefined,
	pirate_aggress_cd_time: undefined,
	pirate_aggress_fix_cd_time: undefined,
};

/** What a role must wait for: marches, levies, harvests and the like. */
export const coolDowns = new Feature("cool-downs", {
	fresh: () => ({ ends: {} as Partial<Record<CoolDown, number>> }),
});

/** Seconds that are left, 0 when the role may act. */
export function waitOf(role: Role, name: CoolDown): number {
	return secondsUntil(coolDowns.of(role).ends[name]);
}

/** Makes the role wait. The client learns of it only when told: by the feature's own answer, or by `coolDownList`. */
export function startWait(role: Role, name: CoolDown, seconds: number): void {
	coolDowns.of(role).ends[name] = clock.serverUTCTime + seconds;
}

export function coolDownList(role: Role) {
	const names = Object.keys(KINDS) as CoolDown[];
	return reply(
		P.S_2_C_CHAR_TIMELIST_INFO,
		Object.fromEntries(
			names.map((name) => [name, waitOf(role, name)]),
		) as MessageValues<List>,
	);
}

/** Waits that another feature keeps, the build queues' for example, by kind. Gold ends them too. */
export const otherWaits = new Map<
	number,
	{
		left(role: Role, index: number): number;
		end(role: Role, index: number): void;
	}
>();

/** The discount that holds for ending each kind of wait. */
const DISCOUNTS: Readonly<Record<number, number>> = {
	[CDTimeEnum.BUILD]: DISCOUNT_TYPE.BUILD_TEAM_CD,
	[CDTimeEnum.MILITARY]: DISCOUNT_TYPE.MILITARY_CD,
	[CDTimeEnum.LOOKING_SOMEONE]: DISCOUNT_TYPE.CONFIDANT_FIND_CD,
};

/** Gold for which the role ends a wait of this kind with so many seconds left; 0 when gold can't. */
function priceOfWait(role: Role, kind: number, seconds: number): number {
	const minutes = table("Types").CDGold[0]?.Type[kind]?.value ?? 0;
	if (!minutes || seconds <= 0) return 0;
	const discount = DISCOUNTS[kind];
	const price = Math.ceil(seconds / (60 * minutes));
	return Math.max(
		1,
		discount === undefined ? price : discounted(role, price, discount),
	);
}

coolDowns.onArrival(coolDownList);

coolDowns.on(P.C_2_S_DELETE_CD_TIME, (role, { cd_type, index }) => {
	const wait = otherWaits.get(cd_type) ?? ownWait(cd_type);
	const num = wait ? priceOfWait(role, cd_type, wait.left(role, index)) : 0;
	const isPaid = num > 0 && role.pay({ type: Kind.GOLD, num });
	if (isPaid) wait?.end(role, index);
	return reply(P.S_2_C_DELETE_CD_TIME, {
		result: isPaid ? 0 : 1,
		cd_type,
		index,
	});
});

function ownWait(kind: number) {
	const names = Object.keys(KINDS) as CoolDown[];
	const name = names.find((one) => KINDS[one] === kind);
	return (
		name && {
			left: (role: Role) => waitOf(role, name),
			end: (role: Role) => startWait(role, name, 0),
		}
	);
}
