import type { CommandSkillData } from "#cache/command/CommandSkillData";
import type { ViewModule } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { materialPrice } from "#modules/command/materials";
import { StockCell } from "#modules/general/StockCell";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { canPay, spend } from "#utils/spend";
import { isOwnMaterial } from "#utils/troopRules";
import { CommandSkillItem } from "./CommandSkillItem";

/** A troop's skill, and its next level if there is one. */
export class CommandCurSkillPopView extends PopView {
	override init(skill: CommandSkillData, next?: CommandSkillData): void {
		this.node.part("bg/body/now", CommandSkillItem).show(skill);
		this.node.part("bg/body/next", CommandSkillItem).show(next);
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
	private readonly request = new SingleRequest(this);

	override init(skill: CommandSkillData, next: CommandSkillData): void {
		super.init(skill, next);
		const { soldierId: soldier_id, pos } = skill;
		const refusal = lang("etched.zhuzao.text11");
		const price = next.cost.map((part) => ({
			...materialPrice(part),
			refusal,
		}));
		const cells = this.node.need("bg/body/materials").all(StockCell);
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
		const raise = () =>
			send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP, {
				soldier_id,
				pos,
			});
		button.kind = canPay(price) ? "gilt" : "clay";
		button.onClick(() =>
			spend({
				price,
				question: lang("command.tip18", skill.skillJson?.name ?? ""),
				run: () => this.request.run(raise),
			}),
		);
	}

	override onLoad(): void {
		receive(this, P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP, () =>
			this.disposeSelf(),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.COMMAND_CUR_SKILL_VIEW]: CommandCurSkillPopView;
		[ViewModule.COMMAND_NEXT_SKILL_VIEW]: CommandNextSkillPopView;
		[ViewModule.COMMAND_SKILL_UPGRADE_VIEW]: CommandSkillUpgradePopView;
	}
}
