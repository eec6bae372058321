/*
 * Runs the fights of a tower floor from entering to the last guard, and climbs on without closing.
 * A fight goes from moveTo() over the walk, the sound and the request to takeResult(), which calls
 * autoFight() for the next guard when one was won. The server decides each fight, while the field
 * merely shows it. isBusy keeps fights from overlapping, and the floor number lets work left over
 * from an earlier floor be dropped.
 */
import { MavoPath } from "#config/MavoPath";
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { GOLD_PAY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { listen, receiveOwn, tellOutcome } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RichText } from "#engine/RichText";
import { sound } from "#engine/Sound";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	INSPIRATION_MERIT,
	Inspiration,
	MOST_INSPIRATION,
} from "#rules/towerRules";
import { lang } from "#static_data/lang";
import { afterQuestions } from "#utils/runs";
import { ask, type PaidAction, spend } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";
import { floorTitle, withFloorFile } from "./floorFile";
import { TowerField } from "./TowerField";
import type { GuardTarget } from "./TowerGuardItem";
import { type GuardReport, TowerReportLine } from "./TowerReportLine";

const REPORTS_SHOWN = 6;
/** Seconds between the clash's sound and the request. */
const WIND_UP = 0.4;

/** A floor of the tower. It stays open from floor to floor. */
export class TowerFightView extends ViewBase {
	private floor = 0;
	/**
	 * Set on the first climb to a next floor and kept from then on; it makes the field put the
	 * hero right before the first guard.
	 */
	private isGoingOn = false;
	/**
	 * Guards beaten on this floor, which is also the place of the next one, since places count
	 * from 0.
	 */
	private beaten = 0;
	/**
	 * Lost fights on this floor, handed to the failure window.
	 */
	private failures = 0;
	private isInspiredFully = false;
	private reports: readonly GuardReport[] = [];
	/** From the hero's first step until the fight has been shown. */
	private isBusy = false;

	/**
	 * The answer's handler is registered before the request goes out. Any ret but 0 closes the
	 * view and has the tower info loaded again.
	 */
	override init(floor: number, isForce: number): void {
		receiveOwn(this, P.S_2_C_ENTER_TRIALS_TOWER, ({ ret }) => {
			if (ret === 0) this.drawGuards();
			// The last guard may have fallen while the player was outside.
			else this.exit(true);
		});
		this.enter(floor, isForce);
		sound.playBgm("shilianta.mp3");
	}

	override onLoad(): void {
		const { node } = this;
		fixSafeArea(node.need("body"));
		node.part("body/btn_exit", Button).onClick(() =>
			ask(() => ({
				question: lang("tower.enter.notice17"),
				run: () => this.exit(),
			})),
		);
		const { TOWER_INSPIRE } = GOLD_PAY_TYPE;
		const gold = app.staticData.types.getGoldPayValByType(TOWER_INSPIRE);
		// Both kinds of inspiration share their wiring. The gold price comes from the static data,
		// the merit price from the rules.
		for (const [name, type, kind, amount] of [
			["normal_praise", Inspiration.NORMAL, Kind.MILITARY, INSPIRATION_MERIT],
			["gold_praise", Inspiration.GOLD, Kind.GOLD, gold],
		] as const) {
			node
				.part(`body/report_bg/${name}`, Button)
				.onClick(() => spend(() => this.offerInspiration(type)));
			node
				.part(`body/report_bg/${name}_price`, GoodsLine)
				.showPrice({ kind, amount });
		}
		this.auto.onToggle(() => this.autoFight());
		this.prepareTips();

		// A climb that was broken off has begun anew.
		receiveOwn(this, P.S_2_C_TOWER_INSPIRE, ({ ret, atkVal, defVal }) => {
			if (ret === 0) this.drawInspiration(atkVal, defVal);
		});
		tellOutcome(P.S_2_C_TOWER_INSPIRE, ({ ret }) => {
			if (ret === 0) toast(lang("tower.enter.notice8"));
			else warn(lang("tower.enter.notice9"));
		});
		// The place is not taken from the answer but from beaten, which holds still while a fight
		// is under way.
		receiveOwn(this, P.S_2_C_ATTACK_TRIALS_TOWER_NPC, ({ ret, battleReport }) =>
			this.takeResult({
				place: this.beaten,
				isWon: ret === 0,
				reportId: battleReport,
			}),
		);
		receiveOwn(this, P.S_2_C_PASS_TRIALS_TOWER_LAYER, (record) =>
			openView(
				V.TOWER_FINISHED_VIEW,
				true,
				record,
				0,
				this.auto.isOn,
				this.floor,
			),
		);
		listen(this, EventEnum.TOWER_HERO_MOVE, (target) => this.moveTo(target));
		// The old floor is left before the next is entered, and isGoingOn must be set before the
		// answer draws the guards.
		listen(this, EventEnum.TOWER_ENTER_NEXT_FLOOR, ({ is_force }) => {
			send(P.C_2_S_LEAVE_TRIALS_TOWER, {});
			this.isGoingOn = true;
			this.enter(this.floor + 1, is_force);
		});
	}

