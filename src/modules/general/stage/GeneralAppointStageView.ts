/*
 * Shows the appointment stage and lets the player raise its level. Everything is drawn from the
 * stage held in app.role.general: the server's answers and changes of the generals lead to draw,
 * which fills the level box, the top generals, the attributes and the position lists. The raise
 * button goes through nextLevel, which checks the conditions and builds the paid action. The same
 * check, whyNoRaise, decides how the button looks, so the two agree on the conditions.
 */
import type { Stage } from "#cache/general/stage";
import { GoodsLine } from "#core/common/GoodsLine";
import { ColorConfig } from "#core/config/ColorConfig";
import { GeneralAppointStageEnum } from "#core/enum/GeneralEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import {
	onGeneralsChange,
	receive,
	tellOutcome,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import {
	type AttrData,
	GeneralAttrItem,
} from "#modules/general/info/GeneralAttrItem";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { TOP_STAGE_LEVEL } from "#rules/trainingRules";
import { lang } from "#static_data/lang";
import type { GoodsPrice } from "#utils/price";
import { qualityColor } from "#utils/qualityColor";
import { tellRefusal } from "#utils/refusal";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { GeneralAppointStageTopGeneralView } from "./GeneralAppointStageTopGeneralView";
import { PositionList } from "./PositionList";

/** The key of each attribute's title, and its field. The first is a quality. */
const ATTRIBUTES = [
	["generalAppoint.attr1", "quality"],
	["generalAppoint.attr2", "level"],
	["generalAppoint.attr3", "reincarnation_times"],
	["generalAppoint.attr4", "leader"],
	["generalAppoint.attr5", "attack"],
	["generalAppoint.attr6", "mental"],
	["generalAppoint.attr7", "tavern_soldiers"],
	["generalAppoint.attr8", "navl_lvl"],
] as const;

/**
 * Levels above the top one yield the top row. Asking for the level after the last therefore still
 * finds a row, and callers have to compare with TOP_STAGE_LEVEL themselves.
 */
const levelRow = (level: number) =>
	app.staticData.pointGeneralLvUp.getItemById(Math.min(level, TOP_STAGE_LEVEL));

/** What the step to this level takes. */
const priceOf = (level: number): GoodsPrice[] =>
	levelRow(level)?.Reward.map(({ costType, value }) => ({
		kind: costType,
		amount: value,
	})) ?? [];

/**
 * Asks for the stage. The answer is one of those that make the view draw itself.
 */
const load = () => send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {});

/** The appointment stage: its level, its top generals and its positions. */
export class GeneralAppointStageView extends ViewBase {
	private get panel() {
		return this.node.need("body/stage");
	}

	override onLoad(): void {
		const { panel } = this;
		panel
			.part("btnHelp", Button)
			.onClick(() => openView(V.GENERAL_POINT_EXPLAIN_VIEW));
		panel.part("inactive/tip", RichText).text =
			lang("generalAppoint.need1") +
			StringUtil.rich(lang("generalAppoint.need2"), ColorConfig.PURPLE) +
			lang("generalAppoint.need3");
		panel
			.part("inactive/btnActivate", Button)
			.onClick(() => warn(lang("generalAppoint.lackPurpleNum")));
		// These answers need no more than a redraw. The answer to an upgrade is handled apart,
		// because its ret decides whether the flash plays.
		for (const id of [
			P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY,
			P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP,
			P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN,
			P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD,
		] as const)
			receive(this, id, () => this.draw());
		receive(
			this,
			P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE,
			({ ret }) => {
				// Any other ret counts as a raise here. The redraw follows in both cases.
				if (ret !== GeneralAppointStageEnum.ITEM_NOT_ENOUGH)
					panel.part("flash", Flash).play();
				this.draw();
			},
		);
		tellOutcome(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, ({ ret }) => {
			if (ret === GeneralAppointStageEnum.ITEM_NOT_ENOUGH)
				tellRefusal("generalAppoint.upgrade.material.notEnough");
		});
		onGeneralsChange(this, () => this.draw());
		// The request goes out first, and the draw right after it uses a stage that is already
		// held. Without one, draw does nothing until the answer arrives.
		load();
		this.draw();
	}

