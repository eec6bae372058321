/*
 * Three windows about one skill: a comparison with the next level, a reason why it can't be
 * raised, and the raising itself. The last builds on the comparison and adds materials and a
 * button. The functions below the classes find the skill in the role's cache by troop and
 * position, so a payment rests on the present state and not on the object that the window was
 * opened with.
 */
import type { CommandSkillData } from "#cache/command/CommandSkillData";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { onGoodsChange } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { materialPrice } from "#modules/command/materials";
import { StockCell } from "#modules/general/StockCell";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { isOwnMaterial } from "#rules/troopRules";
import { lang } from "#static_data/lang";
import { canPay } from "#utils/price";
import { type PaidAction, spend } from "#utils/spend";
import { CommandSkillItem } from "./CommandSkillItem";

/** A troop's skill, and its next level if there is one. */
export class CommandCurSkillPopView extends PopView {
	override init(skill: CommandSkillData, next?: CommandSkillData): void {
		this.node.part("bg/body/now", CommandSkillItem).show(skill);
		// Given the current skill as `before`, the item highlights the numbers that change: where
		// 12% becomes 15%, the 15% stands out. Without a next level the item is hidden.
		this.node.part("bg/body/next", CommandSkillItem).show(next, skill);
	}
}

/** A skill that can't be raised, and why not. */
export class CommandNextSkillPopView extends PopView {
	override init(skill: CommandSkillData, condition: string): void {
		this.node.part("bg/body/now", CommandSkillItem).show(skill);
		this.node.part("bg/body/condition", Label).text = condition;
	}
}

/** Raises a skill by one level for five materials. */
export class CommandSkillUpgradePopView extends CommandCurSkillPopView {
	override init(skill: CommandSkillData, next: CommandSkillData): void {
		super.init(skill, next);
		// The cost is taken from the next level's data, as `nextLevelOf` does too, so the
		// materials shown match those that are charged.
		const price = priceOf(next);
		const cells = this.node.need("bg/body/materials").all(StockCell);
		// A part of the price that has no cell is passed over here, but `canPay` below still
		// counts it.
		for (const [i, goods] of price.entries()) {
			const cell = cells[i];
			if (!cell) continue;
			cell.show(goods);
			cell.node.need("own").active = isOwnMaterial(
				skill.troop,
				goods.ident ?? 0,
			);
		}
		const button = this.node.part("bg/body/btnUpgrade", PushButton);
		// Called once by hand for the first state, then again whenever goods change.
		const light = () => {
			button.isReady = canPay(price);
		};
		onGoodsChange(this, light);
		light();
		// `spend` gets a function and not a finished action, so the check and the price are worked
		// out when it is called.
		button.onClick(() => spend(() => nextLevelOf(skill)));
		endWithout(
			this,
			() => isPresent(skill),
			EventEnum.COMMAND_UPDATE_INFO_UI_EVENT,
		);
	}
}

/**
 * The refusal is written after the spread, so it replaces one that `materialPrice` may have set.
 */
const priceOf = ({ cost }: CommandSkillData) =>
	cost.map((part) => ({
		...materialPrice(part),
		refusal: lang("etched.zhuzao.text11"),
	}));

/** Whether the skill still has this level. */
function isPresent({ soldierId, pos, skillLvl }: CommandSkillData): boolean {
	// A missing troop or an empty position gives `undefined`, which equals no level, so the answer
	// is false.
	const troop = app.role.command.soldiersMap.get(soldierId);
	const present = troop?.skillsArray.find((one) => one.pos === pos);
	return present?.skillLvl === skillLvl;
}

/** Nothing once the skill has risen: the level after it takes other materials. */
function nextLevelOf(skill: CommandSkillData): PaidAction | null {
	const { soldierId: soldier_id, pos } = skill;
	const troop = app.role.command.soldiersMap.get(soldier_id);
	if (!troop || !isPresent(skill)) return null;
	// The target joins troop and position, as in "7/2", so that two skills of one troop stay
	// distinct.
	return {
		price: priceOf(troop.getNextSkillInfo(skill)),
		question: lang("command.tip18", skill.skillJson?.name ?? ""),
		target: `${soldier_id}/${pos}`,
		run: () =>
			send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP, {
				soldier_id,
				pos,
			}),
	};
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMAND_CUR_SKILL_VIEW]: CommandCurSkillPopView;
		[V.COMMAND_NEXT_SKILL_VIEW]: CommandNextSkillPopView;
		[V.COMMAND_SKILL_UPGRADE_VIEW]: CommandSkillUpgradePopView;
	}
}
