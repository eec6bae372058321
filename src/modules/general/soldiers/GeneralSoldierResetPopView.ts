/*
 * Lets the player draw two new soldiers for a general, shows the present pair on the left and the
 * drawn one on the right, and asks the server to swap them. The buttons change none of the
 * general's data themselves: they send a request, and the server's answer or an event leads back
 * to draw(), which reads the ids from the shared general again. draw() ends in drawPrice(), which
 * also runs alone when only goods or the lock have changed. Answers that name another general
 * still redraw, but neither present soldiers nor replace the known skins.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { SoldierLock, TAKE_OVER } from "#cache/general/soldiers";
import { PayButton } from "#core/common/PayButton";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { GENERAL_SOLDIER } from "#core/enum/GeneralEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { sound } from "#engine/Sound";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Squad } from "#modules/battle/army/Squad";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { mayLockSoldier, rebuildPrice } from "#rules/generalRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { ask, type PaidAction } from "#utils/spend";
import { openView } from "#utils/ui";
import { descriptionOf, SoldierCard, soldierRow } from "./SoldierCard";
import { SoldierRates } from "./SoldierRates";

/** Draws another pair of soldiers for a general, which the player may take over. */
export class GeneralSoldierResetPopView extends PopView {
	private general!: GeneralData;
	/** Soldier skins that he has, so that only new ones are presented. */
	private skins = new Set<number>();
	/** The soldiers on the field. */
	private drilled: readonly number[] = [];

	override init(general: GeneralData): void {
		this.general = general;
		const { id: general_id } = general;
		const { frame } = this;
		// The button gets a function, not a finished action, so the lock, the free count and the
		// discount are read anew whenever it is called.
		frame.part("resetBtn", PayButton).offer(() => this.rebuild());
		frame
			.part("replaceBtn", Button)
			.onClick(() =>
				send(P.C_2_S_REBUILD_SOLDIER_RES, { general_id, op: TAKE_OVER }),
			);
		frame
			.part("btnSkin", Button)
			.onClick(() => openView(V.GENERAL_SKIN_LIST_VIEW, general));

		for (const news of [
			EventEnum.GENERAL_SOLDIER_SKIN_SEL_OR_UNSEL,
			// At midnight there are free ones again.
			EventEnum.GENERAL_LOAD_FINISHED,
		] as const)
			listen(this, news, () => this.draw());
		onGoodsChange(this, () => this.drawPrice());
		receive(this, P.S_2_C_REBUILD_SOLDIER_RES, () => this.draw());
		receive(this, P.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK, () =>
			this.drawPrice(),
		);
		// The drawing comes first, so the new pair already stands on the right when the views of
		// its skins open over it.
		receive(this, P.S_2_C_REBUILD_SOLDIER_IDS, (answer) => {
			this.draw();
			if (answer.general_id === general_id) this.presentRebuilt();
		});
		// Until this answer comes the set is empty, and every skin that is drawn would count as
		// new.
		receive(this, P.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, (answer) => {
			if (answer.general_id === general_id) this.skins = new Set(answer.skins);
		});
		this.draw();
		send(P.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { general_id });
	}

	private get frame(): SceneNode {
		return this.node.need("bg");
	}

	private get pair(): number[] {
		return [this.general.soldier_id_1, this.general.soldier_id_2];
	}

	/**
	 * An id of 0 means that no soldier has been drawn for that place.
	 */
	private get rebuilt(): number[] {
		return [
			this.general.rebuild_soldier_id_1,
			this.general.rebuild_soldier_id_2,
		];
	}

	private draw(): void {
		const { frame, pair, rebuilt } = this;
		// Both places must be filled; a pair with one id at 0 is treated as no pair at all.
		const hasRebuilt = rebuilt.every(Boolean);
		// The pairs are compared place by place. With 11 and 12 in service, a drawn 11 and 12
		// offers nothing to take over, while 11 and 13 does, and so does 12 and 11.
		const isOnOffer = hasRebuilt && rebuilt.some((id, i) => id !== pair[i]);
		drawPair(frame.need("leftNode/pair"), pair);
		frame.need("rightNode/pair").active = hasRebuilt;
		frame.need("rightNode/empty").active = !hasRebuilt;
		if (hasRebuilt) drawPair(frame.need("rightNode/pair"), rebuilt);
		else this.drill(pair);
		frame.part("replaceBtn", PushButton).isReady = isOnOffer;
		this.drawPrice();
	}

	/** Until others come, the soldiers that he has stand on the field. */
	private drill(pair: readonly number[]): void {
		// The `pair` getter builds a new array on each call, so the ids are compared as text and
		// not the arrays themselves. Without this check every redraw would show both squads again.
		// The first call passes because `drilled` starts empty.
		if (pair.join() === this.drilled.join()) return;
		this.drilled = pair;
		const field = this.frame.need("rightNode/empty");
		for (const [i, soldier] of pair.entries())
			field.part(`squad${i}`, Squad).show(soldier, BattleSideEnum.LEFT);
	}