	private draw(): void {
		const { stage } = app.role.general;
		if (!stage) return;
		const { panel } = this;
		// Level 0 is already active; only a negative level stands for a stage that is not
		// activated.
		const isActive = stage.stage_lvl >= 0;
		panel.need("inactive").active = !isActive;
		panel.need("active").active = isActive;
		if (isActive) this.drawLevel(stage);
		// The order of the heads in the panel is the pos of the base cells, counted from 0. A head
		// without a matching cell is drawn with id 0.
		for (const [i, top] of panel
			.all(GeneralAppointStageTopGeneralView)
			.entries())
			top.init(
				stage.base_general_cell.find(({ pos }) => pos === i)?.general_id ?? 0,
			);
		const { types } = app.staticData;
		// Quality is shown by its name and colour, while the other attributes appear as the plain
		// values of their fields.
		const quality = {
			val: types.getQualityName(stage.quality),
			val_color: qualityColor(stage.quality),
		};
		this.fill(
			"attributes",
			ATTRIBUTES.map(([title, field]) => [
				lang(title),
				field === "quality" ? quality : { val: stage[field] },
			]),
		);
		// Each list gets the positions of all kinds and picks out its own.
		for (const list of this.node.all(PositionList))
			list.show(stage.inherit_cell);
	}

	private drawLevel(stage: Stage): void {
		const { stage_lvl: level, pur_gen_num: purples } = stage;
		// At the top level both are the same row, because levelRow stops there. That is why isTop
		// is needed below to blank the price and change the text of the next level.
		const [now, next] = [levelRow(level), levelRow(level + 1)];
		if (!now || !next) return;
		const isTop = level >= TOP_STAGE_LEVEL;
		// Without a second argument the value counts as met and takes the colour of a gain.
		const value = (val: string, isMet = true) => ({
			val,
			val_color: isMet ? colors.gain : colors.shortage,
		});
		// The requirements come from the next row and the bonuses from the present one. With 3
		// purples where 5 are needed, the third line reads 3/5 in the colour of a shortage.
		this.fill("active/lines", [
			[lang("generalAppoint.allattack"), value(`+${now.effectAttack}%`)],
			[lang("generalAppoint.alldefense"), value(`+${now.effectDefense}%`)],
			[
				lang("generalAppoint.purpleNum"),
				value(`${purples}/${next.purpleNum}`, purples >= next.purpleNum),
			],
			[
				lang("generalAppoint.nextLv"),
				value(
					isTop
						? lang("horse.hint.text2")
						: lang("generalAppoint.nextLv1", next.cityLv),
					app.role.level >= next.cityLv,
				),
			],
		]);
		const box = this.panel.need("active");
		box.part("level", Label).text = `Lv${level}`;
		box.part("price", GoodsLine).showPrice(isTop ? [] : priceOf(level + 1));
		const button = box.part("btnRaise", PushButton);
		// Ready means that level and purples suffice; missing materials do not show here. The tap
		// goes through nextLevel, which checks again with the stage as it is by then.
		button.isReady = !whyNoRaise(stage);
		button.onClick(() => spend(nextLevel));
	}

	/**
	 * Pairs rows with items by their order in the panel. Rows beyond the last item are dropped,
	 * and items beyond the last row stay as they are.
	 */
	private fill(
		path: string,
		rows: readonly (readonly [string, AttrData])[],
	): void {
		const items = this.panel.need(path).all(GeneralAttrItem);
		for (const [i, [title, data]] of rows.entries()) {
			items[i]?.initItem(title);
			items[i]?.updateAttr(data);
		}
	}
}

/**
 * Has three outcomes: null without a stage, a text that says why the stage cannot rise, or the
 * action with its price.
 */
function nextLevel(): PaidAction | string | null {
	const { stage } = app.role.general;
	const reason = stage && whyNoRaise(stage);
	if (!stage || reason) return reason ?? null;
	const price = priceOf(stage.stage_lvl + 1);
	// Each cost becomes name*amount, and the question lists them with commas between.
	const costs = price.map(
		({ kind, amount }) =>
			`${app.staticData.types.getCostTypeAttrById(kind, "name")}*${amount}`,
	);
	return {
		price,
		isOnlyNamed: true,
		question: lang("generalAppoint.upgrade.material", costs.join(",")),
		target: stage.stage_lvl,
		run: () => send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, {}),
	};
}

/** Materials aside, which the server counts. */
function whyNoRaise({ stage_lvl, pur_gen_num }: Stage): string | undefined {
	// The order of the checks decides which reason is told when several apply: top level, then the
	// role's level, then the purples. The comparison with TOP_STAGE_LEVEL cannot be left to the
	// missing row, as levelRow still finds one above the top.
	const next = levelRow(stage_lvl + 1);
	if (!next || stage_lvl >= TOP_STAGE_LEVEL)
		return lang("point.general.stagle.new1");
	if (app.role.level < next.cityLv)
		return lang("generalAppoint.lackCityLv", next.cityLv);
	return pur_gen_num < next.purpleNum
		? lang("generalAppoint.lackPurpleNum")
		: undefined;
}
