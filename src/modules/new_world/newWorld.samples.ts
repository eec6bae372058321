/*
 * Brings the windows of the season map into states worth looking at, with an opener under each key
 * or null where there is none. Most openers are wrapped: the wrapper enters the map, steps the war
 * to the wanted state and then runs the opener. Four open their window straight away, without
 * entering the map. Where the server's own answer would replace sample data, the opener waits for
 * that answer first and fills the window afterwards.
 */
import type { EnemyTeam } from "#cache/NewWorld";
import { NewWorldLegionData } from "#cache/new_world/NewWorldLegionData";
import type { FightRecord } from "#cache/new_world/warNews";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples, until } from "#core/view/samples";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { FightHistoryView } from "#modules/new_world/country_war/FightHistoryView";
import { ByteBuffer } from "#network/ByteBuffer";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openTabIfAllowed, openView, shownView, switchTo } from "#utils/ui";
import type { AreaMember } from "./area/NewWorldAreaUI";
import type { NewWorldResourceView } from "./resource/NewWorldResourceView";

const [OWN_CITY, QUIET_CITY, FOREIGN_CITY] = [118, 117, 401];
const FOREIGN_LAND = 3;

const opened = <Id extends string>(view: Id) =>
	until(() => app.ui.getView(view));

/** Brings the role onto the map, and the war into this state. */
async function onMap(state: number = War.NONE): Promise<void> {
	send(P.C_2_S_NEWWORLD_ENTER, {});
	await opened(V.NEW_WORLD_MENU_VIEW);
	// Each round asks the server for one step of the war and waits for the new times before the
	// state is read again; without that wait the loop would ask again on an old state. A state
	// that never comes round would keep it going.
	while (app.role.newWorld.countryWarState !== state) {
		// Has to be read before the step, which may end the fight. The result window is awaited
		// and closed in that case alone, so that it doesn't lie over the sample.
		const wasFighting = app.role.newWorld.isWarFighting;
		send(P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, { giftTicket: "WAR" });
		await answer(P.S_2_C_NEWWORLD_TIME_REFRESH);
		if (wasFighting)
			(await opened(V.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW)).disposeSelf();
	}
}

/**
 * Hands back a function, so that building the table below sends nothing; the war moves when a
 * sample is run.
 */
const over =
	(state: number, open: () => unknown = () => {}) =>
	async () => {
		await onMap(state);
		return open();
	};
const inPeace = (open?: () => unknown) => over(War.NONE, open);
const atWar = (open?: () => unknown) => over(War.COUNTRY_WAR_FIGHT, open);
const withLegion = (open: () => unknown) =>
	over(War.COUNTRY_WAR_RECUPERATION, open);

const onLands = (open: (page: NewWorldResourceView) => unknown = () => {}) =>
	inPeace(async () => {
		switchTo(V.NEW_WORLD_RESOURCE_VIEW);
		await answer(P.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE);
		open(needed(shownView(V.NEW_WORLD_RESOURCE_VIEW)));
	});

/**
 * Clicks the marker as a player would. If the page has no marker with this number, no window
 * opens.
 */
const land = (ident: number) =>
	onLands((page) => page.markerOf(ident)?.node.part("bg", Button).click());

/**
 * The lengths count UTF-8 bytes, three for each of these characters: four characters give 12, two
 * give 6, one gives 3.
 */
const member: AreaMember = {
	acc_id: 1,
	server_id: "",
	server_id_len: 0,
	server_name: "群英",
	server_name_len: 6,
	name: "剑阁听雪",
	name_len: 12,
	level: 266,
	attack_val: 2388,
	flag_name: "剑",
	flag_name_len: 3,
	protect_time: 0,
	city_skin: 0,
	appearanceType: 5,
};

/** As the rankings know them: country, level, might, legion. */
const ENEMIES = [
	["云外孤鸿", 3, 271, 61_339, "铜雀台"],
	["北固渔翁", 2, 266, 58_294, "江东子弟"],
	["铁马冰河", 3, 253, 52_770, "颍川书院"],
	["半卷兵书", 2, 228, 39_876, "江东子弟"],
] as const;
type Enemy = (typeof ENEMIES)[number];

const named = (name: string) => ({
	name,
	name_len: 12,
	server_name: "群英",
	server_name_len: 6,
});

/**
 * Life falls with the place in the list: 18, 12, 6 and 0, so the last of the four is a beaten
 * team.
 */
const enemy = (
	[name, country_id, level, power, legion_name]: Enemy,
	index: number,
): EnemyTeam => ({
	...named(name),
	index,
	country_id,
	level,
	power,
	legion_name,
	legion_name_len: 12,
	life: 18 - 6 * index,
});

/**
 * Attack alternates as 0, 1, 0, 1 and victory runs 1, 1, 1, 0, so the rows show won defences, a
 * won attack and a lost one.
 */