	/**
	 * Draws the locks, the free count and the pay button, which all depend on the lock or the
	 * goods. The toggles' handlers hold the soldier and the lock state of this drawing, so they
	 * are given anew each time.
	 */
	private drawPrice(): void {
		const { frame, general } = this;
		const { vipLevel, level, general: cache } = app.role;
		frame.need("leftNode/lockTc").active = mayLockSoldier(vipLevel, level);
		for (const [i, soldier] of this.pair.entries()) {
			// The toggles are numbered from 1, the soldiers from 0: soldier 0 belongs to toggle1.
			const lock = frame.part(`leftNode/lockTc/toggle${i + 1}`, Toggle);
			const isLocked = soldier === general.lock_soldier_id;
			lock.isOn = isLocked;
			lock.onToggle(() => {
				// Only the server's answer moves it.
				lock.isOn = isLocked;
				// Unlocking is sent at once, while locking asks first. The function given to ask()
				// reads the lock from the general again, since it may have changed since the
				// drawing, and has nothing to ask if this soldier is locked by then.
				if (isLocked) this.setLock(soldier, SoldierLock.UNLOCKED);
				else
					ask(() =>
						general.lock_soldier_id === soldier
							? null
							: {
									question: lang("dialog.rebuild.text3"),
									target: soldier,
									run: () => this.setLock(soldier, SoldierLock.LOCKED),
								},
					);
			});
		}
		frame.part("free", Label).text =
			cache.isRebuildSoldierFree > 0
				? `免费次数 ${cache.isRebuildSoldierFree}`
				: "";
		frame.part("resetBtn", PayButton).refresh();
	}

	/**
	 * Only sends the wish. The toggles move when the lock answer arrives and drawPrice() runs
	 * again.
	 */
	private setLock(soldier_id: number, state: number): void {
		send(P.C_2_S_GENERAL_EXTRA_SET_SOLDIER_LOCK, {
			general_id: this.general.id,
			soldier_id,
			state,
		});
	}

	private rebuild(): PaidAction {
		const { isRebuildSoldierFree: free, rebuildSoldierNums: paid } =
			app.role.general;
		const { id: general_id, lock_soldier_id } = this.general;
		// A lock counts only while its soldier is in the present pair; the id of a soldier who has
		// left it does not affect the price.
		const isLocked = this.pair.includes(lock_soldier_id);
		const price = rebuildPrice(
			{ free, paid },
			isLocked,
			app.role.getDiscountById(DISCOUNT_TYPE.SOLDIER_REBUILD),
		);
		// The question for a free draw appears only without a lock. With a locked soldier the
		// player is told a price even while free draws remain.
		return {
			price,
			refusal: lang("dialog.rebuild.error1"),
			question:
				free > 0 && !isLocked
					? lang("dialog.rebuild.text1")
					: `${lang("dialog.rebuild.text2")}${StringUtil.goldstr(price)}\n${lang("notice.delcdtime2")}`,
			consumeTip: ConsumeTipEnum.SOLDIER_REBUILD,
			target: general_id,
			// Each one raises the price for all generals.
			family: "rebuilt soldiers",
			run: () => send(P.C_2_S_REBUILD_SOLDIER, { general_id }),
		};
	}

	/**
	 * Opens a view for each drawn skin that he did not have. Each is added to the set at once, so
	 * the same skin is not presented again by a later draw, nor twice within one pair. Ids without
	 * a row are passed over.
	 */
	private presentRebuilt(): void {
		sound.playEffect("18-Rebuild");
		for (const soldier of this.rebuilt.map(soldierRow)) {
			if (
				soldier?.isSkin !== GENERAL_SOLDIER.SOLDIER_SKIN ||
				this.skins.has(soldier.ident)
			)
				continue;
			this.skins.add(soldier.ident);
			openView(V.GENERAL_GET_SKIN_VIEW, soldier);
		}
	}
}

/** Shows two soldiers and describes the first, or the one whom the player has tapped. */
function drawPair(panel: SceneNode, pair: readonly number[]): void {
	for (const [i, soldier] of pair.map(soldierRow).entries()) {
		const toggle = panel.part(`soldier/${i}`, Toggle);
		toggle.node.ensure(SoldierCard).show(soldier);
		toggle.onToggle(() => {
			panel.part("desc", RichText).text = withKindMarked(
				descriptionOf(soldier),
			);
			panel.part("property", SoldierRates).show(soldier);
		});
	}
	// The description and the rates are filled in by the toggles' handlers, so one toggle is
	// checked last, when both handlers are set. Keeping the second if it is on preserves the
	// player's choice over a redraw.
	const second = panel.part("soldier/1", Toggle);
	(second.isOn ? second : panel.part("soldier/0", Toggle)).check();
}

/** A description begins with the soldier's kind in brackets. */
function withKindMarked(description: string): string {
	// "[Foot]Strong" splits into "[Foot" and "Strong"; the bracket is put back and coloured with
	// the kind. A text with no closing bracket, or with more than one, gives another number of
	// parts and stays as it is.
	const parts = description.split("]");
	return parts.length === 2
		? `${StringUtil.rich(`${parts[0]}]`, colors.gain)} ${parts[1]}`
		: description;
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_SOLDIER_RESET_VIEW]: GeneralSoldierResetPopView;
	}
}
