/*
 * Draws one field of a resource page and leads to its window on a tap. What comes from the table
 * row, such as the picture and the tap itself, is set once by init; what depends on the owner is
 * drawn anew by each refresh. A tap hands over the whole item, and the window reads the area, the
 * page and the yield from it, so init has to come first and refresh before a tap.
 */
import type { FieldOwner } from "#cache/AreaResource";
import { CountryFlag } from "#core/common/CountryFlag";
import { ViewModule as V } from "#core/enum/ViewModule";
import { WorldObjectType } from "#core/enum/WorldMapEnum";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { AreaResRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import { openView } from "#utils/ui";

/** A farmland or silver mine with its owner. */
export class AreaResourceItem extends Component {
	json!: AreaResRow;
	yieldJson?: { readonly ident: number };
	areaId = 0;
	pageId = 0;
	/** Asks who holds the fields of the page now. */
	reloadPage = (): void => {};

	get ident(): number {
		return this.json.ident;
	}

	/** Its number on the page. */
	get index(): number {
		return this.ident;
	}

	get isFarmland(): boolean {
		return this.json.type === WorldObjectType.FARMLAND;
	}

	get title(): string {
		return lang(this.isFarmland ? "resource.farmland" : "resource.silver");
	}

	init(row: AreaResRow): void {
		this.json = row;
		this.node.label = `field${row.ident}`;
		this.node.part("picture", Sprite).path = picturePath(row.icon);
		this.node
			.ensure(Button)
			.onClick(() => openView(V.RESOURCE_ITEM_VIEW, this));
	}

	refresh(
		yieldJson: AreaResourceItem["yieldJson"],
		owner: FieldOwner | undefined,
		areaId: number,
		pageId: number,
	): void {
		// Stored even though the item draws none of them: the window behind the tap builds its
		// requests from areaId and pageId.
		Object.assign(this, { yieldJson, areaId, pageId });
		const { node } = this;
		node.part("plate/name", Label).setFields({
			text: owner?.owner_name ?? this.title,
			color: owner ? colors.onPainting : colors.gain,
		});
		// A countryId of 0 hides the flag just as a missing owner does; the country is then not
		// set.
		node.need("plate/flag").active = Boolean(owner?.countryId);
		if (owner?.countryId)
			node.part("plate/flag", CountryFlag).country = owner.countryId;
		node.need("arrow").active = owner?.owner_name === app.role.accName;
		node.need("plunder").active = Boolean(owner?.plunderFlag);
		node.need("plunder_cd").active = (owner?.plunderCdTime ?? 0) > 0;
	}

	onPlundering(): void {
		this.node.part("plundering", Flash).play();
	}
}
