/*
 * Shows the members of one area of a city as buildings on a picture of the land. A request names
 * the area now shown and a step; the answer comes as messages with members, gathered in coming,
 * and an END message that either puts them on screen or refuses. Turning pages works on the
 * members already received, while changing area asks the server. The same markers are filled again
 * for every page, so they must be laid before the first showPage.
 */
import { legionIcon } from "#cache/new_world/NewWorldLegionData";
import { MavoPath } from "#config/MavoPath";
import { LordCity, type ShownCity } from "#core/common/LordCity";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { showFaint } from "#core/look/faint";
import { fillPlaces } from "#core/view/lookup";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { listen, receiveOwn } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import type { Element } from "#engine/jsx-runtime";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { cityName } from "#modules/new_world/places";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { mapPlace } from "#utils/mapPlace";
import { tellRefusal } from "#utils/refusal";
import { openView } from "#utils/ui";

/**
 * The type of one entry in the message's member list, so it follows the protocol's definition.
 */
export type AreaMember = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN
>["city_legion_ary"][number];
type Area = ReceivedRecord<typeof P.S_2_C_NEWWORLD_CITY_LEGION_INFO_END>;

/** So much lower the map lies at first, as the bars at the top would cover roofs and flags. */
const BELOW_BARS = 38;

const AREA_REFUSALS: Readonly<Record<number, string>> = {
	1: "newWorld.city.text4",
	2: "newWorld.city.text5",
};

/**
 * The country comes from the area, not from the member. A city counts as the role's own only if
 * account and server both match.
 */
export const shownCityOf = (
	member: AreaMember,
	country: number,
): ShownCity => ({
	name: `${member.name} Lv${member.level}`,
	server: member.server_name,
	country,
	look: member.appearanceType,
	skin: member.city_skin,
	attacks: member.attack_val,
	flag: member.flag_name,
	protectedUntil: member.protect_time,
	isOwn:
		member.acc_id === app.role.accId &&
		member.server_id === app.role.peers.localServerId,
});

/** The land around a city of the season map: one legion's members in each area, page by page. */
export class NewWorldAreaUI extends ViewBase {
	_buildItemPfb: Element | null = null;

	/**
	 * Must be set by init before the first request is sent, as ask passes it on.
	 */
	cityId = 0;
	private area?: Area;
	private members: readonly AreaMember[] = [];
	/** The members of an answer that is still coming. */
	private readonly coming: AreaMember[] = [];
	/** From 0. */
	private page = 0;
	/** One for each place, used again for every page. */
	private markers: LordCity[] = [];

	override init(cityId: number): void {
		this.cityId = cityId;
	}

	override matches(cityId: unknown): boolean {
		return cityId === this.cityId;
	}

	override onLoad(): void {
		const { node } = this;
		node.part("map", Sprite).path =
			MavoPath.IMAGES_UI +
			(app.staticData.RedLandAreaMapJson.data.background ?? "");
		const drag = node.ensure(ScaleDrag);
		drag.init();
		drag.setMapPosi({ x: 0, y: -BELOW_BARS });
		this.layMarkers();
		node.part("btnLeft", Button).onClick(() => this.showPage(this.page - 1));
		node.part("btnRight", Button).onClick(() => this.showPage(this.page + 1));
		node.part("bottom/leftArea", Button).onClick(() => this.ask(-1));
		node.part("bottom/rightArea", Button).onClick(() => this.ask(1));
		this.listen();
		// Nothing has been received yet, so this turns both page buttons off until members come.
		this.showPage(0);
		this.ask(0);
		openView(V.NEW_WORLD_MENU_VIEW);
	}

	private layMarkers(): void {
		const { _buildItemPfb: prefab } = this;
		const map = this.node.need("map");
		if (!prefab) return;
		this.markers = Object.values(app.staticData.RedLandAreaMapJson.json).map(
			(place, slot) => {
				const marker = map.addChild(instantiate(prefab));
				marker.position.copyFrom(mapPlace(map, place));
				// The marker keeps its slot, not a member; open works out who stands there on the
				// page shown at the click.
				marker.part("build", Button).onClick(() => this.open(slot));
				return marker.ensure(LordCity);
			},
		);
	}

