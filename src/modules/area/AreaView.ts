/*
 * Draws an area's map with one marker per slot and fills the markers with the cities of one page.
 * On start it builds the markers, then asks for the area and its number of pages; that second
 * answer triggers the loading of the page, whose cities arrive in showPart. Later events change or
 * remove single entries. Every path ends in updateView, which matches entries to markers by slot.
 * Entries are changed in place, since the markers and an open pop-up hold the same objects.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { MenuStateEnum } from "#core/enum/GameEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receive, receiveOwn } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { type Element, instantiate } from "#engine/jsx-runtime";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";
import { openView } from "#utils/ui";
import {
	AreaBuildItem,
	type CityEntry,
	cityOf,
	isOwnCity,
} from "./AreaBuildItem";
import { AreaPager } from "./AreaPager";
import { layoutOf, standOn } from "./maps";

/** The middle between the bars of the HUD, from that of the screen upwards. */
const FREE_MIDDLE = 20;

/** The players' cities of an area, one part at a time. */
export class AreaView extends ViewBase {
	marker: Element | null = null;
	areaId = 0;
	/** Tells which guild holds the area. */
	cityData?: ReceivedRecord<typeof P.S_2_C_WORLD_AREA_INFO>;

	/**
	 * Counts from 1, as does maxPage.
	 */
	private pageId = 1;
	private maxPage = 1;
	private entries: CityEntry[] = [];
	/**
	 * A marker's index is the slot number that a city carries as seq_no, so the order must stay
	 * that of the layout.
	 */
	private markers: readonly AreaBuildItem[] = [];
	private readonly request = new SingleRequest(this);

	override init(areaId = app.role.worldAreaId, pageId = 1): void {
		this.areaId = areaId;
		this.pageId = pageId;
	}

	/**
	 * Compares the area alone; the page plays no part.
	 */
	override matches(areaId: unknown): boolean {
		return areaId === this.areaId;
	}

	override onLoad(): void {
		this.pager.onTurn(
			() => this.frontPage(),
			() => this.nextPage(),
		);
		this.node
			.part("pager/to_res", PushButton)
			.onClick(() => this.toRes()).text = lang("area.resource");
		receive(this, P.S_2_C_WORLD_AREA_INFO, (record) => {
			// An answer for an area opened earlier may come late, so its id is compared first.
			if (record.world_area_id === this.areaId) this.cityData = record;
		});
		receive(this, P.S_2_C_AREA_MAXSEQNO, ({ area_id, city_seq_no }) => {
			if (area_id !== this.areaId) return;
			// An area without cities still has page 1. It is shown empty at once, with no request
			// for its cities.
			this.maxPage = Math.max(1, city_seq_no);
			if (city_seq_no > 0) this.load(this.pageId);
			else this.showPart(1, []);
		});
		// This handler compares no area id, so it relies on receiveOwn to keep out answers to
		// other views. For an empty answer it keeps the page that was asked for.
		receiveOwn(this, P.S_2_C_AREA_REQUEST_PARTLOAD, ({ part_id, areaInfos }) =>
			this.showPart(
				areaInfos.length ? part_id : this.pageId,
				areaInfos.map(cityOf),
			),
		);
		receive(this, P.S_2_C_AREA_PLAYER_DEL, ({ area_id, page_id, seq_no }) => {
			// For another area or page this is undefined, which equals no entry, so the filter
			// below then keeps them all.
			const gone = this.entryAt(area_id, page_id, seq_no);
			this.entries = this.entries.filter((entry) => entry !== gone);
			this.updateView();
		});
		// The whole record goes through cityOf, so the end of the protection is reckoned anew from
		// the current server time.
		listen(
			this,
			EventEnum.ON_CITY_INFO_CHANGE,
			({ area_id, area_page, area_info }) =>
				this.change(area_id, area_page, area_info.seq_no, cityOf(area_info)),
		);
		listen(this, EventEnum.ON_CITY_SKIN_CHANGE, (skin) =>
			this.change(skin.area_id, skin.area_page, skin.seq_no, {
				city_skin: skin.ident,
			}),
		);
	}

	override start(): void {
		const { drag, marker } = this;
		const layout = layoutOf(this.areaId);
		drag.map.ensure(Sprite).path = picturePath(layout?.background);
		drag.init();
		// Without a layout or a marker element there are no markers, and the map shows only its
		// background.
		this.markers = Object.values(layout?.Object ?? {}).flatMap((slot) =>
			marker
				? standOn(drag.map, instantiate(marker), slot).ensure(AreaBuildItem)
				: [],
		);
		// An item opens its city only while the map is at rest, and without the drag a tap on it
		// would do nothing.
		for (const item of this.markers) item.scaleDrag = drag;
		// Shows the pager and hides the markers that have no city yet, before the first answer.
		this.updateView();
		openView(V.MENU_VIEW, MenuStateEnum.AREA);
		this.askForArea();
	}

