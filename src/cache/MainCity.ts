import { Cache } from "#cache/Cache";
import { BuildEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";

type Building = ReceivedRecord<typeof P.S_2_C_CITY_INFOS>["build_list"][number];

/** The role's main city: its buildings and the queues that level them up. */
export class MainCity extends Cache {
	readonly buildMap = new Map<number, Building>();
	/** Seconds that each build queue had left when the list came. */
	timeList: number[] = [];
	/** Whether a queue takes more work. */
	timeIsKillList: boolean[] = [];
	/** Engine time at which the list came. */
	private stamp = 0;

	constructor() {
		super("MainCity");
		this.on(P.S_2_C_CITY_INFOS, ({ build_list }) => {
			for (const building of build_list)
				this.buildMap.set(building.id, building);
			events.emit(EventEnum.UPDATE_CITY);
		});
		this.on(P.S_2_C_CITY_BUILD_TIME, ({ time_list }) => {
			this.timeList = time_list.map((time) => time & 0x7fffffff);
			this.stamp = clock.now;
			this.timeIsKillList = time_list.map((time) => time >>> 31 === 1);
			events.emit(EventEnum.UPDATE_BUILD_TEAM_TIME);
		});
		this.on(P.S_2_C_UPDATE_GAMETIME, ({ year, season }) => {
			Object.assign(calendar, { year, season });
			events.emit(EventEnum.UPDATE_GAMETIME);
		});
	}

	/** 0 when the role has no such building. */
	getBuildLevelById(id: number): number {
		return this.buildMap.get(id)?.cur_level ?? 0;
	}

	/** -1 when the role has none of that type. */
	getBuildIdByBuildType(type: number): number {
		for (const { id, build_type } of this.buildMap.values())
			if (build_type === type) return id;
		return -1;
	}

	/** Seconds that a build queue is still busy; without such a queue it never ends. */
	getBuildTeamTime(index: number): number {
		const seconds = this.timeList[index];
		if (seconds === undefined) return Number.MAX_VALUE;
		const passed = (clock.now - this.stamp) / 1000;
		return Math.max(0, Math.ceil(seconds - passed));
	}

	showBuildLevelView(type: number): void {
		const id = this.getBuildIdByBuildType(type);
		if (id < BuildEnum.MAIN_CITY) {
			app.ui.showHyperText(lang("bug.other3"));
			return;
		}
		const row = app.staticData.castleMap.getItemById(id);
		const level = this.getBuildLevelById(id);
		if (row)
			app.ui.show(ViewModule.BUILD_LEVEL_UP_VIEW, null, null, level, row);
	}
}
