/*
 * Shows one city from the season cache and turns taps on its buttons into orders. `updateData`
 * draws at once what the cache holds and asks the server who occupies the city; the answer reaches
 * `takeOccupancy`, which writes it into the cached city and draws the owner, the leading legion
 * and the defenders. Events lead either to a plain redraw or to a new request. The buttons are
 * also redrawn every second, as their state depends on time.
 */
import { playersOfCountry } from "#cache/new_world/CountryScores";
import type { NewWorldCityData } from "#cache/new_world/NewWorldCityData";
import { NewWorldLegionData } from "#cache/new_world/NewWorldLegionData";
import { EventEnum } from "#core/enum/EventEnum";
import { NEW_WORLD_LEGION_POS } from "#core/enum/NewWorldEnum";
import { SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang, langById } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { largePlace } from "#utils/largePlace";
import { sum } from "#utils/sum";
import { openView, switchTo } from "#utils/ui";
import { assembleAt, fightFor, moveInto, spyOn } from "./cityOrders";
import { bannerOf, cityIcon } from "./places";

type Occupancy = ReceivedRecord<typeof P.S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY>;

/** Cities don't develop; the bar is always full. */
const DEVELOPMENT = 30_000;

/**
 * Markup for a RichText; a plain Label would show the tags as they are.
 */
const filled = (value: number, most: number) =>
	`<color=#ffffcc>${value}/${most}</c>`;

/** A city of the season map, and all that the role can do about it. */
export class NewWorldCityInfoUI extends PopView {
	private cityId = 0;

	/**
	 * Must run before `onLoad`, which copies the id into its handlers and sends the first request
	 * with it.
	 */
	override init(cityId: number): void {
		this.cityId = cityId;
	}

	override onLoad(): void {
		const { node, cityId } = this;
		const close = () => this.disposeSelf();
		// The keys are the names of the button nodes, so a renamed node loses its order. The city
		// is looked up at the tap, while its id stays fixed for the life of the popup.
		const orders: Readonly<Record<string, () => void>> = {
			attackBtn: () => fightFor(this.city, close),
			defendBtn: () => fightFor(this.city, close),
			watchBtn: () => {
				close();
				openView(V.NEW_WORLD_COUNTRY_WAR_VIEW, cityId, true);
			},
			assembleBtn: () => assembleAt(this.city),
			toCityBtn: () => switchTo(V.NEW_WORLD_AREA_VIEW, cityId),
			moveInBtn: () => moveInto(this.city),
			// Closes only when `spyOn` returns something truthy; otherwise the popup stays for
			// another choice.
			spyBtn: () => spyOn(this.city) && close(),
			patrolBtn: () => openView(V.NEW_WORLD_SEARCH_SPY_VIEW, cityId),
			captureInfoBtn: () =>
				openView(V.NEW_WORLD_OCCUPANCY_UI, this.city.legionsList),
		};
		// A button without an entry, such as transportBtn, gets null in place of a handler.
		for (const button of node.all(PushButton))
			button.onClick(orders[button.node.label] ?? null);
		node.part("bg/scene/icon", Sprite).path = largePlace(cityIcon(cityId));
		node.part("bg/developBar", ProgressBar).progress = 1;
		node.part("bg/developLb", RichText).text =
			`${langById(80041)}：${filled(DEVELOPMENT, DEVELOPMENT)}`;
		receive(this, P.S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY, (record) =>
			this.takeOccupancy(record),
		);
		// After these the cache is enough for a redraw; the three events further down also ask the
		// server again, since the occupiers may be others.
		for (const event of [
			EventEnum.NEW_WORLD_SET_ASSEMBLE,
			EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH,
		] as const)
			listen(this, event, () => this.draw());
		for (const event of [
			EventEnum.NEW_WORLD_CHANGE_CITY_MSG,
			EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS,
			EventEnum.NEW_WORLD_ATTACK_SUC,
		] as const)
			listen(this, event, () => this.updateData());
		// Nobody tells when the city's protection ends.
		this.schedule(() => this.drawButtons(), 1);
		this.updateData();
	}

	/**
	 * The cached state is on screen while the answer is under way, so a slow reply leaves no empty
	 * popup.
	 */
	updateData(): void {
		this.draw();
		send(P.C_2_S_NEWWORLD_REQUEST_CITY_LEGION_OCCUPY_INFO, {
			city_id: this.cityId,
		});
	}

	/**
	 * Looked up on each use, and `takeOccupancy` writes into what it gets. The captureInfoBtn
	 * order finds the new `legionsList` only if `getCityInfo` hands out the same object each time.
	 */
	private get city(): NewWorldCityData {
		return app.role.newWorld.getCityInfo(this.cityId);
	}