const fight = ([name]: Enemy, i: number): FightRecord => ({
	...named(name),
	report_id: "1001010000001",
	city_id: FOREIGN_CITY,
	battle_time: clock.serverUTCTime,
	is_atk: i % 2,
	is_win: Number(i < 3),
});

export default {
	NEW_WORLD_VIEW: inPeace(),
	NEW_WORLD_MENU_VIEW: atWar(() =>
		app.role.newWorld.autoFight.moveToCity(FOREIGN_CITY),
	),
	NEW_WORLD_CITY_INFO_VIEW: inPeace(() =>
		openView(V.NEW_WORLD_CITY_INFO_VIEW, OWN_CITY),
	),
	"NEW_WORLD_CITY_INFO_VIEW.war": atWar(() =>
		openView(V.NEW_WORLD_CITY_INFO_VIEW, FOREIGN_CITY),
	),
	// The three scores add up to the total: 900 + 420 + 180 = 1500.
	NEW_WORLD_OCCUPANCY_UI: () =>
		openView(
			V.NEW_WORLD_OCCUPANCY_UI,
			[
				["汉水同舟", 900],
				["祁山旧部", 420],
				["锦江春色", 180],
			].map(([name, integral]) =>
				Object.assign(new NewWorldLegionData(), {
					name,
					integral,
					totalIntegral: 1500,
				}),
			),
		),
	NEW_WORLD_AREA_VIEW: inPeace(() => switchTo(V.NEW_WORLD_AREA_VIEW, OWN_CITY)),
	NEW_WORLD_BUILDING_INFO_VIEW: () =>
		openView(V.NEW_WORLD_BUILDING_INFO_VIEW, member, 1),
	"NEW_WORLD_SEARCH_SPY_VIEW.empty": inPeace(() =>
		openView(V.NEW_WORLD_SEARCH_SPY_VIEW, QUIET_CITY),
	),
	NEW_WORLD_SEARCH_SPY_VIEW: inPeace(() => {
		send(P.C_2_S_NEWWORLD_INVESTIGATE_SPY, { city_id: OWN_CITY });
		openView(V.NEW_WORLD_SEARCH_SPY_VIEW, OWN_CITY);
	}),
	NEW_WORLD_RESOURCE_VIEW: onLands(),
	NEW_WORLD_PAGE_VIEW: null,
	NEW_WORLD_LAND_INFO_VIEW: land(FOREIGN_LAND),
	"NEW_WORLD_LAND_INFO_VIEW.own": land(5),
	NEW_WORLD_SINGLE_LAND_INFO_VIEW: land(0),
	NEW_WORLD_NOTICE_VIEW: onLands(() => openView(V.NEW_WORLD_NOTICE_VIEW)),
	NEW_WORLD_COUNTRY_WAR_VIEW: atWar(() =>
		openView(V.NEW_WORLD_COUNTRY_WAR_VIEW, FOREIGN_CITY),
	),
	NEW_WORLD_ENEMY_INFO_VIEW: atWar(async () => {
		openView(V.NEW_WORLD_ENEMY_INFO_VIEW);
		// The server's list has to be complete before it is replaced, or it would overwrite the
		// sample enemies. The event then tells the window to show them.
		await answer(P.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END);
		app.role.newWorld.battlePlayerAry = ENEMIES.map(enemy);
		events.emit(EventEnum.NEW_WORLD_DEFENSE_RETURN, {
			data: {
				cur_integral: 0,
				life: 0,
				opp_life: 0,
				count: 0,
				history: [],
				pp: new ByteBuffer(),
			},
		});
	}),
	"NEW_WORLD_ENEMY_INFO_VIEW.empty": atWar(() =>
		openView(V.NEW_WORLD_ENEMY_INFO_VIEW),
	),
	NEW_WORLD_FIGHT_HISTORY_VIEW: async () => {
		openView(V.NEW_WORLD_FIGHT_HISTORY_VIEW);
		await answer(P.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END);
		const { node } = await opened(V.NEW_WORLD_FIGHT_HISTORY_VIEW);
		node.ensure(FightHistoryView).show(ENEMIES.map(fight));
	},
	// Cities follow from the scores: 126, 161 and 76 give 20, 21 and 18.
	NEW_WORLD_COUNTRY_WAR_RESULT_VIEW: () =>
		openView(V.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW, {
			country_ary: [126, 161, 76].map((score, i) => ({
				country_id: i + 1,
				score,
				city_num: 17 + Math.floor(score / 40),
			})),
			cur_integral: 85,
			rank: 14,
		}),
	NEW_WORLD_RANK_VIEW: withLegion(() => openView(V.NEW_WORLD_RANK_VIEW)),
	NEW_WORLD_LEGION_RECRUIT: withLegion(() =>
		openView(V.NEW_WORLD_LEGION_RECRUIT),
	),
	tab102: withLegion(() =>
		openTabIfAllowed(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_INFO),
	),
	tab104: withLegion(() =>
		openTabIfAllowed(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_TECH),
	),
} satisfies Samples;
