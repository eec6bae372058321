/*
 * Carries the traffic of the ancient city between the client and the server. Requests that belong
 * to the chain of steps go through `ask` and so share one `SingleRequest`, while purchases from
 * merchants and guide lookups are sent directly. `regist` installs the handlers, which write the
 * answer into the shared `AncientCity` state first and emit an event afterwards, so listeners find
 * the new state. Some answers change the state silently, and others are just passed on as events.
 */
import type { AncientCity } from "#cache/AncientCity";
import type { Listen } from "#cache/Cache";
import {
	AncientBattleType,
	AncientExChangeType,
	AncientRewardType,
} from "#core/enum/AncientCityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { SingleRequest } from "#core/view/SingleRequest";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { LAST_LAYER, type Raise, type SweepKind } from "#rules/ancientRules";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

export type AncientReward = ReceivedRecord<
	typeof P.S_2_C_ANCIENT_CITY_GET_REWARD
>["rewards"][number];
export type AncientGuide = ReceivedRecord<
	typeof P.S_2_C_ANCIENT_CITY_LOOKUP_GUIDE
>["guides"][number];

/**
 * Sends the requests of the ancient city and turns the answers into state and
 * events. An exploration is a chain of steps; when the answer that leads on
 * doesn't come, `ON_ANCIENT_STALLED` is emitted.
 */
export class AncientCityMsg {
	private readonly step: SingleRequest;

	constructor(private readonly state: AncientCity) {
		// Runs when the awaited answer fails to come. `&&=` can clear the flag but not set it: at
		// layer 0 the exploration counts as not begun, at layer 3 it stays under way.
		this.step = new SingleRequest(state, () => {
			// Its first step may have been the one that was lost.
			state.isUnderWay &&= state.layer > 0;
			events.emit(EventEnum.ON_ANCIENT_STALLED);
		});
	}

	/** Runs what a tap asks for, unless a step is under way. */
	once(job: () => void): void {
		this.step.run(job);
	}

	/** Asks for the day's counters. It ends an exploration that was left. */
	enterReq(): void {
		this.ask(P.C_2_S_ANCIENT_CITY_ENTER, {});
	}

	sweepReq(city_id: number, type: SweepKind): void {
		// Set before the answer is known; a refused sweep clears it again in the handler of
		// `S_2_C_ANCIENT_CITY_SWEEP`.
		this.state.isUnderWay = true;
		this.ask(P.C_2_S_ANCIENT_CITY_SWEEP, { city_id, type });
	}

	enterSceneReq(city_id: number, layer: number): void {
		this.state.isUnderWay = true;
		this.ask(P.C_2_S_ANCIENT_CITY_ENTER_SCENE, { city_id, layer });
	}

	moveReq(flag = 0): void {
		this.ask(P.C_2_S_ANCIENT_CITY_MOVE, { flag });
	}

	detourReq(): void {
		this.ask(P.C_2_S_ANCIENT_CITY_DETOUR, { bribe: 0 });
	}

	/**
	 * The same request as `detourReq`, told apart by the `bribe` field alone.
	 */
	bribeReq(): void {
		this.ask(P.C_2_S_ANCIENT_CITY_DETOUR, { bribe: 1 });
	}

	attackNpcReq(): void {
		this.ask(P.C_2_S_ANCIENT_CITY_ATTACK, {});
	}

	escape(): void {
		this.ask(P.C_2_S_ANCIENT_CITY_ESCAPE, {});
	}

	quitReq(): void {
		this.ask(P.C_2_S_ANCIENT_CITY_QUIT_SCENE, {});
	}

	inspireReq(): void {
		this.ask(P.C_2_S_ANCIENT_CITY_INSPIRE, {});
	}

	repairReq(): void {
		this.ask(P.C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM, {});
	}

	challengeReq(agree: 0 | 1): void {
		const id = P.C_2_S_ANCIENT_CITY_CHALLENGE;
		// Agreeing is a step whose answer is awaited. Declining goes past `step`, which would
		// otherwise wait for an answer that doesn't come.
		if (agree) this.ask(id, { agree });
		// Nobody waits for it: the server answers only who fights.
		else Connection.get().send(id, { agree })?.end("answered");
	}

	getRewardReq(type: 0): void {
		this.ask(P.C_2_S_ANCIENT_CITY_GET_REWARD, { type });
	}

	changeReq(type: Raise): void {
		this.ask(P.C_2_S_ANCIENT_CITY_CHANGE_REWARD, { type });
	}

	buyTimesReq(): void {
		this.ask(P.C_2_S_ANCIENT_CITY_BUY_TIMES, {});
	}

	firstPassReq(city_id: number): void {
		this.ask(P.C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD, { city_id });
	}

