import { CommonConfig } from "#core/config/CommonConfig";
import { isClosed } from "#core/config/closedScreens";
import {
	CampaignTypeEnum,
	AttackLogicEnum as Step,
} from "#core/enum/CampaignEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { ordersFor } from "#rules/campaignRules";
import { lang } from "#static_data/lang";
import { CommonLogic, orderQuestion } from "#utils/CommonLogic";
import { endOfCooldown } from "#utils/endOfCooldown";
import { ask, spend } from "#utils/spend";
import { openTab, warn } from "#utils/ui";

/** Goes on with the steps after the one that has stopped the chain. */
type Resume = () => void;

/** The checks before an attack. Each question resumes only the chain that asked it. */
export class AttackLogic {
	static readonly instance = new AttackLogic();

	/**
	 * Runs the checks from a step on, then the attack. False when a check has stopped it; the player's answer may
	 * still lead to the attack, once.
	 * Nothing reads the force flag: paid attacks are checked like all others.
	 */
	attacklogic(
		start: Step,
		_isForce = false,
		type: number = CampaignTypeEnum.NORMAL,
		attack?: () => void,
	): boolean {
		const checks: readonly (readonly [Step, (go: Resume) => boolean])[] = [
			[Step.CD, (go) => this.checkCD(type, go)],
			[Step.MILITARY_ORDER, (go) => this.checkMilitaryOrder(type, go)],
			[Step.NOT_ENOUGH_SOLDIER, (go) => this.checkNotEnoughSoldier(go)],
			[Step.FORMATION, (go) => this.checkFormation(go)],
			[Step.SOULSEAL, (go) => this.checkSoulSeal(go)],
		];
		for (const [index, [step, check]] of checks.entries()) {
			const next = checks[index + 1]?.[0] ?? Step.COPY_TYPE;
			const resume = () => this.attacklogic(next, false, type, attack);
			if (step >= start && !check(resume)) return false;
		}
		attack?.();
		return true;
	}

	/** Whether the role has the orders for one attack; offers more when not. */
	checkMilitaryOrder(type: number, resume?: Resume): boolean {
		if (hasOrders(type)) return true;
		// Whoever still confirms purchases also attacks again by himself.
		const bought = () => {
			if (app.role.tipSetting.getResult(ConsumeTipEnum.BUY_ARMY_TOKEN))
				resume?.();
		};
		CommonLogic.instance.buyOrder(
			bought,
			(price) => lang("lk.attack.error2") + orderQuestion(price),
		);
		return false;
	}

	private checkCD(type: number, resume: Resume): boolean {
		const { MILITARY } = CDTimeEnum;
		if (countdowns.getCDTime(MILITARY) <= 0) return true;
		// Without orders until tomorrow, the gold would bring nothing.
		if (!hasOrders(type) && !CommonLogic.instance.checkOrder()) return false;
		spend(() => {
			const end = endOfCooldown(MILITARY, DISCOUNT_TYPE.MILITARY_CD);
			if (typeof end === "string") return null;
			return {
				...end,
				title: null,
				askFirst: true,
				refusal: lang("playerinfo.buyorder.error2"),
				question: `${lang("lk.attack.error1")}${lang("notice.delcdtime1")}${end.price}${lang("gold")}${lang("notice.delcdtime2")}`,
				consumeTip: ConsumeTipEnum.COMBAT_COLD_DOWN,
				run: () => {
					end.run();
					resume();
				},
			};
		});
		return false;
	}

	private checkNotEnoughSoldier(resume: Resume): boolean {
		const { level, charInfo } = app.role;
		if (level < CommonConfig.SOLDIER_LIMIT_LEVEL) return true;
		if ((charInfo?.soldier_num ?? 0) >= 1) return true;
		ask(() => ({
			question: lang("lk.attack.error4"),
			confirmLabel: lang("goto.get.soldier"),
			cancelLabel: lang("bug.text4"),
			run: () => leaveFor(MOUDLE_TYPE.MOUDLE_TECHNOLOGY_CONSCRIPT),
			fail: resume,
		}));
		return false;
	}

	private checkFormation(resume: Resume): boolean {
		const { formation } = app.role;
		if (formation.getDefaultFormation()?.generals.size === 0) {
			warn(lang("battle.failed.text1"));
			return false;
		}
		if (formation.isFormationHaveItem()) return true;
		ask(() => ({
			question: lang("attacklogic.text1"),
			consumeTip: ConsumeTipEnum.CAMPAIGN_EQUIP,
			run: resume,
			fail: () => leaveFor(MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT),
		}));
		return false;
	}

	private checkSoulSeal(resume: Resume): boolean {
		if (app.role.soulSeal.isAllEquipSoulSeal()) return true;
		ask(() => ({
			question: lang("soulseal.txt.20141"),
			consumeTip: ConsumeTipEnum.SOUL_SEAL,
			run: resume,
			fail: () => leaveFor(MOUDLE_TYPE.MODULE_SOUL_SEAL),
		}));
		return false;
	}
}

const hasOrders = (type: number): boolean =>
	app.role.militaryOrder >= ordersFor(type);

/** The views before a fight would lie over the tab, so they close. */
function leaveFor(tab: number): void {
	if (!isClosed(tab)) {
		app.ui.hide(V.PRE_FIGHT_FORMATION_VIEW);
		app.ui.hide(V.PRE_FIGHT_VIEW);
	}
	openTab(tab);
}
