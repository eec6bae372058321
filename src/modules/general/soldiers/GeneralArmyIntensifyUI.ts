/*
 * Shows the reinforceable soldiers of one general in a list and, for the selected one, the chain
 * of his stages with the materials of one step. Two values drive the window: selected picks the
 * chain and the stage reached in it, and page picks the step whose price is shown. The server's
 * answer fills the list, which leads through select and turnTo to drawCosts. After a reinforcement
 * of this general the list is asked for again.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { reinforcedSoldiers } from "#cache/general/reinforcedSoldiers";
import { CommonTips } from "#core/common/CommonTips";
import { EventEnum } from "#core/enum/EventEnum";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { REWARD_GOODS_TYPE as Kind, SOLDIER_LEVEL } from "#core/enum/TypeEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { toast } from "#utils/ui";
import {
	canDo,
	GeneralArmyIntensifyCostItem,
	type MaterialCost,
	showSources,
} from "./GeneralArmyIntensifyCostItem";
import { descriptionOf, SoldierCard, soldierRow } from "./SoldierCard";
import { SoldierRates } from "./SoldierRates";

/** A soldier can be reinforced twice. */
const LAST_STAGE = 2;

/** Reinforces a general's soldiers of the top level, step by step along their chains. */
export class GeneralArmyIntensifyUI extends PopView {
	private general!: GeneralData;
	/** The soldier who is selected, or is to be once the list has come. */
	private selected = 0;
	/** The step whose materials are shown: 1 leads to the first reinforcement, 2 to the second. */
	private page = 1;

	override init(general: GeneralData): void {
		this.general = general;
		const { battle_soldier_id: fighting, id: general_id } = general;
		// A row with a connectSoldier stands for that soldier, so he is selected in its place; a
		// connectSoldier of 0 or a missing row leaves the fighting soldier's own id.
		this.selected = soldierRow(fighting)?.connectSoldier || fighting;
		this.list.onRow((row, id) => {
			row.ensure(SoldierCard).show(soldierRow(id));
			row.ensure(RowFrame).isChosen = id === this.selected;
			row.ensure(Button).onClick(() => this.select(id));
		});
		this.info.part("intensifyBtn", Button).onClick(() => this.reinforce());

		const load = () => send(P.C_2_S_REINFORCED_SOLDIER_INFO, { general_id });
		receive(this, P.S_2_C_REINFORCED_SOLDIER_INFO, (answer) => {
			if (answer.general_id === general_id)
				this.drawList(soldiersOf(general, answer.reinforced_soldiers));
		});
		receive(this, P.S_2_C_REINFORCED_SOLDIER, (answer) => {
			toast(lang("general.Reinforced.sucess"));
			if (answer.general_id !== general_id) return;
			// The player may have selected another soldier meanwhile.
			if (this.chain.includes(answer.current_soldier_id))
				this.select(answer.current_soldier_id);
			load();
		});
		listen(this, EventEnum.GENERAL_ARMY_INTENSIFY_ITEM_WAY_EVENT, () =>
			this.drawCosts(),
		);
		onGoodsChange(this, () => this.drawCosts());
		// Sent after the receivers are registered, so that the answer finds them.
		load();
	}

	private get list() {
		return this.node.part("bg/listNode/list", RecyclingList<number>);
	}

	private get info(): SceneNode {
		return this.node.need("bg/infoNode");
	}

	private get chain(): number[] {
		return app.staticData.reinforceSoldier.getAllSoldierId(this.selected);
	}

	/** How often the selected soldier has been reinforced. */
	private get stage(): number {
		// The place in the chain is the stage: in a chain of 10, 11, 12 a selected 11 gives 1. It
		// is derived each time, so it follows the selection by itself.
		return this.chain.indexOf(this.selected);
	}

	/** The materials of the shown step; none for a step that has been taken. */
	private get costs(): MaterialCost[] {
		// The materials of step 1 stand in the row of the soldier at place 0, those of step 2 at
		// place 1. At stage 1, page 1 is behind him and gives no costs, while page 2 reads the row
		// of chain[1].
		if (this.stage >= this.page) return [];
		const step = app.staticData.reinforceSoldier.getReinforcedByOriId(
			this.chain[this.page - 1] ?? 0,
		);
		return Object.values(step?.Item ?? {});
	}