	/**
	 * Sent outside `step`, like the two requests below, so it neither waits for a step of the
	 * exploration nor counts as one.
	 */
	exchangeReq(ident: number, count: number): void {
		send(P.C_2_S_ANCIENT_CITY_EXCHANGE, { ident, count });
	}

	goldBuyAllReq(): void {
		send(P.C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL, {});
	}

	guideReq(city_id: number, layer: number): void {
		send(P.C_2_S_ANCIENT_CITY_LOOKUP_GUIDE, { city_id, layer });
	}

	regist(on: Listen): void {
		this.registCounters(on);
		this.registMeetings(on);
		this.registRewards(on);
	}

	/**
	 * The arrow function reads `this.step` at the time of the call. Field initialisers run before
	 * the constructor's body, so taking `this.step.send` directly here would find no step yet.
	 */
	private readonly ask: SingleRequest["send"] = (...request) =>
		this.step.send(...request);

	private registCounters(on: Listen): void {
		const { state } = this;
		on(P.S_2_C_ANCIENT_CITY_ENTER, (record) => {
			state.enterData = record;
			state.isUnderWay = false;
			state.resetRun();
			events.emit(EventEnum.ON_ANCIENT_ENTER);
		});
		// The number is handed to listeners and not stored in the state.
		on(P.S_2_C_ANCIENT_CITY_QUEST_TIMES, ({ left_quest_times }) =>
			events.emit(EventEnum.ON_ANCIENT_TIMES_CHANGE, left_quest_times),
		);
		on(P.S_2_C_ANCIENT_CITY_BUY_TIMES, ({ extra_times }) => {
			// Replaced by a copy with the new count; if the counters haven't come yet, nothing is
			// made up. `leftTimes` is read below, after this update.
			state.enterData &&= { ...state.enterData, extra_times };
			events.emit(EventEnum.ON_ANCIENT_BUY_TIMES);
			events.emit(EventEnum.ON_ANCIENT_TIMES_CHANGE, state.leftTimes);
		});
		on(P.S_2_C_ANCIENT_CITY_SWEEP, ({ ret }) => {
			// Zero means accepted, and the exploration stays under way. Any other value ends it
			// with a warning and a reset.
			if (!ret) return;
			state.isUnderWay = false;
			warn(lang("dialog.ancientCity.text124"));
			events.emit(EventEnum.ON_ANCIENT_RESET);
		});
		on(P.S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD, ({ city_id, rewards }) => {
			state.markFirstPassDrawn(city_id);
			events.emit(EventEnum.ON_ANCIENT_FIRST_PASS_REWARD, rewards);
		});
	}

	private registMeetings(on: Listen): void {
		const { state } = this;
		on(P.S_2_C_ANCIENT_CITY_ENTER_SCENE, (scene) => {
			// Layer 1 begins a new run, so what the last one left is reset before the new scene is
			// stored. Deeper layers keep what the run has gathered.
			if (scene.cur_layer === 1) state.resetRun();
			state.sceneData = scene;
			state.isAtEnd = false;
			events.emit(EventEnum.ON_ANCIENT_ENTER_SCENE);
		});
		on(P.S_2_C_ANCIENT_CITY_MOVE, () => events.emit(EventEnum.ON_ANCIENT_MOVE));
		on(P.S_2_C_ANCIENT_CITY_MEET_NPC, (npc) => {
			state.meetTroop(npc);
			events.emit(EventEnum.ON_ANCIENT_MEET_NPC);
		});
		on(P.S_2_C_ANCIENT_CITY_MEET_PLAYER, (player) => {
			state.player = player;
			events.emit(EventEnum.ON_ANCIENT_MEET_PLAYER);
		});
		on(P.S_2_C_ANCIENT_CITY_MEET_MERCHANT, () =>
			events.emit(EventEnum.ON_ANCIENT_MEET_MERCHANT),
		);
		on(P.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT, () =>
			events.emit(EventEnum.ON_ANCIENT_MEET_GOLD_MERCHANT),
		);
		// Emits nothing: the fact is just kept in the state for whoever reads it later.
		on(P.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM, ({ exists }) => {
			state.secretRoom = { exists: exists !== 0 };
		});
		on(P.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM, () => {
			state.isAtEnd = false;
			events.emit(EventEnum.ON_ANCIENT_REPAIR);
		});
		on(P.S_2_C_ANCIENT_CITY_DETOUR, ({ detour_times }) => {
			state.sceneData &&= { ...state.sceneData, detour_times };
		});
		on(P.S_2_C_ANCIENT_CITY_INSPIRE, ({ res, attack, defence }) => {
			// Just 1 counts as bought. Otherwise the earlier bonus stays, and listeners still get
			// the event, with `res` false.
			const isBought = res === 1;
			if (isBought) state.inspire = [attack, defence];
			else warn(lang("cs.battle.text28"));
			events.emit(EventEnum.ON_ANCIENT_INSPIRE, { res: isBought });
		});
		on(P.S_2_C_ANCIENT_CITY_BATTLE_RES, ({ battle_type, res }) => {
			// The count must be raised before `hasLost` is overwritten, as it depends on the
			// previous fight. From a fresh state, defeat, defeat, victory adds 0, 1 and 1:
			// `challengeNum` ends at 2 and `hasLost` at false. Fights against players change
			// neither.
			if (battle_type === AncientBattleType.NPC) {
				// Behind a defeat, only a paid attack is left.
				state.challengeNum += Number(state.hasLost);
				state.hasLost = !res;
			}
			events.emit(EventEnum.ON_ANCIENT_BATTLE_RES, {
				battle_type,
				res: res !== 0,
			});
		});
		on(P.S_2_C_BATTLE_FAILED, () => {
			// Emits the same event as a step whose answer is missing, so listeners handle both in
			// one way.
			if (this.step.isAnswered) events.emit(EventEnum.ON_ANCIENT_STALLED);
		});
		on(P.S_2_C_ANCIENT_CITY_LOOKUP_GUIDE, ({ guides }) =>
			events.emit(EventEnum.ON_ANCIENT_GUIDES, guides),
		);
	}

