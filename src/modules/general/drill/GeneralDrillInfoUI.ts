import type { GeneralData } from "#cache/general/GeneralData";
import { ON_LAND } from "#cache/general/training";
import { GeneralHead } from "#core/common/GeneralHead";
import { PayButton } from "#core/common/PayButton";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { SUDDEN_FLIGHT_TYPE as Flight } from "#core/enum/GeneralEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { DISCOUNT_TYPE, GOLD_PAY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RecyclingList } from "#engine/RecyclingList";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { GeneralAttrItem } from "#modules/general/info/GeneralAttrItem";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { drillSlotPrice, goldFlightPrice } from "#rules/trainingRules";
import { lang } from "#static_data/lang";
import { goodsOf } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView, toast } from "#utils/ui";
import { fly, meritPrice, unless, whyNoDrill, whyNoFlight } from "./drillRules";

/** By drill type, from 1. */
const TYPE_COLORS = ["#a4c7d9", "#48a5ed", "#3ab683", "#e73f5e", "#a750ff"];
const PRICE_COLOR = "#CFB53B";
/** So many slots are shown at least, the further ones locked. */
const SLOTS_SHOWN = 6;

const load = () => send(P.C_2_S_SCHOOL_FIELD_INFO, {});

/** Puts the selected general into drill, and raises his level at once. */
export class GeneralDrillInfoUI extends Component {
	private general?: GeneralData;

	override onLoad(): void {
		const { node } = this;
		node.part("btnAddSlot", Button).onClick(() => spend(nextSlot));
		node
			.part("btnHelp", Button)
			.onClick(() => openView(V.GENERAL_RAPID_DRILL_HELP_VIEW));
		onGeneralSelected(this, HEAD_MODULE_TYPE.GENERAL_DRILL, (general) => {
			this.general = general;
			this.draw();
		});
		listen(this, EventEnum.GENERAL_UPDATE, () => this.draw());
		// The free flights come and go with an activity.
		onGoodsChange(this, () => this.draw());
		receive(this, P.S_2_C_SCHOOL_FIELD_INFO, () => this.draw());
		for (const [id, key] of [
			[P.S_2_C_ADD_GENERAL_RES, "train.curmode1"],
			[P.S_2_C_OVER_GENERAL_RES, "train.endtrain"],
			[P.S_2_C_ADD_TRAINSOLT_RES, "train.addslot.success"],
		] as const)
			receive(this, id, ({ res }) => {
				if (res === 0) toast(lang(key));
				this.draw();
			});
		receive(this, P.S_2_C_SUDDLEN_RES, ({ general_id }) => {
			sound.playEffect("20-Reincarnation");
			if (general_id === this.general?.id) node.part("flash", Flash).play();
			this.draw();
		});
	}

	/** Another tab may have dismissed a general who was in drill. */
	override onEnable(): void {
		load();
	}

	private draw(): void {
		const { general, node } = this;
		if (!general) return;
		const cache = app.role.general;
		const type = cache.getPatternType();
		const { name = "", effect = 0 } =
			app.staticData.types.getTrainingIntensityById(type) ?? {};
		node.part("reincarnations", GeneralAttrItem).updateAttr({
			val: `${general.reincarnation_times}/${cache.getMaxReincarnationTime()}`,
		});
		node.part("type", GeneralAttrItem).updateAttr({
			val: `${name}(${Math.round(effect * CommonConfig.PERCENT_COUNT)}%)`,
			val_color: TYPE_COLORS[type - 1],
		});
		const needed = Formula.getGeneralUpgradeExp(general.level);
		node.part("exp", ProgressBar).progress = general.current_exp / needed;
		node.part("exp/label", Label).text = `${general.current_exp}/${needed}`;
		this.drawSlots();
		this.drawButtons(general);
	}

	private drawSlots(): void {
		const { trainNums, general } = app.role;
		const drilling = general.allGenerals.filter(({ isDrilling }) => isDrilling);
		this.node.part("slotCount", Label).text =
			`${general.usedDrillSlots}/${trainNums}`;
		const list = this.node.part("slots", RecyclingList<number>);
		list.onRow((row, slot) => {
			const head = row.part("head", GeneralHead);
			head.show(drilling[slot]);
			head.state = slot < trainNums ? "normal" : "locked";
		});
		list.setData([...Array(Math.max(trainNums, SLOTS_SHOWN)).keys()]);
	}

	private drawButtons(general: GeneralData): void {
		const { node } = this;
		const mayFly = !whyNoFlight(general);
		const drill = node.part("btnDrill", PushButton);
		drill.text = lang(general.isDrilling ? "train.endtrain" : "train.curmode1");
		drill.kind = general.isDrilling ? "patina" : "gilt";
		drill.isReady = general.isDrilling || !whyNoDrill(general);
		drill.onClick(() => this.toggleDrill(general));

		const rapid = node.part("btnRapid", PushButton);
		rapid.isReady = mayFly;
		rapid.onClick(() =>
			unless(whyNoFlight(general), () =>
				openView(V.GENERAL_RAPID_DRILL_VIEW, general),
			),
		);

		for (const [button, flight] of [
			[node.part("gold/button", PayButton), () => goldFlight(general)],
			[node.part("merit/button", PayButton), () => meritFlight(general)],
		] as const) {
			button.isReady = mayFly;
			button.offer(flight);
			button.node.need("free").active = !goodsOf(flight().price)[0]?.amount;
			button.onClick(() => spend(() => whyNoFlight(general) ?? flight()));
		}
	}

	private toggleDrill(general: GeneralData): void {
		const record = { general_id: general.id, style: ON_LAND };
		if (general.isDrilling) send(P.C_2_S_OVER_TRAIN_GENERAL, record);
		else
			unless(whyNoDrill(general), () => {
				if (send(P.C_2_S_ADD_TRAIN_GENERAL, record)) app.guide.doNextGuide(1);
			});
	}
}

const meritFlight = (general: GeneralData): PaidAction => ({
	price: meritPrice(general),
	target: general.id,
	run: () => {
		fly(general, Flight.GESTE);
		app.guide.doTimesNextGuide(general.level);
	},
});

function goldFlight(general: GeneralData): PaidAction {
	const price = goldFlightPrice(
		app.role.general.goldFlyTime,
		app.staticData.types.getGoldPayValByType(GOLD_PAY_TYPE.GOLD_BREAK_LIMIT),
		app.role.getDiscountById(DISCOUNT_TYPE.DRILL_GOLD),
	);
	return {
		price,
		refusal: lang("goldNotEnough"),
		question: lang("dialog.force.suddenfly.riben", price),
		target: general.id,
		consumeTip: ConsumeTipEnum.GOLD_SHOOT_OUT,
		// Each one raises the price for all generals.
		family: "flights for gold",
		run: () => fly(general, Flight.SILVER),
	};
}

function nextSlot(): PaidAction | string {
	const { trainNums, vipLevel } = app.role;
	const most =
		app.staticData.vipConfig.getVipConfigByLvl(vipLevel)?.trainingQueue;
	if (trainNums >= (most ?? 0)) return lang("general.drill.tip.1");
	const price = drillSlotPrice(trainNums);
	return {
		price,
		refusal: lang("train.auto.train.text4"),
		question: `${lang("train.addslot.add.text")}${StringUtil.rich(String(price), PRICE_COLOR)}${lang("dialog.challenge.text29")}\n${lang("notice.delcdtime2")}`,
		run: () => send(P.C_2_S_ADD_TRAIN_SOLT, { nums: 1 }),
	};
}