	private drawList(soldiers: readonly number[]): void {
		// Taken before select changes the selection. Searching by the whole chain finds the
		// selected soldier again even if the list now holds him under the id of another stage.
		const { chain } = this;
		const place = soldiers.findIndex((id) => chain.includes(id));
		// findIndex gives -1 when nobody fits, and then the first row is taken. An empty list has
		// no soldier there, so nothing is selected.
		const index = Math.max(0, place);
		const soldier = soldiers[index];
		this.list.setData(soldiers);
		this.list.scrollToItem(index);
		if (soldier) this.select(soldier);
	}

	private select(soldier: number): void {
		this.selected = soldier;
		// The rows compare their id with selected when they are drawn, so the frame moves only
		// with a redraw.
		this.list.redraw();
		// Turns to the next open step: stage 0 shows page 1, stage 1 shows page 2, and stage 2
		// stays at page 2.
		this.turnTo(Math.min(LAST_STAGE, this.stage + 1));
	}

	private turnTo(page: number): void {
		const { info, stage } = this;
		const chain = this.chain.map(soldierRow);
		this.page = page;
		info.active = true;
		for (let step = 0; step <= LAST_STAGE; step++) {
			const soldier = chain[step];
			const card = info.need(`nodeSoldier${step}`);
			card.ensure(SoldierCard).show(soldier);
			card.ensure(RowFrame).isChosen = step === page;
			// Compares with the stage before; at step 0 chain[-1] is undefined, so there is none.
			card.part("rates", SoldierRates).show(soldier, chain[step - 1]);
			card.need("spOKTips").active = step > 0 && step <= stage;
			// No step leads to stage 0, so its card can't be turned to.
			if (step) card.ensure(Button).onClick(() => this.turnTo(step));
			card
				.need("iconSp")
				.ensure(CommonTips)
				.setFields({
					pfbFun: () => TIPS_PATH.SIMPLE,
					paramFun: () => [descriptionOf(soldier)],
				});
		}
		this.drawCosts();
	}

	private drawCosts(): void {
		const { info, costs, stage } = this;
		const isDone = stage === LAST_STAGE;
		// Only the step right after the stage can be taken: at stage 0, page 2 may be looked at,
		// but the button is off.
		const isNext = this.page === stage + 1;
		info
			.part("costLayout", RecyclingList)
			.of(GeneralArmyIntensifyCostItem)
			.setData(costs);
		info.need("lblTips").active = !isDone;
		info.need("spIntensifyOK").active = isDone;
		const button = info.part("intensifyBtn", PushButton);
		button.node.active = !isDone;
		button.interactable = isNext;
		button.isReady = costs.every(canDo);
	}

	private reinforce(): void {
		// Costs and soldier are taken at the press, so the question, the price and the request
		// agree even if the selection changes before the player answers.
		const { costs, selected: soldier_id } = this;
		const { id: general_id } = this.general;
		const materials = costs.map(({ name, num }) => `${name}*${num}`).join(",");
		const price = costs.map(({ ident, num }) => ({
			kind: Kind.MATERIAL,
			ident,
			amount: num,
		}));
		if (!costs.length) return;
		spend(() => {
			// Stocks are read when spend calls this, not at the press. The first material that
			// falls short opens its sources, and null takes the place of an offer.
			const short = costs.find((cost) => !canDo(cost));
			if (short) showSources(short);
			return short
				? null
				: {
						price,
						isOnlyNamed: true,
						question: lang("general.Reinforced.Notice", materials),
						target: soldier_id,
						run: () =>
							send(P.C_2_S_REINFORCED_SOLDIER, { general_id, soldier_id }),
					};
		});
	}
}

/** Every soldier of his kinds who can be reinforced, as far as he has come. */
function soldiersOf(general: GeneralData, reinforced: string): number[] {
	const present = reinforcedSoldiers(reinforced);
	// A set, since both soldiers can be of one type, whose soldiers would otherwise be listed
	// twice. Ids without a row drop out through the empty array.
	const kinds = new Set(
		[general.soldier_id_1, general.soldier_id_2]
			.flatMap((id) => soldierRow(id) ?? [])
			.filter(({ level }) => level >= SOLDIER_LEVEL.LVL_MAX)
			.map(({ type }) => type),
	);
	const { intensifySoldierMap } = app.staticData.soldier;
	// Starts from the ids in the static map and puts the soldier reached in place of each: if
	// present maps 10 to 11, the list holds 11.
	return [...kinds]
		.flatMap((kind) => [...(intensifySoldierMap.get(kind)?.keys() ?? [])])
		.map((id) => present.get(id) ?? id);
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_INTENSIFY_VIEW]: GeneralArmyIntensifyUI;
	}
}
