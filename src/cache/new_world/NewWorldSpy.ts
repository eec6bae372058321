/*
 * Follows the server's messages about spies and keeps the role's own spies and remaining attempts.
 * Handlers registered at construction store what arrives through one common method, which also
 * tells the views; other messages only lead to a battle, a toast or an event.
 */
import type { Listen } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { tellRefusal } from "#utils/refusal";
import { toast, warn } from "#utils/ui";

export type OwnSpy = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_PLAYER_SPY_INFO
>["city_infos"][number];

/** What a search has brought, by its result. */
const FINDINGS = ["发现敌方探子", "未发现敌方探子"];

/** The role's spies, and what it may still do today. */
export class NewWorldSpy {
	cityInfos: readonly OwnSpy[] = [];
	/** Missing, like the next one, until the server has told. */
	leftSpyNum?: number;
	leftSeekNum?: number;

	constructor(on: Listen) {
		on(P.S_2_C_NEWWORLD_PLAYER_SPY_INFO, (record) =>
			this.change({
				cityInfos: record.city_infos,
				leftSpyNum: record.left_spy_num,
				leftSeekNum: record.left_seek_num,
			}),
		);
		on(P.S_2_C_NEWWORLD_SPY_INFO, ({ result, left_seek_num }) => {
			// The result is the index: 0 and 1 have a text, any other is a refusal and leaves the
			// number of searches as it was.
			const finding = FINDINGS[result];
			if (!finding) return tellRefusal();
			this.change({ leftSeekNum: left_seek_num });
			toast(finding);
		});
		on(
			P.S_2_C_NEWWORLD_ATTACK_SPY_RESULT,
			({ result, report_id, add_ress }) => {
				if (result === 0) app.role.battle.showBattle(report_id, add_ress);
				else warn(lang("newworld.countrywar.info6"));
			},
		);
		on(
			P.S_2_C_NEWWORLD_SPY_RESULT,
			({ result, city_id, end_time, left_spy_num }) => {
				// A new spy replaces an earlier one in the same city, so that the city isn't
				// listed twice.
				const others = this.cityInfos.filter((spy) => spy.city_id !== city_id);
				if (result === 0)
					this.change({
						cityInfos: [...others, { city_id, end_time }],
						leftSpyNum: left_spy_num,
					});
			},
		);
		on(P.S_2_C_NEWWORLD_SPY_SUC_BROADCAST, ({ city_id }) =>
			events.emit(EventEnum.NEW_WORLD_SPY_SUCCESS, { city_id }),
		);
	}

	/** Whether a spy is out: in this city, or in any. */
	isSpying(cityId?: number): boolean {
		// Spies whose time is up stay in the list but don't count. Without a city, each id is
		// compared with itself, so any running spy will do.
		return this.cityInfos.some(
			({ city_id, end_time }) =>
				end_time > clock.serverUTCTime && city_id === (cityId ?? city_id),
		);
	}

	/**
	 * Overwrites only the fields that are given; a search result, for example, leaves the spies
	 * alone.
	 */
	private change(values: Partial<NewWorldSpy>): void {
		Object.assign(this, values);
		events.emit(EventEnum.NEW_WORLD_SPY_SEEK_TIME);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.NEW_WORLD_SPY_SUCCESS]: { readonly city_id: number };
	}
}
