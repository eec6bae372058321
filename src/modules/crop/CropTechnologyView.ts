/*
 * Lists the guild's technologies, each with a button for coin and one for gold that open the
 * contribution dialog. Opening the tab asks for the technologies and for today's contributions and
 * draws at once what is held already. Later changes of technologies or goods run draw again, which
 * hands the rows over anew.
 */
import type { CropsTech } from "#cache/Crops";
import { CropsContiributeEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { keepAsking } from "#core/view/keepAsking";
import { listen, onGoodsChange, onRise } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { dailyCoinCap, TOP_GUILD_TECH } from "#rules/guildRules";
import { openView, warn } from "#utils/ui";
import { CropTechCard } from "./CropTechCard";
import { refusalOf } from "./contributionLimit";

const load = () => send(P.C_2_S_LOAD_CROPS_TECHNOLOGY, {});

/** The guild's technologies, which its members pay for. */
export class CropTechnologyView extends ViewBase {
	override onLoad(): void {
		const { MONEY, GOLD } = CropsContiributeEnum;
		this.list.onRow((row, tech) => {
			row.part("card", CropTechCard).show(tech);
			for (const [name, kind] of [
				["btnCoin", MONEY],
				["btnGold", GOLD],
			] as const) {
				const button = row.part(name, PushButton);
				// At the top level the button is switched off altogether. One that is merely not
				// ready still takes the tap, so that it can tell the reason.
				button.interactable = tech.tech_level < TOP_GUILD_TECH;
				button.isReady = !refusalOf(kind, tech);
				button.onClick(() => {
					// Worked out again at the tap, because the role's gold or today's coin may
					// have changed since the row was drawn.
					const refusal = refusalOf(kind, tech);
					if (refusal) warn(refusal);
					else openView(V.CROPS_CONTRIBUTE_VIEW, kind, tech);
				});
			}
		});
		listen(this, EventEnum.CROPS_TECHNOLOGY_UPDATE, () => this.draw());
		onRise(this, () => this.draw());
		keepAsking(this, load);
		onGoodsChange(this, () => this.draw());
	}

	override onEnable(): void {
		load();
		send(P.C_2_S_PER_DAY_CONTRIBUTE, {});
		this.draw();
	}

	private get list(): RecyclingList<CropsTech> {
		return this.node.part("body/panel/list", RecyclingList<CropsTech>);
	}

	private draw(): void {
		const { crops, level } = app.role;
		// Set even if the technologies are the same, since the rows' buttons also depend on the
		// role's gold and on the coin given today.
		this.list.setData(crops.technologies);
		this.node.part("body/today/facts/coin/value", Label).text =
			`${crops.preDayMoneyContribute}/${dailyCoinCap(level)}`;
		this.node.part("body/today/facts/gold/value", Label).text =
			crops.preDayGoldContribute;
	}
}
