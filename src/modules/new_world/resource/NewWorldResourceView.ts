import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { fillPlaces } from "#core/view/lookup";
import { listen, receive, receiveOwn } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import type { Element } from "#engine/jsx-runtime";
import { instantiate } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";
import { askForHeld } from "./LandWindow";
import { FIRST_PAGE, landsOfPage } from "./lands";
import { NewWorldLandItem } from "./NewWorldLandItem";

/** The tables' places count in a space of this size, from its upper left corner. */
const [MAP_WIDTH, MAP_HEIGHT] = [1000, 600];

/** The resource lands of the season map, a page at a time. */
export class NewWorldResourceView extends ViewBase {
	_landPfb: Element | null = null;
	private page = FIRST_PAGE;
	private markers: NewWorldLandItem[] = [];
	/** The end of the last time on a land that was over. */
	private ended = 0;

	override onLoad(): void {
		this.layMarkers();
		this.node
			.part("notice", Button)
			.onClick(() => openView(V.NEW_WORLD_NOTICE_VIEW));
		listen(this, EventEnum.NEW_WORLD_RES_LAND_PAGE_CHANGE, (page) =>
			this.refresh(page),
		);
		receiveOwn(
			this,
			P.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE,
			({ occupy_info_ary }) => {
				// Lands of both pages have the same numbers.
				const asked = answeredRequest(
					P.C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE,
				);
				if (asked?.index !== this.page) return;
				for (const record of occupy_info_ary)
					this.markerOf(record.ident)?.refreshOwner(record);
			},
		);
		receive(
			this,
			P.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST,
			({ index, occupy_info }) => {
				if (index === this.page)
					this.markerOf(occupy_info.ident)?.refreshOwner(occupy_info);
			},
		);
		openView(V.NEW_WORLD_MENU_VIEW);
		openView(V.NEW_WORLD_PAGE_VIEW);
	}

	markerOf(ident: number): NewWorldLandItem | undefined {
		return this.markers.find(
			(marker) => marker.node.active && marker.ident === ident,
		);
	}

	/** When the role's time on a land is over, asks what it holds now. */
	override update(): void {
		const end = app.role.newWorld.personalRes?.end_time ?? 0;
		if (!end || end > clock.serverUTCTime || end === this.ended) return;
		this.ended = end;
		askForHeld();
	}

	/** Both pages use the places of the first. */
	private layMarkers(): void {
		const { _landPfb: prefab } = this;
		if (!prefab) return;
		this.markers = landsOfPage(FIRST_PAGE).map((row) => {
			const marker = instantiate(prefab).ensure(NewWorldLandItem);
			marker.refresh(FIRST_PAGE, row);
			marker.node.position.set(row.x - MAP_WIDTH / 2, MAP_HEIGHT / 2 - row.y);
			this.node.need("map_bg").addChild(marker.node);
			return marker;
		});
	}

	private refresh(page: number): void {
		const rows = landsOfPage(page);
		this.page = page;
		fillPlaces(this.markers, rows, (marker, row) => marker.refresh(page, row));
		send(P.C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE, { index: page });
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_RESOURCE_VIEW]: NewWorldResourceView;
	}
}
