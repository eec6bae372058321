/*
 * Draws one resource land as a marker: its picture and arrow and, once a named occupier is known,
 * his flag, name and head count. refresh binds the marker to a page and a table row and clears the
 * owner; refreshOwner then fills in what a record tells. Both end in drawArrow, which an occupy
 * event runs as well. A tap hands the marker itself to the info window, so refresh has to come
 * before any tap or event that reads json.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { RedLandType } from "#core/enum/NewWorldEnum";
import { SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { onTapAny } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { bannerOf } from "#modules/new_world/places";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { LAND_SEATS } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import type { RLRes1Row } from "#static_data/Tables";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { picturePath } from "#utils/picturePath";
import { openView } from "#utils/ui";
import { FIRST_PAGE, holds, landName, occupierText } from "./lands";

type Occupation = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST
>["occupy_info"];

/**
 * Zero seconds give an empty text, so no bare caption stays behind.
 */
const protection = (seconds: number) =>
	seconds
		? `${lang("area.protectTime")} : ${DateTimeUtil.downTime(seconds, SHOW_DOWN_TIME_TYPE.CHINESE)}`
		: "";

/** A resource land with its occupier. One marker serves both pages. */
export class NewWorldLandItem extends Component {
	page = FIRST_PAGE;
	json!: RLRes1Row;
	data?: Occupation;

	get ident(): number {
		return this.json.ident;
	}

	override onLoad(): void {
		const { node } = this;
		// The type is read at the tap, not at load, since a turned page may have given the marker
		// another row.
		onTapAny([node.need("bg"), node.need("title")], () =>
			openView(
				this.json.type === RedLandType.SMALL
					? V.NEW_WORLD_SINGLE_LAND_INFO_VIEW
					: V.NEW_WORLD_LAND_INFO_VIEW,
				this,
			),
		);
		listen(this, EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE, () =>
			this.drawArrow(),
		);
	}

	refresh(page: number, row: RLRes1Row): void {
		this.page = page;
		this.json = row;
		this.node.part("bg", Sprite).path = picturePath(row.icon);
		// Clears the owner of the land drawn before; the record for the new one comes later, if at
		// all.
		this.refreshOwner(undefined);
	}

	/** A record without a name tells of a free land. */
	refreshOwner(record: Occupation | undefined): void {
		const { node } = this;
		const owner = record?.name ? record : undefined;
		// Keeps the record as it came, even without a name, while the texts and the flag go by
		// owner.
		this.data = record;
		node.part("title/plate/name", Label).text = owner
			? `[${owner.server_name}]${owner.name}`
			: landName(this.json.type);
		node.part("flag", Sprite).path = owner ? bannerOf(owner.country_id) : "";
		node.part("occupiers", RichText).text = owner
			? occupierText(`${owner.occupier_num}/${LAND_SEATS}`)
			: "";
		// Goes by record, not owner, so a free land can still count down its protection. No record
		// means 0.
		node.part("protection", Countdown).until(record?.protect_time ?? 0, {
			format: protection,
		});
		this.drawArrow();
	}

	private drawArrow(): void {
		this.node.need("arrow").active = holds(this.page, this.json);
	}
}
