/*
 * Shows the lord's level, chosen strategy and free points above the strategy rows, and draws all
 * of it again whenever the strategy or the master's info changes.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { MajestySkillTypeEnum } from "#core/enum/RoleEnum";
import { FactRows } from "#core/look/FactRows";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { StrategyRoleAttrItem } from "./StrategyRoleAttrItem";

/** The strategies of the lord, of which one goes into battle with him. */
export class StrategyRoleAttrView extends ViewBase {
	override start(): void {
		this.draw();
		for (const event of [
			EventEnum.UPDATE_TAOLUE_SKILL,
			EventEnum.UPDATE_MASTER_ALL_INFO,
		] as const)
			listen(this, event, () => this.draw());
	}

	private draw(): void {
		const { master } = app.role;
		const { STRATEGY } = MajestySkillTypeEnum;
		const chosen = app.staticData.majestySkill.getMajestySkillInfoById(
			STRATEGY,
			master.taolueSkill,
		);
		// Before the master's info is there the points read 0.
		this.node.getBelow(FactRows)?.show([
			["统御等级", master.level],
			["出战策略", chosen?.content ?? "未选择"],
			["可用点数", master.masterInfo?.point_ary[STRATEGY] ?? 0],
		]);
		for (const [i, row] of this.node.all(StrategyRoleAttrItem).entries()) {
			// Must precede setTypeAndId, which already reads it.
			row.masterInfo = master.masterInfo;
			// Strategy ids start at 1, so the first row shows id 1; 0 means that none is chosen.
			row.setTypeAndId(STRATEGY, i + 1);
		}
	}
}
