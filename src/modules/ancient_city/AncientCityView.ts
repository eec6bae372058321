/*
 * Lists the ancient cities and leads from the picked one to an exploration by hand, a sweep or a
 * series. Loading sends enterReq, and ON_ANCIENT_ENTER draws the head, the rows and the picked
 * city; a level change or a drawn first-pass reward draws them again. Picking a city writes its
 * ident to the shared state, from which the exploration window takes it. The three ways stay shut
 * until enterData has come and while an exploration is under way.
 */
import { AncientCity } from "#cache/AncientCity";
import { CommonHeadView } from "#core/common/CommonHeadView";
import { GoodsRow } from "#core/common/GoodsRow";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { followLevels, listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { FirstPass, LAST_LAYER } from "#rules/ancientRules";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";
import { AncientCityHead } from "./AncientCityHead";
import { AncientCityRow, type CityRow } from "./AncientCityRow";
import { placePicture, sceneryOf } from "./pictures";
import { goodsOfReward, goodsOfRow } from "./steps";

/** The ancient cities, and the three ways to explore the chosen one. */
export class AncientCityView extends ViewBase {
	private readonly state = AncientCity.instance;
	private readonly cities = app.staticData.ancientCity.cities;

	override onLoad(): void {
		const { state, cities, list, body } = this;
		this.node
			.part("screen/common_head_ui", CommonHeadView)
			.initData(() => this.onCloseClick());
		// A curCityId that is not in the list gives -1, which becomes the first city.
		list.selectedIndex = Math.max(
			0,
			cities.findIndex(({ ident }) => ident === state.curCityId),
		);
		list.onSelect(() => this.drawCity());
		body.part("btn_one_key", PushButton).text = lang(
			"dialog.ancientCity.text97",
		);
		body.part("btn_sweep", PushButton).text = lang("dialog.ancientCity.text93");
		body.part("btn_first", PushButton).onClick(() => this.takeFirstPass());
		listen(this, EventEnum.ON_ANCIENT_ENTER, () => this.draw());
		listen(this, EventEnum.ON_ANCIENT_FIRST_PASS_REWARD, (rewards) => {
			openView(V.COMMON_REWARD_UI, rewards.map(goodsOfReward));
			this.draw();
		});
		followLevels(this, () => this.draw());
		state.msg.enterReq();
	}

	/** After an exploration that was left, the counters are out of date. */
	override onRestart(): void {
		if (this.state.isUnderWay) this.state.msg.enterReq();
	}

	private get body() {
		return this.node.need("screen/body");
	}

	private get list(): PickList<CityRow> {
		return this.body.part("list", PickList).of(AncientCityRow);
	}

	private draw(): void {
		this.body.part("head", AncientCityHead).updateData();
		this.list.setData(this.cities);
		this.drawCity();
	}

	private drawCity(): void {
		const { state, body } = this;
		const city = this.list.picked;
		if (!city) return;
		const { ident, name, Treasure, FirstReward } = city;
		// Has to be set before a window opens, since ExploreView reads curCityId and gets no
		// argument.
		state.curCityId = ident;
		body.part("scene/canvas/picture", Sprite).path = sceneryOf(ident);
		body.part("scene/place", Sprite).path = placePicture(ident);
		body.part("scene/name", Label).text = name;
		body
			.part("treasure", GoodsRow)
			.show(Treasure.map((row) => goodsOfRow(row)));
		body
			.part("first", GoodsRow)
			.show(FirstReward.map((row) => goodsOfRow(row)));
		// WAITING shows a ready button, DRAWN shows the mark in its place, and otherwise, also
		// without info, the button stays visible but not ready.
		const firstPass = state.getCityInfo(ident)?.first_pass;
		body.need("drawn").active = firstPass === FirstPass.DRAWN;
		body.need("btn_first").active = firstPass !== FirstPass.DRAWN;
		body.part("btn_first", PushButton).isReady =
			firstPass === FirstPass.WAITING;

		this.offer(city, "btn_explore", () => {
			if (state.exploreTimesCheck()) openView(V.ANCIENT_CITY_EXPLORE);
		});
		this.offer(city, "btn_sweep", () => openView(V.ANCIENT_CITY_SWEEP));
		this.offer(city, "btn_one_key", () => openView(V.ANCIENT_CITY_ONEKEY));
	}

	private offer(
		{ levelLimit, name }: CityRow,
		path: string,
		open: () => void,
	): void {
		const { state } = this;
		// The click handler keeps this value until the next draw, which a level change brings
		// about. If enterData is missing or an exploration still counts as under way, the click
		// asks the server for the present state instead of opening the window, and the player has
		// to click again afterwards.
		const isOpen = app.role.level >= levelLimit;
		const button = this.body.part(path, PushButton);
		button.isReady = isOpen;
		button.onClick(() => {
			if (!isOpen) warn(`主城${levelLimit}级后可探索${name}`);
			else if (state.enterData && !state.isUnderWay) open();
			else state.msg.once(() => state.msg.enterReq());
		});
	}

	private takeFirstPass(): void {
		const { msg, curCityId } = this.state;
		// The click handler stays in place while the button isn't ready, so the state is checked
		// here, and a tap too early gets the reason.
		if (this.state.getCityInfo(curCityId)?.first_pass === FirstPass.WAITING)
			msg.once(() => msg.firstPassReq(curCityId));
		else warn(`首次通过第${LAST_LAYER}层后可领取`);
	}

	private onCloseClick(): void {
		this.disposeSelf();
		app.ui.playBgmByType(V.MAIN_CITY_VIEW);
	}
}
