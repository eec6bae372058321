/*
 * Draws a flag's current level beside the next one and offers the upgrade for cloth. The row of
 * the next level in the static data drives the whole panel: it gives both rates and the base cost,
 * and without it the "top" node takes the place of the offer. Nothing is kept between calls, so
 * show has to run again whenever the flag or the role's cloth changes.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { GoodsLine } from "#core/common/GoodsLine";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ChangeRow } from "#core/look/ChangeRow";
import { PushButton } from "#core/look/PushButton";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang, langById } from "#static_data/lang";
import { canPay } from "#utils/price";
import { spend } from "#utils/spend";

const TOP_LEVEL = 10;

/** Raises a flag for cloth, which may fail and even cost a level. */
export class FlagUpgradePanel extends Component {
	/** Without a flag the panel is hidden. */
	show(flag: EquipmentData | null): void {
		const { node } = this;
		node.active = flag !== null;
		if (!flag) return;
		const { level } = flag;
		// Rows are looked up by the level they lead to: a flag at 9 reads row 10, and one at 10
		// has no next row.
		const next =
			level < TOP_LEVEL
				? app.staticData.battleFlagUpgrade.findItem(level + 1)
				: undefined;
		node
			.part("level", ChangeRow)
			.titled(langById(46))
			.show(level, next ? level + 1 : "");
		node
			.part("attribute", ChangeRow)
			.titled(flag.effectName)
			.show(
				`+${flag.effectCurVal}`,
				next ? `+${flag.flagEffectAt(level + 1)}` : "",
			);
		this.drawRate("success", langById(1577), next?.successRate ?? 0);
		this.drawRate("injure", langById(1578), next?.injureRate ?? 0);
		node.need("top").active = !next;
		node.need("offer").active = next !== undefined;
		if (next) this.offer(flag, next.costCloth);
	}

	private drawRate(name: string, title: string, percent: number): void {
		const rate = this.node.need(name);
		rate.part("title", Label).text = `${title}${percent}%`;
		// The bar takes a fraction, so a rate of 45 is drawn as 0.45.
		rate.part("chance", ProgressBar).progress = percent / 100;
	}

	private offer({ dbId, battleFlag }: EquipmentData, cloth: number): void {
		const kind = app.staticData.types.getTypesByKeyAndIdent(
			"BattleFlag",
			battleFlag,
		);
		// The kind of flag scales the cost, rounded down: 25 cloth at a value of 1.5 makes 37. An
		// unknown kind pays the plain cost.
		const price = {
			kind: Kind.CLOTH,
			amount: Math.floor(cloth * (kind?.value ?? 1)),
		};
		this.node.part("offer/cost", GoodsLine).showPrice(price);
		const button = this.node.part("offer/btn_upgrade", PushButton);
		button.isReady = canPay(price);
		button.onClick(() =>
			spend(() => ({
				price,
				refusal: lang("dialog.intensify.text28"),
				target: dbId,
				run: () => send(P.C_2_S_BATTLE_FLAG_UPGRADE, { eqId: dbId }),
			})),
		);
	}
}
