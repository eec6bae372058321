/*
 * Lets the player pick an amount of coin or gold for one technology and hands the payment to
 * spend. init has to run before onLoad, which reads the kind to lay out the dialog and the
 * technology to draw it. From then on draw works out the limit and the texts anew whenever the
 * amount, the technologies or the role's goods change.
 */
import type { CropsTech } from "#cache/Crops";
import { CropsContiributeEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { dailyCoinCap, POINTS_A_GOLD } from "#rules/guildRules";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { CropTechCard } from "./CropTechCard";
import { contributionLimit } from "./contributionLimit";

const COIN_STEP = 100;

/** Pays coin or gold into a guild technology. */
export class CropContributeView extends PopView {
	private kind!: CropsContiributeEnum;
	private opened!: CropsTech;

	override init(kind: CropsContiributeEnum, tech: CropsTech): void {
		this.kind = kind;
		this.opened = tech;
	}

	/** As far as it has come by now: others pay for it, too. */
	private get tech(): CropsTech {
		// Found by id on each reading, so that limit and progress follow the latest update. If the
		// role's list lacks it, the technology given to init serves instead.
		return (
			app.role.crops.technologies.find(
				({ tech_id }) => tech_id === this.opened.tech_id,
			) ?? this.opened
		);
	}

	override onLoad(): void {
		const { node, picker, isGold } = this;
		node.need("bg/body/amount/coinNode").active = !isGold;
		node.need("bg/body/amount/goldNode").active = isGold;
		node.need("bg/body/tip_lb").active = isGold;
		picker.step = isGold ? 1 : COIN_STEP;
		picker.onChange(() => this.draw());
		picker.leadToMost(node.part("bg/body/amount/max_btn", PushButton));
		node.part("bg/body/buttons", ConfirmRow).onConfirm(() => this.contribute());
		endWithout(
			this,
			() => app.role.crops.hasCrop,
			EventEnum.CROPS_PERSON_INFO_UPDATE,
		);
		listen(this, EventEnum.CROPS_TECHNOLOGY_UPDATE, () => this.draw());
		onGoodsChange(this, () => this.draw());
		this.draw();
	}

	private get isGold(): boolean {
		return this.kind === CropsContiributeEnum.GOLD;
	}

	private get picker(): NumberPicker {
		return this.node.part("bg/body/amount/number", NumberPicker);
	}

	private draw(): void {
		const { crops, level } = app.role;
		const { picker, node } = this;
		node.part("bg/body/card", CropTechCard).show(this.tech);
		// Worked out at each drawing, because the limit moves with what the role holds or has
		// given today and, for gold, with what others have paid into the technology.
		picker.max = contributionLimit(this.kind, this.tech);
		node.part("bg/body/buttons", ConfirmRow).confirm.isReady = picker.value > 0;
		// Coin is shown against its daily cap. Gold stands alone, since contributionLimit does not
		// count the gold given today.
		node.part("bg/body/contribute_lb/value", Label).text = this.isGold
			? crops.preDayGoldContribute
			: `${crops.preDayMoneyContribute}/${dailyCoinCap(level)}`;
		// With 150 points for each gold, as crop.test.ts expects, 3 gold announce 450 points. For
		// coin the text is set too, but onLoad has hidden its label.
		node.part("bg/body/tip_lb", RichText).text = lang(
			"legion.contribution.tip0",
			picker.value,
			picker.value * POINTS_A_GOLD,
		);
	}

	private contribute(): void {
		const { isGold } = this;
		const { tech_id, tech_level } = this.tech;
		// Read once, before spend, so that the price and the request carry the same amount even if
		// the picker changes before run is called.
		const contribute_cost = this.picker.value;
		// A button that is not ready still reports the tap, so zero has to be stopped here. The
		// dialog stays open for another try.
		if (!contribute_cost) {
			warn("本次没有捐献");
			return;
		}
		spend(() => ({
			price: {
				kind: isGold ? Kind.GOLD : Kind.COIN,
				amount: contribute_cost,
				refusal: lang(
					isGold ? "dialog.intensify.error8" : "dialog.general.error9",
				),
			},
			target: tech_id,
			run: () => {
				if (isGold) send(P.C_2_S_GOLD_CONTRIBUTE, { tech_id, contribute_cost });
				else send(P.C_2_S_CONTRIBUTE, { tech_id, tech_level, contribute_cost });
				// The answer tells only how far the technology has come.
				send(P.C_2_S_PER_DAY_CONTRIBUTE, {});
				// Closes as soon as the requests are out; the new state reaches the tabs through
				// their own events.
				this.disposeSelf();
			},
		}));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CROPS_CONTRIBUTE_VIEW]: CropContributeView;
	}
}
