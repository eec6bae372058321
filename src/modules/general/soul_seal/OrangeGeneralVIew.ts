/*
 * Holds the list of seals and shows the picked one, with its state on the left and its gains and
 * skill on the right. Events about generals and seals lead to `fill`, which rebuilds the list and
 * keeps the pick; drawing happens only through the list's selection handler. A level gained also
 * sets off `celebrate`.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { Flash } from "#core/look/Flash";
import { PickList } from "#core/look/PickList";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { toastStepGains } from "#modules/general/stepGains";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { SoulSealData } from "#static_data/SoulSealData";
import { OrangeGeneralInfoLeftPanel } from "./OrangeGeneralInfoLeftPanel";
import { drawOwnSkill, drawSoulSealGains } from "./soulSealLooks";

/** The soul seals that the role can have: each is woken, raised and worn here. */
export class OrangeGeneralVIew extends ViewBase {
	override onLoad(): void {
		// Set before the first `fill`, so that the first selection is not missed.
		this.list.onSelect(() => this.draw());
		for (const event of [
			EventEnum.GENERAL_INSIGHT_NET_BACK,
			EventEnum.SOUL_SEAL_EQUIP,
			EventEnum.GENERAL_UPDATE,
		] as const)
			listen(this, event, () => this.fill());
		receive(this, P.S_2_C_SOUL_SEAL_INFO, () => this.fill());
		// The list is refreshed first, because `celebrate` compares the seal with the present
		// pick.
		listen(this, EventEnum.SOUL_SEAL_LEVEL_UP, ({ soulSealId }) => {
			this.fill();
			this.celebrate(soulSealId);
		});
		send(P.C_2_S_EXCLUSIVE_WEAPON_MATERIAL, {});
		this.fill();
	}

	private get list() {
		return this.node.part("body/heads/list", PickList<SoulSealData>);
	}

	private fill(): void {
		const before = this.list.picked;
		// Copies carry whether the role has the seal's general, so the shared static data stays as
		// it is.
		const seals = app.staticData.soulSeal.mySoulSealMap.map((seal) =>
			seal.copy(!!app.role.soulSeal.getOrangeGeneral(seal.generalId)),
		);
		// Seals whose general the role has come first, the others keep their order behind them.
		// The pick is found again by ident, since the copies are new objects at each fill.
		this.list.show(
			seals.sort((a, b) => Number(b.hasGeneral) - Number(a.hasGeneral)),
			({ ident }) => ident === before?.ident,
		);
	}

	private draw(): void {
		const seal = this.list.picked;
		if (!seal) return;
		const right = this.node.need("body/right");
		this.node.part("body/left", OrangeGeneralInfoLeftPanel).show(seal);
		drawSoulSealGains(right, seal);
		drawOwnSkill(
			right.need("skill"),
			seal,
			app.role.soulSeal.getSoulSealRank(seal.ident),
		);
		right.part("desc", Label).text = seal.desc;
	}

	private celebrate(id: number): void {
		const { soulSeal } = app.role;
		const seal = app.staticData.soulSeal.getSoulSealById(id);
		// The flash belongs to the seal on show; a step of another seal must not play it.
		if (id === this.list.picked?.ident)
			this.node.part("body/left/stand/flash", Flash).play();
		// A seal at level 1 has just been woken, so no step gains are announced. For later steps
		// the level is lowered by 1, because the gains count levels from 0.
		if (seal && soulSeal.getSoulSealInfo(id)?.level !== 1)
			toastStepGains(
				app.staticData.soulSealAttrs,
				seal,
				soulSeal.getSoulSealRank(id),
				soulSeal.getSoulSealLevel(id) - 1,
			);
	}
}