	frontPage(): void {
		if (this.pageId > 1) this.load(this.pageId - 1);
	}

	nextPage(): void {
		if (this.pageId < this.maxPage) this.load(this.pageId + 1);
	}

	toRes(): void {
		const { REPLACE_ALL } = ViewShowType;
		app.ui.show(V.AREA_RESOURCE_VIEW, REPLACE_ALL, null, this.areaId);
	}

	override updateView(): void {
		const { areaId, pageId, maxPage } = this;
		// The page may be known before the number of pages: page 3 with maxPage still 1 shows as
		// 3/3, and the button to the next page stays hidden.
		this.pager.show(areaId, pageId, Math.max(pageId, maxPage));
		for (const [slot, marker] of this.markers.entries()) {
			const entry = this.entryAt(areaId, pageId, slot);
			// A marker without a city is only hidden; it keeps its old data until the next
			// refresh.
			marker.node.active = entry !== undefined;
			if (entry) marker.refresh(entry, areaId, pageId);
		}
	}

	private get drag(): ScaleDrag {
		return this.node.ensure(ScaleDrag);
	}

	private get pager(): AreaPager {
		return this.node.part("pager", AreaPager);
	}

	private askForArea(): void {
		this.request.send(P.C_2_S_WORLD_AREA_INFO, { world_area_id: this.areaId });
		// Its answer sets maxPage and starts the loading of the page.
		send(P.C_2_S_AREA_GETMAXSEQNO, { area_id: this.areaId });
	}

	private load(part_id: number): void {
		// Counts as the current page before the answer comes, so two quick calls of nextPage from
		// page 2 ask for 3 and then 4.
		this.pageId = part_id;
		this.request.send(P.C_2_S_AREA_PARTLOAD, { area_id: this.areaId, part_id });
	}

	private showPart(pageId: number, entries: CityEntry[]): void {
		this.pageId = pageId;
		// An open pop-up goes on with the city that it shows.
		this.entries = entries.map((entry) => {
			// Found by name and not by slot, so a player's entry stays the same object even if the
			// city has moved. The new fields are written over the old ones.
			const shown = this.entries.find(
				({ playerName }) => playerName === entry.playerName,
			);
			return shown ? Object.assign(shown, entry) : entry;
		});
		this.updateView();
		// If the own city isn't on this page, index -1 finds no marker and center gets undefined.
		this.center(this.markers[entries.find(isOwnCity)?.seq_no ?? -1]?.node);
	}

	/** Brings the own city to the middle. All rows of cities fit between the bars of the HUD unless the player has zoomed in. */
	private center(own: SceneNode | undefined): void {
		const { drag } = this;
		const { scaleX: scale, x } = drag.map;
		const rows = this.markers.map(({ node }) => node.y);
		// Halfway between the lowest and the highest row, in the map's own units. Rows from -200
		// to 300 give 50; at scale 0.5 the map then goes to y = 20 - 25 = -5.
		const middle = (Math.min(...rows) + Math.max(...rows)) / 2;
		const isWhole = scale <= drag.minScale;
		// Zoomed in without the own city, the map stays where the player left it. Zoomed in with
		// it at (100, 80) and scale 1, the map moves to (-100, -80). Zoomed out, only x follows
		// the city and y fits all rows.
		if (own || isWhole)
			drag.setMapPosi({
				x: own ? -own.x * scale : x,
				y: own && !isWhole ? -own.y * scale : FREE_MIDDLE - middle * scale,
			});
	}

	/**
	 * Gives undefined for any area or page but the current one, so that news about others touches
	 * nothing here.
	 */
	private entryAt(areaId: number, pageId: number, slot: number) {
		const isShown = areaId === this.areaId && pageId === this.pageId;
		return this.entries.find(({ seq_no }) => isShown && seq_no === slot);
	}

	private change(
		areaId: number,
		pageId: number,
		slot: number,
		fields: Partial<CityEntry>,
	): void {
		const entry = this.entryAt(areaId, pageId, slot);
		if (!entry) return;
		// Writes into the shared object, so an open pop-up sees the new values too.
		Object.assign(entry, fields);
		this.updateView();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.AREA_MAP_VIEW]: AreaView;
	}
}
