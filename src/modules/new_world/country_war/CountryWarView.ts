import {
	playersOfCountry,
	WARRING_COUNTRIES,
} from "#cache/new_world/CountryScores";
import { EventEnum } from "#core/enum/EventEnum";
import { NewWorldAutoFightEnum } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { PushButton } from "#core/look/PushButton";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import {
	switchAutoFight,
	WAR_STANDING,
} from "#modules/new_world/NewWorldLeftTopBar";
import {
	bannerOf,
	cityIcon,
	cityName,
	countryName,
} from "#modules/new_world/places";
import { FULL_LIFE } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { largePlace } from "#utils/largePlace";
import { openView, toast, warn } from "#utils/ui";
import { mayStrike, restLeft } from "./attackChecks";

/** The fight in one city: its wall, who stands there, and the role's own attacks. */
export class CountryWarView extends ViewBase {
	private cityId = 0;
	private isWatching = false;

	override init(cityId: number, isWatching = false): void {
		this.cityId = cityId;
		this.isWatching = isWatching;
	}

	override onLoad(): void {
		const { node } = this;
		const { newWorld } = app.role;
		node.part("screen/body/field/name", Label).text = cityName(this.cityId);
		node.part("screen/body/field/city", Sprite).path = largePlace(
			cityIcon(this.cityId),
		);
		node
			.part("screen/body/side/own/rest", Countdown)
			.run(restLeft, { format: (left) => (left ? `${left}秒` : "就绪") });
		node.need("screen/body/side/orders").active = !this.isWatching;
		node.need("screen/body/side/watching").active = this.isWatching;
		this.bindOrders();
		for (const event of [
			...WAR_STANDING,
			EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH,
			EventEnum.NEW_WORLD_CITY_PLAYER_REFRESH,
		] as const)
			listen(this, event, () => this.draw());
		listen(this, EventEnum.NEW_WORLD_ATTACK_SUC, ({ cityId, countryId }) => {
			this.draw();
			if (cityId === this.cityId) tellVictor(cityId, countryId);
		});
		listen(this, EventEnum.NEW_WORLD_ATTACK_WALL, () =>
			node.part("screen/body/field/blow", EffectNode).play(),
		);
		listen(this, EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, () => {
			if (!newWorld.isWarFighting) this.disposeSelf();
		});
		// Nobody tells when the city's protection ends.
		this.schedule(() => this.draw(), 1);
		new SingleRequest(this).follow(() => newWorld.enterCity(this.cityId));
		this.draw();
	}

	override disposeSelf(): void {
		app.role.newWorld.leaveCity();
		super.disposeSelf();
	}

	private bindOrders(): void {
		const { node } = this;
		node.part("screen/body/side/orders/enemy_btn", Button).onClick(() => {
			if (app.role.newWorld.getCityInfo(this.cityId).canAttack)
				openView(V.NEW_WORLD_ENEMY_INFO_VIEW);
			else warn(lang("newworld.countrywar.info13"));
		});
		node.part("screen/body/side/orders/wall_btn", Button).onClick(() => {
			if (mayStrike()) app.role.newWorld.reqAttackWall();
		});
		node
			.part("screen/body/side/orders/auto", Toggle)
			.onToggle((toggle) =>
				switchAutoFight(toggle, NewWorldAutoFightEnum.NEW_WORLD_COUNTRY_WAR),
			);
	}

	private draw(): void {
		const { node, cityId } = this;
		const { newWorld, countryId } = app.role;
		const city = newWorld.getCityInfo(cityId);
		const players = newWorld.getCityPlayerInfo(cityId);
		node.part("screen/body/field/flag", Sprite).path = bannerOf(city.countryId);
		node
			.part("screen/body/field/wall", ProgressBar)
			.show(city.curDefend, city.maxDefend);
		node.need("screen/body/field/protected").active = !city.canAttack;
		let enemies = 0;
		for (const country of WARRING_COUNTRIES) {
			const count = players ? playersOfCountry(players, country) : 0;
			if (country !== countryId) enemies += count;
			node.part(
				`screen/body/side/players/country${country}/value`,
				Label,
			).text = `${count}人`;
			node.need(`screen/body/field/army${country}`).active = count > 0;
		}
		node.part("screen/body/side/own/score/value", Label).text =
			newWorld.curIntegral;
		node
			.part("screen/body/side/own/life", ProgressBar)
			.show(newWorld.curlife, FULL_LIFE);
		node.part("screen/body/side/orders/enemy_btn", PushButton).isReady =
			city.canAttack && enemies > 0;
		node.part("screen/body/side/orders/wall_btn", PushButton).interactable =
			city.canAttack && city.countryId !== countryId;
		node.part("screen/body/side/orders/auto", Toggle).isOn =
			newWorld.autoFight.isOn;
	}
}

function tellVictor(city: number, country: number): void {
	const news = `${countryName(country)}军攻占${cityName(city)}`;
	if (country === app.role.countryId) toast(news);
	else warn(news);
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_COUNTRY_WAR_VIEW]: CountryWarView;
	}
}
