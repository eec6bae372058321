import type { LegionTech } from "#cache/Legion";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Flash } from "#core/look/Flash";
import { keepAsking } from "#core/view/keepAsking";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { legionTechCost } from "#rules/seasonRules";
import { type PaidAction, spend } from "#utils/spend";
import { LegionTechItem } from "./LegionTechItem";

const load = () => send(P.C_2_S_NEWWORLD_LEGION_TECHNOLOGY_INFO, {});

/** The legion's technologies, which its members raise with their contribution. */
export class LegionTechnologyView extends ViewBase {
	override onLoad(): void {
		this.list.onRow((row, tech) => {
			row.ensure(LegionTechItem).initData(tech, app.role.legion.contribution);
			row
				.part("btn", Button)
				.onClick(() => spend(() => this.nextLevelOf(tech.tech_id)));
		});
		receive(
			this,
			P.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE,
			({ result, tech_id }) => {
				const row = this.list.rows.get(
					this.list.data.findIndex((tech) => tech.tech_id === tech_id),
				);
				if (result === 0) row?.part("flash", Flash).play();
			},
		);
		listen(this, EventEnum.NEW_WORLD_LEGION_INFO_UPDATE, () => this.draw());
		listen(this, EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, () => this.draw());
		keepAsking(this, load);
	}

	override onEnable(): void {
		load();
		this.draw();
	}

	private get list(): RecyclingList<LegionTech> {
		return this.node.part("body/list", RecyclingList<LegionTech>);
	}

	private nextLevelOf(tech_id: number): PaidAction {
		const row = app.staticData.tech.getItemById(tech_id);
		const { technologies } = app.role.legion;
		const level =
			technologies.find((tech) => tech.tech_id === tech_id)?.level ?? 0;
		return {
			price: {
				kind: Kind.RL_CONTRIBUTE,
				amount: row ? legionTechCost(row, level) : 0,
				owned: () => app.role.legion.contribution,
			},
			target: tech_id,
			reload: load,
			run: () => send(P.C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY, { tech_id }),
		};
	}

	private draw(): void {
		const known = app.role.legion.technologies.filter(({ tech_id }) =>
			app.staticData.tech.getItemById(tech_id),
		);
		this.list.setData(known);
		this.node.need("body/none").active = !app.role.legion.isInLegion;
	}
}
