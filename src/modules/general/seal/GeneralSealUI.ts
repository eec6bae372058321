/*
 * Shows the positions with the seals worn in them and the sum of their effects, and sends the
 * requests that fill, empty or open positions. The actions leave the medal cache alone: the server
 * answers, `EQUIP_MEDAL_UPDATE` follows and `draw` reads the cache again. The view counts
 * positions from 0 but a seal's `pos` counts them from 1, so `wornAt`, `choose` and `wearAll` each
 * add 1.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { nextSealPosition, type SealEffect, SPARE } from "#rules/sealRules";
import { lang } from "#static_data/lang";
import { type PaidAction, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { GeneralSealItem } from "./GeneralSealItem";
import { longFact, sealLook } from "./sealLooks";

/** The positions in which the role wears its seals, and what these give together. */
export class GeneralSealUI extends ViewBase {
	override onLoad(): void {
		for (const [pos, node] of this.positions.entries())
			node.ensure(Button).onClick(() => this.choose(pos));
		this.node.part("body/sum/btnWearAll", Button).onClick(() => this.wearAll());
		this.node
			.part("body/sum/btnTakeOffAll", Button)
			.onClick(() => this.takeOffAll());
		this.node
			.part("body/sum/btnIntensify", Button)
			.onClick(() => openView(V.GENERAL_SEAL_INTENSIFY_VIEW));
		listen(this, EventEnum.EQUIP_MEDAL_UPDATE, () => this.draw());
		this.draw();
		// The progress of the conditions has moved on since the log-in.
		send(P.C_2_S_MEDAL_INFO, {});
	}

	private get positions(): readonly SceneNode[] {
		return this.node.need("body/positions").nodes;
	}

	private draw(): void {
		for (const [pos, node] of this.positions.entries())
			node.get(GeneralSealItem)?.initItem(wornAt(pos), pos);
		const sums = new Map<string, SealEffect>();
		for (const { medalId, level } of worn())
			for (const effect of sealLook(medalId, level).effects) {
				// Effects are added up only if type and tech both agree. Two of type 3 without a
				// tech, worth 5 and 7, become one of 12, while type 3 with a tech keeps a line of
				// its own.
				const key = `${effect.effectType} ${effect.techId ?? ""}`;
				// The sum goes into a copy, so the effects that `sealLook` returned are not
				// changed.
				sums.set(key, {
					...effect,
					value: effect.value + (sums.get(key)?.value ?? 0),
				});
			}
		const effects = [...sums.values()].sort(
			(a, b) => a.effectType - b.effectType,
		);
		this.node.part("body/sum/facts", FactRows).show(effects.map(longFact));
		this.node.need("body/sum/empty").active = !effects.length;
		this.node.part("body/sum/stand/count", Label).text =
			`已佩戴 ${worn().length}/${app.role.medal.openPositions}`;
	}

	private choose(pos: number): void {
		// A tap on any locked position offers the next one in order, not the one tapped.
		if (pos >= app.role.medal.openPositions) {
			spend(nextPosition);
			return;
		}
		// Set before the list opens, as that sends this number when a seal is put on.
		app.role.general.selectSealPos = pos + 1;
		openView(V.GENERAL_SEAL_LIST_VIEW, wornAt(pos));
	}

	/** Fills the empty positions, with the highest seals first. */
	private wearAll(): void {
		const { seals, openPositions } = app.role.medal;
		// Only seals that are owned but not worn. A missing level counts as 0, and among equal
		// levels the larger id goes first.
		const spare = seals
			.filter(({ pos }) => pos === SPARE)
			.sort((a, b) => (b.level ?? 0) - (a.level ?? 0) || b.medalId - a.medalId);
		const empty = [...Array(openPositions).keys()].filter(
			(pos) => !wornAt(pos),
		);
		// Pairs both lists by index. With places 2 and 4 empty and one spare seal, the seal goes
		// to place 2, sent as `pos` 3, and place 4 drops out through the empty array.
		const moves = empty.flatMap((pos, i) =>
			spare[i] ? { medalId: spare[i].medalId, pos: pos + 1 } : [],
		);
		// The refusal matters only without moves: either nothing is spare or no place is empty.
		this.move(moves, empty.length ? "没有可佩戴的兵符" : "兵符位已满");
	}

	private takeOffAll(): void {
		this.move(
			worn().map(({ medalId }) => ({ medalId, pos: SPARE })),
			"尚未佩戴兵符",
		);
	}

	private move(
		moves: readonly { medalId: number; pos: number }[],
		refusal: string,
	): void {
		if (!moves.length) {
			warn(refusal);
			return;
		}
		for (const move of moves) send(P.C_2_S_MEDAL_HANDLE, move);
	}
}

/**
 * Gives `null` if there are no further terms, a text if the role's level is too low, else the
 * purchase. With 3 positions open the terms are looked up by 3, and the text names the 4th.
 */
function nextPosition(): PaidAction | string | null {
	const open = app.role.medal.openPositions;
	const terms = nextSealPosition(open);
	if (!terms) return null;
	if (app.role.level < terms.level)
		return lang("dialog.medal.text16_1", open + 1, terms.level);
	return {
		price: terms.gold,
		refusal: lang("seal.text.gold", terms.gold),
		question: `${lang("dialog.medal.text13")}${terms.gold}${lang("tower.enter.notice13")}\n${lang("wifeandson.needcoins2")}`,
		run: () => send(P.C_2_S_BUY_MEDAL_POS, {}),
	};
}

const worn = () => app.role.medal.seals.filter(({ pos }) => pos > SPARE);
const wornAt = (place: number) => worn().find(({ pos }) => pos === place + 1);