	/** A lost connection closes the view; the server is told once the role is back. */
	override onDestroy(): void {
		// The view is gone by the time the role is back, so the listener is a plain function,
		// registered under the class instead of an instance.
		if (app.role.isRelogin)
			events.on(EventEnum.RELOGIN_SUCCESS, leaveLate, TowerFightView);
	}

	private get field(): TowerField {
		return this.node.part("body/fight", TowerField);
	}

	private get auto(): Toggle {
		return this.node.part("body/report_bg/auto_fight", Toggle);
	}

	/** The rules show while their button is held. */
	private prepareTips(): void {
		const tips = this.node.need("body/tooltip_bg");
		tips.part("text", RichText).text = lang("tower.tip1");
		for (const phase of ["start", "end", "cancel"] as const)
			this.node.need("body/btn_tips").onTouch(phase, () => {
				tips.active = phase === "start";
			});
	}

	/**
	 * Resets all that belongs to one floor before asking for it. With the field cleared there is
	 * no target, so switching on the automatic fight starts nothing until the guards are drawn.
	 */
	private enter(floor: number, isForce: number): void {
		this.floor = floor;
		this.beaten = 0;
		this.failures = 0;
		this.isBusy = false;
		this.field.clear();
		this.drawInspiration(0, 0);
		this.drawReports([]);
		this.node.part("body/title", Label).text = floorTitle(floor);
		sound.playEffect("27-Rush_tower.mp3");
		asWished(() =>
			send(P.C_2_S_ENTER_TRIALS_TOWER, { isForce, layerId: floor }),
		);
	}

	/** The last guard may also fall once the player has left. */
	private exit(mayHavePassed = this.isBusy): void {
		this.disposeSelf();
		send(P.C_2_S_LEAVE_TRIALS_TOWER, {});
		if (mayHavePassed) send(P.C_2_S_LOAD_TRIALS_TOWER_INFO, {});
		sound.playBgm("zhucheng.mp3");
	}

	private drawGuards(): void {
		withFloorFile(this, this.floor, (map) => {
			// Takes the five characters from index 6 to 10 as the picture's name:
			// "floor/Cave1.png" would give "cave1".
			const picture = map.background.slice(6, 11).toLowerCase();
			this.node.part("ground", Sprite).path =
				`${MavoPath.IMAGES_UI}tower/${picture}`;
			this.field.show(map, this.isGoingOn);
			// Comes after show(), which creates the targets that autoFight() looks up.
			this.autoFight();
		});
	}

	private drawInspiration(attack: number, defence: number): void {
		// The smaller value decides, so inspiration is still offered while either attack or
		// defence is below the maximum.
		this.isInspiredFully = Math.min(attack, defence) >= MOST_INSPIRATION;
		this.node
			.part("body/report_bg/attack_value", ProgressBar)
			.show(attack, MOST_INSPIRATION);
		this.node
			.part("body/report_bg/defense_value", ProgressBar)
			.show(defence, MOST_INSPIRATION);
	}

