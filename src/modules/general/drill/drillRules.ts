import type { GeneralData } from "#cache/general/GeneralData";
import { ON_LAND } from "#cache/general/training";
import type { SUDDEN_FLIGHT_TYPE } from "#core/enum/GeneralEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { missingExp } from "#rules/trainingRules";
import { lang } from "#static_data/lang";
import type { GoodsPrice } from "#utils/price";
import { warn } from "#utils/ui";

/** The merit that raises him by so many levels at once. */
export function meritPrice(
	{ level, current_exp: exp }: GeneralData,
	levels = 1,
): GoodsPrice {
	const rate = Formula.getGeneralUpgradeExp(1) || 1;
	return {
		kind: Kind.MILITARY,
		amount: Math.trunc(missingExp({ level, exp }, levels, rate) / rate),
		refusal: lang("general.drill.tip.2"),
	};
}

/** Asks for a sudden flight. */
export function fly(
	{ id }: GeneralData,
	sfType: SUDDEN_FLIGHT_TYPE,
	level = 1,
): void {
	send(P.C_2_S_SUDDEN_FLIGHT, {
		general_id: id,
		style: ON_LAND,
		sfType,
		level,
	});
}

/** Why he can gain no level; nothing when he can. */
function hindrance({ id, level }: GeneralData): string | undefined {
	if (app.role.general.inheritCellGenerals.has(id))
		return lang("generalAppoint.error.train");
	return level >= app.role.level ? lang("error.train.error1") : undefined;
}

export const whyNoDrill = (general: GeneralData): string | undefined =>
	app.role.general.usedDrillSlots >= app.role.trainNums
		? lang("train.auto.train.text3")
		: hindrance(general);

export const whyNoFlight = (general: GeneralData): string | undefined =>
	general.isDrilling ? hindrance(general) : lang("error.train.error4");

/** Warns of the reason if there is one, and otherwise runs the job. */
export function unless(reason: string | undefined, job: () => void): void {
	if (reason) warn(reason);
	else job();
}