	private draw(): void {
		const { node } = this;
		const { name, curDefend, maxDefend } = this.city;
		const { isWarFighting, assembleCd } = app.role.newWorld;
		// Keeps the bar and its text within the full wall: 1200 of 1000 is shown as 1000/1000.
		const wall = Math.min(curDefend, maxDefend);
		node.part("bg", PopupFrame).title = name;
		node.part("bg/defendBar", ProgressBar).progress = wall / maxDefend;
		node.part("bg/defLb", RichText).text =
			lang("newWorld.city.text3") + filled(wall, maxDefend);
		// The two labels take turns: the defenders stand here during the fighting, the tips at
		// other times. The text of the first comes from `takeOccupancy`.
		node.need("bg/defendArmyLb").active = isWarFighting;
		node.need("bg/warTipsLb").active = !isWarFighting;
		// At zero the format gives an empty text, so an order that is ready shows no clock.
		node.part("bg/war/assembleBtn/timeCount", Countdown).until(assembleCd, {
			format: (seconds) =>
				seconds
					? DateTimeUtil.downTime(seconds, SHOW_DOWN_TIME_TYPE.COLON, false)
					: "",
		});
		this.drawButtons();
	}

	private drawButtons(): void {
		const { newWorld, countryId } = app.role;
		const { isWarFighting, isWarOpening, hasLegion, legionPosition } = newWorld;
		const { canAttack, ident } = this.city;
		// Ownership goes by country, not by legion: a city held by another legion of the same
		// country counts as own.
		const isOwn = this.city.countryId === countryId;
		const isFought = isWarFighting && canAttack;
		// A beaten army finds new life there.
		const isRefuge =
			isWarFighting && newWorld.curlife <= 0 && newWorld.myCityId === ident;
		const leads = hasLegion && legionPosition === NEW_WORLD_LEGION_POS.LEADER;
		// Only the leader of a legion may move it, once, to a city of the own country that isn't
		// already its home.
		const mayMove =
			isOwn && leads && !newWorld.isLegionMoved && newWorld.myCityId !== ident;
		// A hidden button doesn't fit the city at all, while one shown but off fits at another
		// time. During the fighting an own city that can be attacked hides attackBtn and has
		// defendBtn on, and all of the peace buttons are off, because `isWarOpening` is expected
		// to hold then.
		const buttons: readonly (readonly [
			path: string,
			isShown: boolean,
			isOn: boolean,
		])[] = [
			["war/attackBtn", !isOwn, isFought],
			["war/defendBtn", isOwn, isFought || isRefuge],
			["war/watchBtn", true, isFought],
			[
				"war/assembleBtn",
				isWarOpening &&
					canAttack &&
					hasLegion &&
					legionPosition !== NEW_WORLD_LEGION_POS.COMMON,
				true,
			],
			["peace/toCityBtn", true, !isWarOpening],
			["peace/moveInBtn", true, mayMove && !isWarOpening],
			["peace/spyBtn", !isOwn, !isWarOpening],
			["peace/patrolBtn", isOwn, !isWarOpening && canAttack],
			["peace/transportBtn", true, false],
		];
		for (const [path, isShown, isOn] of buttons) {
			const button = this.node.part(`bg/${path}`, PushButton);
			button.node.active = isShown;
			button.interactable = isOn;
		}
	}

	private takeOccupancy(record: Occupancy): void {
		// The popup receives these records for whatever city they concern, so those for others are
		// dropped.
		if (record.city_id !== this.cityId) return;
		const { node, city } = this;
		const {
			country_id: countryId,
			legion_num: legionNum,
			city_legion_ary: legions,
		} = record;
		// Summed before the entries are made, because each carries the total: integrals of 300 and
		// 100 give both a total of 400.
		const totalIntegral = sum(legions, ({ integral }) => integral);
		const legionsList = legions
			.map(({ legion_name: name, integral }) =>
				Object.assign(new NewWorldLegionData(), {
					name,
					integral,
					totalIntegral,
				}),
			)
			.sort((a, b) => b.integral - a.integral);
		// The list is sorted from the highest integral down, so its first entry names the leading
		// legion. An empty list keeps the former name.
		Object.assign(city, {
			countryId,
			legionNum,
			legionsList,
			legionName: legionsList[0]?.name ?? city.legionName,
		});
		node.part("bg/scene/countryIcon", Sprite).path = bannerOf(countryId);
		// Country 0 means no owner; the fixed text then hides a legion name that may have been
		// kept from before.
		node.part("bg/armyInfo/value", Label).text = countryId
			? city.legionName
			: lang("worldfight.label.text132");
		node.part("bg/defendArmyLb", RichText).text = lang(
			"newWorld.city.text2",
			playersOfCountry(record, countryId),
		);
	}
}

/**
 * Merges this class into the shared `Views` type under its key. It affects types only and does
 * nothing at run time.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_CITY_INFO_VIEW]: NewWorldCityInfoUI;
	}
}
