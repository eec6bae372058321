/*
 * Shows a child in the school either the cities on offer or the one it governs, depending on its
 * section. `updateInfo` stores the child, draws what is known and asks the server for the rest;
 * the answer comes back as an event that draws again. Choosing a city or asking for others just
 * sends a request, and the panel changes when the child's data does.
 */
import type { ChildData } from "#cache/child/ChildData";
import { GoodsLine } from "#core/common/GoodsLine";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { PickList } from "#core/look/PickList";
import { Stars } from "#core/look/Stars";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { askBeforeStep, SchoolPanel } from "#modules/child/SchoolPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { CITY_AFFAIRS, quarterUpkeep } from "#rules/childCityRules";
import type { RedChildrenCityRow } from "#static_data/Tables";
import { Goods } from "#utils/Goods";
import { openView } from "#utils/ui";
import { askForCity } from "./askForCity";
import { cityPicture, governedPicture } from "./cityPicture";
import { termText } from "./quarters";

/** A city that a child can govern, and what each quarter there takes. */
export class CityCard extends ListItem<RedChildrenCityRow> {
	override setData(city: RedChildrenCityRow): void {
		const { node } = this;
		node.part("view/canvas/picture", Sprite).replaceBy(cityPicture(city));
		node.part("name", Label).text = city.name;
		node.part("stars", Stars).show(city.quality, 3);
		node
			.part("upkeep", GoodsLine)
			.show(
				quarterUpkeep(city.quality).map(({ kind, amount }) =>
					Goods.getCostInfoNew(kind, 0, amount),
				),
			);
	}
}

/** The cities on offer, or the one that the child governs. */
export class ChildCityListPanel extends SchoolPanel {
	private child?: ChildData;

	override onLoad(): void {
		for (const event of [
			EventEnum.CHILD_DATA_CHANGED,
			EventEnum.CHILD_UPDATE_CITY_INFO,
		] as const)
			listen(this, event, () => this.draw());
	}

	override updateInfo(child: ChildData): void {
		this.child = child;
		this.draw();
		const { section, city, cityList } = child;
		// A governor needs the city itself, any other child a list with something in it. An empty
		// list has length 0 and so leads to a request as well.
		const isKnown = section === Section.ELEVEN ? city : cityList.length;
		if (!isKnown) askForCity(child);
	}

	private draw(): void {
		const { node, child } = this;
		// The events can come before `updateInfo` has given a child.
		if (!child) return;
		const isGoverning = child.section === Section.ELEVEN;
		showNodes(node, { offer: !isGoverning, governed: isGoverning });
		if (isGoverning) this.drawGoverned(child);
		else this.offerCities(child);
	}

	private offerCities(child: ChildData): void {
		const { pos, cityList } = child;
		const { node } = this;
		const { childCity } = app.staticData;
		const list = partOf(node, "cities", PickList).of(CityCard);
		// Taken before the list is filled again, so that a redraw keeps the player's choice if
		// that city is still on offer. The comparison is by object and relies on the table giving
		// the same row for the same id.
		const { picked } = list;
		onTaps(node, {
			btnOther: () => send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH, { pos }),
		});
		// Each pick binds the choose button to the id and name of that city. An id that the table
		// doesn't know turns into an empty list and leaves no card: of two ids with one unknown,
		// one card is shown.
		list
			.onPick(({ ident: cityId, name }) =>
				onTaps(node, {
					btnChoose: () =>
						askBeforeStep(
							child,
							`赴任后须付过一季花费才能召回，确定前往${name}吗？`,
							() =>
								send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, { pos, cityId }),
						),
				}),
			)
			.show(
				cityList.flatMap((id) => childCity.getItemById(id) ?? []),
				(city) => city === picked,
			);
	}

	private drawGoverned(child: ChildData): void {
		const governed = this.node.need("governed");
		const { requirementTypeJson: types } = app.staticData;
		governed
			.part("view/canvas/picture", Sprite)
			.replaceBy(governedPicture(child));
		// The section can say that the child governs before the city has arrived; the name stays
		// empty until then.
		governed.part("cityName", Label).text = child.city?.name ?? "";
		governed.part("time", Label).text = termText(child);
		governed
			.part("facts", FactRows)
			.show(
				CITY_AFFAIRS.map((affair) => [
					types.getTypeName(affair),
					child.getAffairVal(affair),
				]),
			);
		onTaps(governed, {
			// Does nothing while the city is unknown, as the city view couldn't draw itself
			// without it.
			btnGovern: () => child.city && openView(V.CHILD_CITY_VIEW, child),
		});
	}
}