	private listen(): void {
		receiveOwn(
			this,
			P.S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN,
			({ city_legion_ary }) => this.coming.push(...city_legion_ary),
		);
		receiveOwn(this, P.S_2_C_NEWWORLD_CITY_LEGION_INFO_END, (area) => {
			if (area.result === 0) this.showArea(area);
			else tellRefusal(AREA_REFUSALS[area.result]);
			// A refusal leaves the area already shown in place, so the notice appears only if none
			// has been accepted so far.
			this.node.need("empty").active = !this.area;
		});
		// Asks for the same area again, since a battle may have changed what it shows.
		listen(this, EventEnum.BATTLE_SINGLE_EXIT, () => this.ask(0));
		listen(
			this,
			EventEnum.ON_CITY_SKIN_CHANGE,
			({ area_id, area_page, accid, ident }) => {
				if (area_id === this.cityId && area_page === this.area?.area_index)
					this.change(({ acc_id }) => acc_id === accid, { city_skin: ident });
			},
		);
		listen(
			this,
			EventEnum.ON_CITY_INFO_CHANGE,
			({ area_info: { playerName, flagName } }) => {
				if (playerName === app.role.accName)
					this.change(({ name }) => name === playerName, {
						flag_name: flagName,
					});
			},
		);
	}

	private change(
		isMeant: (member: AreaMember) => boolean,
		values: Partial<AreaMember>,
	): void {
		// Changes the stored member itself, so the new value is still there after turning pages.
		// If nobody matches, the values go into a throwaway object.
		Object.assign(this.members.find(isMeant) ?? {}, values);
		this.showPage(this.page);
	}

	/**
	 * A move of -1 or 1 asks for the neighbour of the area shown, 0 for that area itself. Before
	 * the first answer the index sent is 0.
	 */
	private ask(move: -1 | 0 | 1): void {
		send(P.C_2_S_NEWWORLD_CITY_LEGION_INFO, {
			city_id: this.cityId,
			area_index: this.area?.area_index ?? 0,
			move,
		});
	}

	private showArea(area: Area): void {
		const { node } = this;
		this.area = area;
		// Hands over the gathered members and empties the buffer for the next answer.
		this.members = this.coming.splice(0);
		node.need("bottom").active = true;
		node.part("bottom/legionIcon", Sprite).path = legionIcon(area.flag);
		node.part("bottom/legionName", Label).text = area.legion_name;
		node.part("bottom/areaName", Label).text =
			`${cityName(this.cityId)} ${lang("area.feudatory.locate", area.area_index)}`;
		this.showPage(0);
	}

	private showPage(page: number): void {
		// Set before the buttons are worked out, because memberAt counts from it. The page isn't
		// checked here: the buttons, turned off at either end, keep it in range.
		this.page = page;
		fillPlaces(
			this.markers,
			this.members.slice(page * this.markers.length),
			(marker, member) =>
				marker.show(shownCityOf(member, this.area?.country_id ?? 0)),
		);
		offerTurn(this.node.part("btnLeft", Button), page > 0);
		offerTurn(
			this.node.part("btnRight", Button),
			!!this.memberAt(this.markers.length),
		);
	}

	private memberAt(slot: number): AreaMember | undefined {
		return this.members[this.page * this.markers.length + slot];
	}

	private open(slot: number): void {
		const member = this.memberAt(slot);
		// An empty place opens nothing, nor does a click that comes while the map is still being
		// moved.
		if (member && this.node.ensure(ScaleDrag).isAtRest)
			openView(
				V.NEW_WORLD_BUILDING_INFO_VIEW,
				member,
				this.area?.country_id ?? 0,
			);
	}
}

function offerTurn(button: Button, isOffered: boolean): void {
	button.interactable = isOffered;
	showFaint(button.node, !isOffered);
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_AREA_VIEW]: NewWorldAreaUI;
	}
}
