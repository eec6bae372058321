/*
 * Shows one site of the world map and decides what a tap on it does. init() must come first, since
 * it sets the row that the other methods read; refresh() may then run as often as the world's data
 * changes, because it only sets what is shown.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { WorldObjectType as Site } from "#core/enum/WorldMapEnum";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { ANCIENT_LEVEL } from "#rules/ancientRules";
import type { WorldMapRow } from "#static_data/Tables";
import { openView, toast, warn } from "#utils/ui";
import { sitePicture } from "./sitePicture";

/** A site of the world map. */
export class WorldBuildItem extends Component {
	private row!: WorldMapRow;

	get ident(): number {
		return this.row.ident;
	}

	init(row: WorldMapRow): void {
		this.row = row;
		this.node.label = `site${row.ident}`;
		this.node.ensure(Button).onClick(() => {
			// A tap counts only while the map lies still, so a drag that ends on a site doesn't
			// enter it. Without a ScaleDrag above it the site can't be entered at all.
			if (this.node.getAbove(ScaleDrag)?.isAtRest) this.enter();
		});
		this.refresh();
	}

	refresh(): void {
		const { node, row } = this;
		const country = app.role.world.holderOf(row.ident);
		node.part("picture", Sprite).path = sitePicture(row);
		node.part("plate/name", Label).text = row.name;
		node.need("plate/tier").active = row.type === Site.AREA;
		node.part("plate/tier", Label).text = `${row.maxLevel}级`;
		node.need("plate/flag").active = country > 0;
		// A holder of 0 means nobody, for whom there is no flag to set.
		if (country) node.part("plate/flag", CountryFlag).country = country;
		node.need("arrow").active = row.ident === app.role.worldAreaId;
	}

	private enter(): void {
		const { type, ident, name } = this.row;
		const { role, ui, staticData } = app;
		if (type === Site.AREA)
			ui.show(V.AREA_MAP_VIEW, ViewShowType.REPLACE_ALL, null, ident, 1);
		else if (type === Site.SEASON) role.newWorld.enterNewWorld();
		else if (type !== Site.ANCIENT_CITY) {
			// A site without a view of its own, such as farmland, only tells its name and holder,
			// or 无主 when nobody holds it.
			const holder = staticData.types.getCountryTypeById(
				role.world.holderOf(ident),
			);
			toast(`${name}：${holder ? `归属${holder.name}` : "无主"}`);
		} else if (role.level >= ANCIENT_LEVEL) openView(V.ANCIENT_CITY);
		else warn(`主城${ANCIENT_LEVEL}级后可探索古城`);
	}
}