	private registRewards(on: Listen): void {
		const { state } = this;
		on(P.S_2_C_ANCIENT_CITY_MEET_TREASURE, (treasure) => {
			state.treasure = treasure;
			// It may come before the word that the secret room is repaired.
			if (answeredRequest(P.C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM))
				state.isAtEnd = false;
			events.emit(EventEnum.ON_ANCIENT_TREASURE);
		});
		on(P.S_2_C_ANCIENT_CITY_GET_REWARD, (record) => {
			// The type steers the end of the run. CUR on the last layer drops the pending step and
			// marks the end, FINAL clears that mark, and ESCAPE adds a reset after the reward
			// event. The flags are settled before listeners hear of the reward.
			const { reward_type } = record;
			// The layer that the treasure made the client ask for is not there.
			if (reward_type === AncientRewardType.CUR && state.layer >= LAST_LAYER) {
				this.step.forget();
				state.isAtEnd = true;
			}
			if (reward_type === AncientRewardType.FINAL) state.isAtEnd = false;
			state.rewards = record;
			events.emit(EventEnum.ON_ANCIENT_REWARD);
			if (reward_type === AncientRewardType.ESCAPE)
				events.emit(EventEnum.ON_ANCIENT_RESET);
		});
		on(P.S_2_C_ANCIENT_CITY_CHANGE_REWARD, ({ rate }) => {
			state.rate = rate;
			events.emit(EventEnum.ON_ANCIENT_CHANGE_REWARD);
		});
		on(P.S_2_C_ANCIENT_CITY_GET_LOSE_JADE, ({ cost_type }) =>
			events.emit(EventEnum.ON_ANCIENT_LOSE_JADE, { cost_type }),
		);
		on(P.S_2_C_ANCIENT_CITY_EXCHANGE, ({ type, ident, count }) => {
			// `count` replaces the stored number, unlike the bulk purchase below, which adds: with
			// 2 bought before, a `num` of 3 there gives 5.
			state.boughtFrom(type).set(ident, count);
			events.emit(EventEnum.ON_ANCIENT_MERCHANT_CHANGE);
		});
		on(P.S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL, ({ goods }) => {
			const bought = state.boughtFrom(AncientExChangeType.GOLD);
			for (const { ident, num } of goods)
				bought.set(ident, (bought.get(ident) ?? 0) + num);
			events.emit(EventEnum.ON_ANCIENT_GOLD_MERCHANT_CHANGE_ALL);
		});
	}
}

/**
 * Adds the payload types of these events to the shared interface, so that `emit` calls are checked
 * against them. A new event with a payload needs its entry here.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ON_ANCIENT_INSPIRE]: { readonly res: boolean };
		[EventEnum.ON_ANCIENT_BATTLE_RES]: {
			readonly battle_type: number;
			readonly res: boolean;
		};
		[EventEnum.ON_ANCIENT_LOSE_JADE]: { readonly cost_type: number };
		/** The explorations left today. */
		[EventEnum.ON_ANCIENT_TIMES_CHANGE]: number;
		[EventEnum.ON_ANCIENT_GUIDES]: readonly AncientGuide[];
		[EventEnum.ON_ANCIENT_FIRST_PASS_REWARD]: readonly AncientReward[];
	}
}
