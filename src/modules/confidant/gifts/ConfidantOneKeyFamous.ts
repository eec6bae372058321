/*
 * Lets the player pick a treasure and a number of it, shows the gain, and gives them all in one
 * request after a question. Choosing in the list leads to propose, which sets the bounds of the
 * number and redraws the button and the gain. Confirming checks stock, level and number in turn
 * before it asks.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import type { FamousData } from "#cache/confidant/FamousData";
import { CommonConfig } from "#core/config/CommonConfig";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { onTaps, partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { ask, type FreeAction, whileOpen } from "#utils/spend";
import { warn } from "#utils/ui";
import { drawTreasure } from "./ConfidantFmousItem";
import { TreasureList } from "./TreasureList";

/** Treasures are for those who know him well. */
const isFamiliar = ({ dearLv }: ConfidantData) =>
	dearLv >= CommonConfig.CONFIDANT_BASE_LV;

/** As many as the role holds, but no more than bring her to the top level. */
function mostUseful(person: ConfidantData, gift: FamousData): number {
	const top = app.staticData.womanLevelJson.getWomanMaxLv();
	// What she already has counts against the need. With 30 gained and 100 and 120 still to fill,
	// 190 are needed; at 50 a piece that makes 4, or 3 if only 3 are held. At the top level the
	// result is 0.
	let needed = -person.dearExp;
	for (let level = person.dearLv + 1; level <= top; level++)
		needed += person.expLimit(level);
	return Math.max(0, Math.min(gift.count, Math.ceil(needed / gift.effectVal)));
}

/** Gives a beauty many treasures of one kind. */
export class ConfidantOneKeyFamous extends PopView {
	override init(
		first: FamousData,
		gifts: readonly FamousData[],
		person: ConfidantData,
	): void {
		const { node } = this;
		const list = partOf(node, "treasures", TreasureList);
		const dropDown = node.need("dropDown");
		const current = () => list.chosen ?? first;
		// Set before show and choose, so that the first choice already draws the proposal.
		list.onChoose((isNew) => {
			if (isNew) dropDown.active = false;
			this.propose(person, current(), isNew);
		});
		list.show(gifts, person.famousType);
		list.choose(first.ident);
		this.number.onChange(() => this.drawGain(current()));
		onTaps(node, {
			listBtn: () => {
				dropDown.active = !dropDown.active;
			},
		});
		partOf(node, "buttons", ConfirmRow)
			.onConfirm(() => this.ask(person, current()))
			.confirm.setFields({ isReady: isFamiliar(person) });
	}

	private get number(): NumberPicker {
		return partOf(this.node, "number", NumberPicker);
	}

	/** Of a newly chosen treasure, as many as help her. */
	private propose(
		person: ConfidantData,
		gift: FamousData,
		isNew: boolean,
	): void {
		const { number } = this;
		number.setBounds(1, mostUseful(person, gift));
		// A redraw of the same treasure, as when its count changes, leaves the number that the
		// player has set.
		if (isNew) number.value = number.max;
		const button = this.node.need("bg/body/kind/listBtn");
		drawTreasure(button, gift);
		button.part("held", Label).text = `拥有 ${gift.count}`;
		this.drawGain(gift);
	}

	private drawGain({ effectVal }: FamousData): void {
		partOf(this.node, "gain", Label).text =
			`亲密经验 +${effectVal * this.number.value}`;
	}

	private ask(person: ConfidantData, gift: FamousData): void {
		const { name } = gift;
		// Read once, so that the question and the gift name the same number.
		const num = this.number.value;
		if (gift.count <= 0) warn(`[${name}]${lang("gameAssist.new.err1")}`);
		else if (!isFamiliar(person)) warn(lang("wifeandson.lvlnotenough"));
		else if (!num) warn(lang("confidant.hint.text12"));
		else ask(whileOpen(this, () => this.giving(person, gift, num)));
	}

	private giving(
		{ id }: ConfidantData,
		{ ident, name, effectVal }: FamousData,
		num: number,
	): FreeAction {
		return {
			question: lang(
				"dialog.patrol.autopatrol.text6",
				num,
				name,
				effectVal * num,
			),
			target: id,
			// Runs only after the question is confirmed. Both gift windows close at once, without
			// waiting for the answer.
			run: () => {
				app.role.confidant.searches.sendConfidantTalk(id, ident, num);
				app.ui.hide(V.CONFIDANT_FAMOUS_PANEL);
				this.disposeSelf();
			},
		};
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CONFIDANT_ONE_KEY_FAMOUS]: ConfidantOneKeyFamous;
	}
}
