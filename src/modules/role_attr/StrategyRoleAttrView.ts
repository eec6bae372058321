import { EventEnum } from "#core/enum/EventEnum";
import { MajestySkillTypeEnum } from "#core/enum/RoleEnum";
import { listen } from "#core/view/hear";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { Protocol } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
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
		send(Protocol.C_2_S_MASTER_LOAD_ALL_INFO, {});
	}

	private draw(): void {
		for (const [i, row] of this.node.all(StrategyRoleAttrItem).entries()) {
			row.masterInfo = app.role.master.masterInfo;
			row.setTypeAndId(MajestySkillTypeEnum.STRATEGY, i + 1);
		}
	}
}