	private drawReports(reports: readonly GuardReport[]): void {
		// The newest report comes first, so a seventh pushes out the oldest.
		this.reports = reports.slice(0, REPORTS_SHOWN);
		this.node
			.part("body/report_bg/report_list", DataScrollList)
			.of(TowerReportLine)
			.setData(this.reports);
		this.node.need("body/report_bg/empty").active = !reports.length;
	}

	/** What it takes is for the server to decide. */
	private offerInspiration(inspireType: number): PaidAction | string {
		if (inspireType === Inspiration.GOLD && app.role.gold < 1)
			return lang("seatrade.nogold");
		if (this.isInspiredFully) return lang("tower.enter.notice10");
		return {
			target: `inspiring ${inspireType}`,
			run: () => send(P.C_2_S_TOWER_INSPIRE, { inspireType }),
		};
	}

	private autoFight(): void {
		// The target and the toggle are read inside the callback, so they count as they are once
		// the questions are over. After the last guard targetAt() gives undefined, which ends the
		// chain.
		afterQuestions(() => {
			const target = this.field.targetAt(this.beaten);
			if (target && this.auto.isOn) this.moveTo(target);
		}, this);
	}

	/**
	 * Taps on a guard and the automatic fight both come through here, and a second call during a
	 * fight is ignored. The steps follow one another: the walk, the clash's sound, WIND_UP
	 * seconds, then the request.
	 */
	private moveTo(target: GuardTarget): void {
		if (this.isBusy) return;
		this.isBusy = true;
		const strike = () => {
			this.field.showFighting(true);
			// Without an answer the fight may still be won, so no other one begins until the player leaves.
			asWished(() =>
				send(P.C_2_S_ATTACK_TRIALS_TOWER_NPC, {
					layerId: this.floor,
					npcId: target.npc_ident,
				}),
			);
		};
		this.field.walkTo(target, () =>
			this.afterSound("40-Fight.mp3", () => this.scheduleOnce(strike, WIND_UP)),
		);
	}

	private takeResult(report: GuardReport): void {
		if (!report.isWon) {
			this.halt();
			this.drawReports([report, ...this.reports]);
			// The window gets the number of earlier failures, 0 for the first, and the count goes
			// up afterwards.
			openView(V.TOWER_FINISHED_FAIL_VIEW, false, null, this.failures++);
			return;
		}
		// Stays set until the blast has sounded, so no new walk begins while the guard is still
		// falling.
		this.isBusy = true;
		this.afterSound("41-Bomb.mp3", () => {
			// beaten and isBusy must change before autoFight(), or it would aim at the fallen
			// guard or be turned away by moveTo(). A win at place 2 makes beaten 3, and the fourth
			// guard is next.
			this.beaten = report.place + 1;
			this.isBusy = false;
			this.field.showFighting(false);
			this.field.beat(report.place);
			this.drawReports([report, ...this.reports]);
			this.autoFight();
		});
	}

	/** The guard still stands, and waits for the player. */
	private halt(): void {
		this.isBusy = false;
		// Without this the next autoFight() would send the hero straight back to the guard who
		// beat him.
		this.auto.isOn = false;
		this.field.showFighting(false);
	}

	/** The job is dropped when the floor is left meanwhile. */
	private afterSound(name: string, job: () => void): void {
		// Remembered when the sound starts, for this.floor may have moved on by the time it ends.
		const { floor } = this;
		sound.playEffect(name, () => {
			if (this.isValid && this.floor === floor) job();
		});
	}
}

function leaveLate(): void {
	// Takes the listener off again, so a later relogin does not send another leave.
	events.offTarget(TowerFightView);
	send(P.C_2_S_LEAVE_TRIALS_TOWER, {});
}

declare module "#core/view/Views" {
	// Ties the view's key to its class, so code that names the key gets this type.
	interface Views {
		[V.TOWER_FIGHT_VIEW]: TowerFightView;
	}
}
