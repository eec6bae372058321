import type { NewWorldCityData } from "#cache/new_world/NewWorldCityData";
import { NewWorldMoveStateEnum as Move } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { secondsUntil } from "./places";

/** Spies set out between these hours of the device's day. */
const FIRST_SPY_HOUR = 10;
const LAST_SPY_HOUR = 21;

/** Attacks or defends a city: marches there, or opens its fight. `onDone` runs unless the order is refused or waits for an answer. */
export function fightFor(city: NewWorldCityData, onDone: () => void): void {
	const { newWorld, legion, countryId } = app.role;
	const { moveStatus: move } = newWorld;
	const isOwn = city.countryId === countryId;
	if (!isOwn && !city.canAttack) warn(lang("newworld.countrywar.info13"));
	else if (!legion.isInLegion) warn(lang("newworld.countrywar.info11"));
	else if (!move) warn(lang("eq.errored"));
	else if (
		move.status === Move.MOVING &&
		(isOwn || secondsUntil(move.move_end_time) > 0)
	)
		warn(lang("newworld.countrywar.info8"));
	else if (
		move.to_city_id !== city.ident &&
		newWorld.isUnderAttack(move.to_city_id)
	) {
		ask(() => ({
			question: lang("newworld.countrywar.info10"),
			run: () => newWorld.retreatCity(),
		}));
		onDone();
	} else
		newWorld.autoFight.interrupt(() => {
			proceed(city.ident);
			onDone();
		});
}

function proceed(cityId: number): void {
	const { newWorld } = app.role;
	if (secondsUntil(newWorld.moveStatus?.move_end_time ?? 0) > 0)
		warn(lang("newworld.countrywar.info8"));
	else if (newWorld.getCurCityId() === cityId)
		openView(V.NEW_WORLD_COUNTRY_WAR_VIEW, cityId);
	else newWorld.autoFight.moveToCity(cityId);
}

export function assembleAt({ ident: city_id, name }: NewWorldCityData): void {
	ask(() => {
		const { assembleCityId, assembleCd } = app.role.newWorld;
		if (city_id === assembleCityId) return lang("newWorld.city.hint1");
		if (secondsUntil(assembleCd) > 0) return lang("newWorld.city.hint2");
		return {
			question: lang("newWorld.city.hint3", name),
			run: () => send(P.C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY, { city_id }),
		};
	});
}

export function moveInto({ ident: city_id, name }: NewWorldCityData): void {
	ask(() => ({
		question: lang("newWorld.city.hint4", name),
		run: () => {
			if (app.role.newWorld.isWarOpening) warn(lang("newWorld.city.hint5"));
			else send(P.C_2_S_NEWWORLD_MOVEIN_CITY, { city_id });
		},
	}));
}

/** Sends a spy from a neighbouring own city; returns whether he has set out. */
export function spyOn({ ident: to_city_id }: NewWorldCityData): boolean {
	const { newWorld, countryId } = app.role;
	const hour = clock.serverDate.getHours();
	const from_city_id = app.staticData.redLandMap
		.getRoundCitysId(to_city_id)
		.find((id) => newWorld.getCityInfo(id).countryId === countryId);
	if (newWorld.spy.isSpying(to_city_id)) warn(lang("newWorld.spy.text_4"));
	else if (hour < FIRST_SPY_HOUR || hour > LAST_SPY_HOUR)
		warn(lang("newWorld.spy.text_1"));
	else if (newWorld.spy.leftSpyNum === 0)
		warn(lang("newWorld.redland.timesOut"));
	else if (!from_city_id) warn(lang("newWorld.spy.text_3"));
	else {
		send(P.C_2_S_NEWWORLD_SPY, { from_city_id, to_city_id });
		return true;
	}
	return false;
}
