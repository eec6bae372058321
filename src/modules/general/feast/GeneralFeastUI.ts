/*
 * Draws the feast tab for the general selected in the list and asks the server for the feasts that
 * raise his command level. Selecting a general, a change of goods and three server replies all
 * lead to the same full redraw. That redraw splits by command level: the food panel below
 * `SENIOR_FEAST_LEVEL`, the treasure panel from it on. Both kinds of feast go through `spend`,
 * which gets a function that works out the price instead of a finished price. Nothing here raises
 * the level itself; the tab only sends requests and draws what the cache holds.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { RolePower } from "#cache/role/RolePower";
import { GeneralHead } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ChangeRow } from "#core/look/ChangeRow";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { onTapAny } from "#core/view/lookup";
import { onGoodsChange, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { StockCell } from "#modules/general/StockCell";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { FEAST_FOODS, SENIOR_FEAST_LEVEL } from "#rules/trainingRules";
import { lang } from "#static_data/lang";
import { canPay } from "#utils/price";
import { type PaidAction, spend } from "#utils/spend";
import { openView } from "#utils/ui";
import { FINER_ABOVE, foodName, foodPrice, seniorCosts } from "./feastCosts";
import { showSeniorCosts } from "./GeneralFeastCostItem";

/**
 * The order matters: `drawSenior` pairs these values with the panel's rows by index, after the
 * soldiers.
 */
const ATTRIBUTES = [EFFECT_TYPE.LEADER, EFFECT_TYPE.ATTACK, EFFECT_TYPE.MENTAL];

/** What a command level adds: soldiers, then the three attributes. Nothing for a level that doesn't exist. */
function bonusesAt(level: number): string[] | undefined {
	const { armiesLevel, seniorArmiesLevel } = app.staticData;
	const row = armiesLevel.findItem(level);
	// A level without a senior row still counts as existing, and its attributes become "+0". Only
	// a missing row in `armiesLevel` gives undefined, which callers take as the end of the levels.
	const effects = seniorArmiesLevel.itemsJson.get(level)?.Effect;
	return (
		row &&
		[row.troop, ...ATTRIBUTES.map((type) => effects?.[type]?.value ?? 0)].map(
			(value) => `+${value}`,
		)
	);
}

/** The tab that raises a general's command level: with food at first, later with treasures. */
export class GeneralFeastUI extends ViewBase {
	private general?: GeneralData;

	private get panel() {
		return this.node.need("body/feast");
	}

	override onLoad(): void {
		const { panel } = this;
		const help = panel.need("help");
		onTapAny([panel.need("btnHelp"), help.need("btnClose")], () => {
			help.active = !help.active;
		});
		// The chosen food decides whether the feast button is ready, so another toggle needs a
		// redraw.
		panel.part("ordinary/foods", ToggleGroup).onChange(() => this.draw());
		onGeneralSelected(this, HEAD_MODULE_TYPE.GENERAL_FEAST, (general) =>
			this.select(general),
		);
		onGoodsChange(this, () => this.draw());
		receive(this, P.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, () => this.draw());
		receive(this, P.S_2_C_LOAD_REWARD_GENERAL_INFO, () => this.draw());
		// The flash plays only when the reply concerns the general on show, since another may have
		// been selected meanwhile. The redraw happens either way.
		receive(this, P.S_2_C_REWARD_GENERAL, ({ general_id }) => {
			if (general_id === this.general?.id)
				this.node.part("body/guest/flash", Flash).play();
			this.draw();
		});
	}

	override onEnable(): void {
		send(P.C_2_S_LOAD_REWARD_RESOURCE_INFO, {});
	}

	override onDestroy(): void {
		// No handler in this class recomputes the power after a feast, so it is done when the view
		// goes away.
		RolePower.instance.computeTotalPower();
	}

	private select(general: GeneralData): void {
		this.general = general;
		// Food progress matters only below the senior level and is requested while it is missing.
		// Until the reply comes, the draw below counts it as 0.
		if (!general.feast_data && general.countrol_level < SENIOR_FEAST_LEVEL)
			send(P.C_2_S_LOAD_REWARD_GENERAL_INFO, { general_id: general.id });
		this.draw();
	}

	private draw(): void {
		const { general, node, panel } = this;
		// Replies and goods changes can arrive before any general has been selected.
		if (!general) return;
		const level = general.countrol_level;
		const isSenior = level >= SENIOR_FEAST_LEVEL;
		node.part("body/guest/portrait", GeneralPortrait).show(general);
		node.part("body/guest/head", GeneralHead).show(general);
		node.part("body/guest/level", Label).text = lang(
			"general.handbook.text8",
			level,
		);
		panel.need("ordinary").active = !isSenior;
		panel.need("senior").active = isSenior;
		if (isSenior) this.drawSenior(general);
		else this.drawOrdinary(general);
	}

