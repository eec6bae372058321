import type { FieldOwner } from "#cache/AreaResource";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { MenuStateEnum } from "#core/enum/GameEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { keepAsking } from "#core/view/keepAsking";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { AreaPager } from "#modules/area/AreaPager";
import { layoutOf } from "#modules/area/maps";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";
import { openView } from "#utils/ui";
import { AreaResourceItem } from "./AreaResourceItem";

/** The picture in which the table counts, and the point of it that lies in the middle of the screen. */
const PICTURE = { width: 1554, height: 1036, x: 427, y: 248 } as const;

/** After these a field of the role has changed; they don't tell how. */
const DEEDS = [
	P.S_2_C_DOUBLE_RES_PRODUCT,
	P.S_2_C_PATROL_RES,
	P.S_2_C_PLUNDER_RES,
] as const;

/** The farmlands and silver mines of an area, page by page. */
export class AreaResourceView extends ViewBase {
	point: Element | null = null;
	areaId = 0;

	private page = 1;
	private lastPage = 1;
	private readonly items: AreaResourceItem[] = [];
	/** By the idents of their fields. */
	private readonly owners = new Map<number, FieldOwner>();
	private readonly request = new SingleRequest(this);

	override init(areaId = app.role.worldAreaId): void {
		this.areaId = areaId;
		this.lastPage =
			app.staticData.worldMap.getItemById(areaId)?.resourcePage ?? 1;
	}

	override matches(areaId: unknown): boolean {
		return areaId === this.areaId;
	}

	override onLoad(): void {
		this.node.part("ground", Sprite).path = picturePath(
			layoutOf(this.areaId)?.background,
		);
		this.addPoints();
		this.pager.onTurn(
			() => this.frontPage(),
			() => this.nextPage(),
		);
		this.node
			.part("pager/to_area", PushButton)
			.onClick(() => this.toArea()).text = lang("resource.area");
		listen(
			this,
			EventEnum.ON_RESOURCE_UPDATE,
			({ area_id, page_id, res_infos }) => {
				if (area_id !== this.areaId || page_id !== this.page) return;
				// The answer to this query names every field that is taken, others only one.
				if (answeredRequest(P.C_2_S_REQUEST_AREA_RES_INDO)) this.owners.clear();
				for (const owner of res_infos) {
					const ident = app.role.areaResouce.indexToIdent(owner.id);
					if (owner.owner_name) this.owners.set(ident, owner);
					else this.owners.delete(ident);
				}
				this.refresh();
			},
		);
		for (const id of DEEDS) receive(this, id, () => this.reload());
	}

	override start(): void {
		openView(V.MENU_VIEW, MenuStateEnum.RES);
		send(P.C_2_S_BATTLE_PROTECT_INFO, {});
		this.load(1);
		keepAsking(this, () => this.reload());
	}

	frontPage(): void {
		if (this.page > 1) this.load(this.page - 1);
	}

	nextPage(): void {
		if (this.page < this.lastPage) this.load(this.page + 1);
	}

	toArea(): void {
		const { REPLACE_ALL } = ViewShowType;
		app.ui.show(V.AREA_MAP_VIEW, REPLACE_ALL, null, this.areaId, 1);
	}

	refresh(): void {
		const { areaId, page } = this;
		this.pager.show(areaId, page, this.lastPage);
		for (const item of this.items) {
			const yieldRow = app.staticData.types.getTypesByKeyAndIdent(
				"Yield",
				app.role.areaResouce.getYieldId(item.ident, page),
			);
			item.refresh(yieldRow, this.owners.get(item.ident), areaId, page);
		}
	}

	private get pager(): AreaPager {
		return this.node.part("pager", AreaPager);
	}

	private addPoints(): void {
		if (!this.point) return;
		const across = CommonConfig.DESIGN_WIDTH / PICTURE.width;
		const up = CommonConfig.DESIGN_HEIGHT / PICTURE.height;
		for (const row of app.staticData.resouceMap.rows) {
			const node = this.node.need("scroll").addChild(instantiate(this.point));
			node.position.set(
				(row.nx - PICTURE.x) * across,
				(PICTURE.y - row.ny) * up,
			);
			node.zIndex = row.ny;
			const item = node.ensure(AreaResourceItem);
			item.init(row);
			item.reloadPage = () => this.reload();
			this.items.push(item);
		}
	}

	/** Redraws at once, so that a tap on a field names the page that the label shows. */
	private load(page: number): void {
		this.page = page;
		this.owners.clear();
		this.refresh();
		this.request.follow(() => this.reload());
	}

	/** Asks for the shown page again, which stays until the answer is there. */
	private reload(): void {
		app.role.areaResouce.areaResInfoReq(this.areaId, this.page);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.AREA_RESOURCE_VIEW]: AreaResourceView;
	}
}
