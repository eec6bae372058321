/*
 * Searches one city for spies and attacks those listed. init has to store the city before onLoad,
 * which titles the window, hooks up the answers and sends the first request. BEGIN records gather
 * in coming until END hands them to the list. The answer to a search or an attack is not drawn
 * itself but leads to a new request, while the searches left are drawn from the role's state.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { dayCount } from "#modules/new_world/dayCount";
import { cityName } from "#modules/new_world/places";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";

type Spy = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN
>["spy_ary"][number];

/** Searches an own city for spies, and fights those who are found. */
export class SearchSpyView extends PopView {
	private cityId = 0;
	/** The spies of an answer that is still coming. */
	private readonly coming: Spy[] = [];
	/**
	 * One for the whole view, so the attack buttons of all rows share it.
	 */
	private readonly request = new SingleRequest(this);

	override init(cityId: number): void {
		this.cityId = cityId;
	}

	override onLoad(): void {
		// Copied once for the title, the search and the check of answers below; if init came
		// later, they would keep city 0.
		const { node, cityId: city_id } = this;
		const list = node
			.part("bg/list", RecyclingList<Spy>)
			.onRow((row, spy) => this.drawSpy(row, spy));
		node.part("bg", PopupFrame).title = `巡查${cityName(city_id)}`;
		node.part("bg/foot/search_btn", Button).onClick(() => {
			// With no searches left the function gives a text in place of a deal. Otherwise run
			// sends the search, and target names the city it is for.
			spend(() =>
				app.role.newWorld.spy.leftSeekNum === 0
					? lang("newWorld.redland.timesOut")
					: {
							target: `a search in ${city_id}`,
							run: () => send(P.C_2_S_NEWWORLD_INVESTIGATE_SPY, { city_id }),
						},
			);
		});
		receive(this, P.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN, ({ spy_ary }) =>
			this.coming.push(...spy_ary),
		);
		receive(this, P.S_2_C_NEWWORLD_CITY_SPY_INFO_END, (end) => {
			// Emptied before the city is checked, so the spies of another city are dropped and do
			// not turn up in the next list.
			const spies = this.coming.splice(0);
			if (end.city_id !== city_id) return;
			list.setData(spies);
			node.need("bg/empty").active = !spies.length;
		});
		// Either answer may mean that the list has changed, so the whole of it is asked for again.
		for (const answer of [
			P.S_2_C_NEWWORLD_SPY_INFO,
			P.S_2_C_NEWWORLD_ATTACK_SPY_RESULT,
		] as const)
			receive(this, answer, () => this.ask());
		listen(this, EventEnum.NEW_WORLD_SPY_SEEK_TIME, () => this.drawSeeks());
		this.drawSeeks();
		this.ask();
	}

	private ask(): void {
		send(P.C_2_S_NEWWORLD_REQUIRE_CITY_SPY_INFO, { city_id: this.cityId });
	}

	private drawSeeks(): void {
		const { leftSeekNum } = app.role.newWorld.spy;
		this.node.part("bg/foot/seeks", Label).text =
			lang("newWorld.redland.leftTimes") +
			dayCount(leftSeekNum, CommonConfig.BASE_SEEK_NUM);
		// The same test as at the tap: any count but 0 makes the button ready.
		this.node.part("bg/foot/search_btn", PushButton).isReady =
			leftSeekNum !== 0;
	}

	private drawSpy(
		row: SceneNode,
		{ index, country_id, server_name, name, level, end_time }: Spy,
	): void {
		row.part("flag", CountryFlag).country = country_id;
		row.part("name", Label).text = `[${server_name}]${name} Lv${level}`;
		row.part("time", Countdown).until(end_time);
		// The attack names the spy by the index from his record, not by his place in the list.
		row
			.part("attack_btn", Button)
			.onClick(() =>
				this.request.run(() =>
					send(P.C_2_S_NEWWORLD_ATTACK_SPY, { city_id: this.cityId, index }),
				),
			);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_SEARCH_SPY_VIEW]: SearchSpyView;
	}
}
