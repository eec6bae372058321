/*
 * Draws one row of a general list: either a head with its marks or the button that sells room.
 * Taps don't select anything here; they emit an event tagged with the module type, and the list
 * that listens under the same type stores the selection and redraws. Which marks appear is decided
 * by the table in headMarks.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import { openView } from "#utils/ui";
import { equipmentIcon, HEAD_MARKS } from "./headMarks";

export interface HeadData {
	readonly moduleType: HEAD_MODULE_TYPE;
	/** Left out, the row offers room for more generals. */
	readonly data?: GeneralData;
}

/** A general in a list, with the marks that its host shows. */
export class GeneralHeadItem extends ListItem<HeadData> {
	generlData?: GeneralData;
	private moduleType: HEAD_MODULE_TYPE = HEAD_MODULE_TYPE.NONE;

	override onLoad(): void {
		this.body.ensure(Button).onClick(() => this.headClickEvent(true));
	}

	/**
	 * Rows are recycled, so both halves are switched each time; otherwise a row that last sold
	 * room would keep its button beside a general.
	 */
	override setData({ moduleType, data }: HeadData): void {
		this.moduleType = moduleType;
		this.generlData = data;
		this.body.active = !!data;
		this.node.need("btnAdd").active = !data;
		if (data) this.draw(data);
	}

	/** The part that shows the general, and takes taps and drags. */
	get body() {
		return this.node.need("general");
	}

	selectStatus(isSelected: boolean): void {
		this.body.need("spSelected").active = isSelected;
	}

	/**
	 * In the pre-formation a tap opens the exchange view, even without a general, and selects
	 * nobody. Elsewhere a row without a general stays silent.
	 */
	headClickEvent(isTouch = false): void {
		const { generlData: general_data, moduleType } = this;
		if (moduleType === HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION)
			openView(V.GENERAL_EXCHANGE_VIEW);
		else if (general_data)
			events.emit(
				EventEnum.GENERAL_LIST_SELECT_HEAD,
				{ select_node: { general_data }, is_touch: isTouch },
				moduleType,
			);
	}

	private draw(general: GeneralData): void {
		const { body } = this;
		body.part("head", GeneralHead).show(general);
		body.part("level", Label).text = lang(
			"general.handbook.text8",
			general.level,
		);
		for (const [name, { hosts, isDue }] of Object.entries(HEAD_MARKS)) {
			// A prefab may lack some of the marks, so a missing node is skipped. The rest are set
			// to true or false, which clears what the row's previous general left.
			const mark = body.search(name);
			if (mark) mark.active = hosts.includes(this.moduleType) && isDue(general);
		}
		body.part("marks/spEquipStatus", Sprite).replaceBy(equipmentIcon(general));
	}
}