	private get food() {
		const { index } = this.panel.part("ordinary/foods", ToggleGroup);
		// The toggles stand in the order of `FEAST_FOODS`. An index outside it falls back to the
		// first food.
		return FEAST_FOODS[index] ?? FEAST_FOODS[0];
	}

	private drawOrdinary(general: GeneralData): void {
		const box = this.panel.need("ordinary");
		const level = general.countrol_level;
		const full = app.staticData.armiesLevel.getItemById(level)?.exp ?? 0;
		const exp = general.feast_data?.exp ?? 0;
		box.part("level", ChangeRow).show(level, level + 1);
		box
			.part("troop", ChangeRow)
			.show(bonusesAt(level)?.[0] ?? "", bonusesAt(level + 1)?.[0]);
		// A level without a row has `full` 0, and `full &&` then yields 0 instead of dividing by
		// zero. With 30 of 75 the bar stands at 0.4.
		box.part("exp", ProgressBar).progress = full && exp / full;
		box.part("exp/label", Label).text = `${exp}/${full}`;
		for (const food of FEAST_FOODS)
			box
				.part(`foods/food${food.type}`, StockCell)
				.show(foodPrice(general, food), { name: foodName(food) });
		const button = box.part("btnFeast", PushButton);
		// This governs only how the button looks ready; `holdOrdinary` checks the level again when
		// it is tapped.
		const isDue =
			level < app.role.level && canPay(foodPrice(general, this.food));
		button.isReady = isDue;
		button.onClick(() => this.holdOrdinary(general));
	}

	private holdOrdinary(general: GeneralData): void {
		// The food is fixed at the tap, while level and price are read inside the callback, when
		// `spend` calls it.
		const { food } = this;
		const { id: general_id } = general;
		spend(() => {
			// Returning a text instead of an action refuses the feast, and the player sees that
			// text as a toast.
			if (general.countrol_level >= app.role.level)
				return lang("general.feast.tip");
			const price = foodPrice(general, food);
			return {
				price,
				question: lang(
					"dialog.epiphqny.text31",
					`${foodName(food)}x${price.amount}`,
				),
				target: general_id,
				consumeTip: ConsumeTipEnum.ONE_KEY_REWARD,
				// The request names the food but no amount; the amount appears only in the price
				// and the question.
				run: () =>
					send(P.C_2_S_REWARD_GENERAL, { general_id, type: food.type }),
			};
		});
	}

	private drawSenior(general: GeneralData): void {
		const box = this.panel.need("senior");
		const level = general.countrol_level;
		const now = bonusesAt(level) ?? [];
		const next = bonusesAt(level + 1);
		// Rows are matched by index: soldiers first, then the attributes. At the last level there
		// is no `next`, so the current values stand on both sides.
		for (const [i, row] of box.all(ChangeRow).entries())
			row.show(now[i] ?? "", (next ?? now)[i]);
		box.part("caption", Label).text = lang(
			next ? "dialog.award.text4" : "general.feast.tip.1",
		);

		// Only the step from exactly 300 is barred here, and only while the role is below 300. A
		// general at 299 is not affected.
		const isBarred = level === FINER_ABOVE && app.role.level < FINER_ABOVE;
		const limit = app.staticData.seniorArmiesLevel.itemsJson.get(
			level + 1,
		)?.levelLimit;
		// At most one of three things shows: the notice of the last level, the offer, or the text
		// naming the level that is needed.
		box.need("full").active = !next;
		box.need("offer").active = !!next && !isBarred;
		box.part("needLevel", Label).text =
			next && isBarred ? lang("general.cost.title.2", limit ?? 0) : "";

		const costs = seniorCosts(general);
		showSeniorCosts(box.need("offer/costs"), costs);
		const button = box.part("offer/btnFeast", PushButton);
		button.isReady = canPay(costs);
		// `hold` carries no price. `seniorFeast` works it out when the feast is confirmed, so an
		// answer given late uses the level of that moment.
		button.onClick(() => {
			const tip = ConsumeTipEnum.ONE_KEY_REWARD_NEW;
			const hold = () => spend(() => seniorFeast(general));
			// True once the player has chosen not to be asked again; the feast then skips the
			// question.
			if (app.role.tipSetting.getResult(tip)) hold();
			else openView(V.GENERAL_FEAST_TIPS, general, hold, tip);
		});
	}
}

function seniorFeast(general: GeneralData): PaidAction | string {
	const { id: general_id, countrol_level } = general;
	// The level may have risen since the button was drawn, so the last level is checked here too.
	if (!bonusesAt(countrol_level + 1)) return lang("wifeandson.arrive100");
	return {
		price: seniorCosts(general),
		target: general_id,
		run: () => send(P.C_2_S_SENIOR_REWARD_GENERAL, { general_id, upLevel: 1 }),
	};
}
