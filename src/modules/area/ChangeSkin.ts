/*
 * Shows the city skins in a list with the details of the picked one beside it, and asks the server
 * to wear or remove a skin. What is owned and worn is read from the role's cityShape at each
 * drawing and isn't stored here. Requests go out without waiting; the load and change events then
 * redraw both the list and the details.
 */
import { skinEffect } from "#core/common/LordCity";
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { CityFacadeRow } from "#static_data/Tables";
import { largePlace } from "#utils/largePlace";
import { skinPicture } from "./CityShapeItem";

/** Types of skins that are only lent. */
const LENT = [4, 7];
/** Up to this one, the texts tell how a skin is obtained. */
const LAST_WITH_TEXT = 10;

/** Lists the city skins, and puts one on or takes it off. */
export class ChangeSkin extends PopView {
	/**
	 * Filtered once; the list's indices refer to this array and not to the table.
	 */
	private readonly skins = app.staticData.cityFacade.rows.filter(
		({ type }) => !LENT.includes(type),
	);

	override onLoad(): void {
		const { cityShape } = app.role;
		const captions = {
			"bg/title": 1,
			"bg/left_title/title": 2,
			"bg/right_bg/heading/title": 3,
			"bg/tips": 4,
			"bg/right_bg/change/text": 7,
			"bg/right_bg/back/text": 8,
		};
		for (const [path, number] of Object.entries(captions))
			this.node.part(path, Label).text = lang(`city.shape.text${number}`);
		// With nothing picked this sends 0, the same value with which the other button takes the
		// skin off.
		this.button("change").onClick(() => this.use(this.current?.ident ?? 0));
		this.button("back").onClick(() => this.use(0));
		listen(this, EventEnum.ON_CITY_SKIN_LOAD, () => this.draw());
		listen(this, EventEnum.ON_CITY_SKIN_CHANGE, () => this.draw());
		const { list, skins } = this;
		const find = (fits: (ident: number) => boolean) =>
			skins.findIndex(({ ident }) => fits(ident));
		const worn = find((ident) => cityShape.isDefaultSkin(ident));
		const owned = find((ident) => cityShape.hasSkin(ident));
		// Opens with the worn skin, else the first owned one, else the first of all. With none
		// worn and the first owned at index 3 it is 3; with neither, both searches give -1 and the
		// result is 0.
		list.selectedIndex = Math.max(0, worn < 0 ? owned : worn);
		list.onSelect(() => this.refreshShapeShow());
		this.draw();
		// What is drawn so far rests on the data at hand; the answer raises ON_CITY_SKIN_LOAD and
		// all is drawn again.
		cityShape.citySKinInfoReq();
	}

	private get list(): PickList<CityFacadeRow> {
		return this.node.part("bg/scroll", PickList<CityFacadeRow>);
	}

	private get current(): CityFacadeRow | undefined {
		return this.list.picked;
	}

	private button(name: "change" | "back"): PushButton {
		return this.node.need("bg/right_bg").part(name, PushButton);
	}

	private use(ident: number): void {
		app.role.cityShape.citySkinChangeReq(ident);
	}

	private draw(): void {
		// The rows themselves don't change, but setting them again makes each item look up anew
		// whether its skin is owned and worn.
		this.list.setData(this.skins);
		this.refreshShapeShow();
	}

	private refreshShapeShow(): void {
		// Without a picked row the details stay as they are.
		if (!this.current) return;
		const { ident, name, explain, value, increase } = this.current;
		const { cityShape } = app.role;
		const isOwned = cityShape.hasSkin(ident);
		const side = this.node.need("bg/right_bg");
		side.part("scene/city", Sprite).path = largePlace(skinPicture(ident));
		side.part("scene/effect", EffectNode).path = skinEffect(ident);
		side.part("scene/name", Label).text = name;
		side.part("scene/state", Label).setFields({
			text: lang(isOwned ? "city.shape.text6" : "city.shape.text5"),
			color: isOwned ? colors.gain : colors.shortage,
		});
		side.part("explain", Label).text = explain;
		// The table holds tenths of a percent: 125 becomes +12.5%. Any fraction of a tenth is cut
		// off.
		side.part("power/value", Label).text = `+${Math.trunc(increase) / 10}%`;
		// Skin 10 still takes its text from the language table; from 11 on the row's own value is
		// shown.
		side.part("condition", Label).text =
			ident > LAST_WITH_TEXT ? value : lang(`city.shape.text.id${ident}`);
		// Exactly one of the two buttons shows: the worn skin can be taken off, any other put on,
		// and that only if it is owned.
		this.button("back").node.active = cityShape.isDefaultSkin(ident);
		this.button("change").node.active = !cityShape.isDefaultSkin(ident);
		this.button("change").interactable = isOwned;
	}
}
