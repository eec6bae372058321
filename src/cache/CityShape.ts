/*
 * Keeps which city skins the role owns and which one is worn, and turns the owned ones into a
 * share of power. An info answer replaces both and books the new power before its event goes out,
 * so listeners read finished state. An added skin merely triggers a fresh info request. The
 * request methods change nothing here; the state moves when the server answers.
 */
import { Cache } from "#cache/Cache";
import { RolePower } from "#cache/role/RolePower";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** Looks of the role's city on the maps. */
export class CityShape extends Cache {
	/** The look in use, 0 for the plain city. */
	defaultId = 0;
	private skins: readonly number[] = [];
	/** What they add to power, in thousandths. */
	private thousandths = 0;

	constructor() {
		super("CityShape");
		this.on(P.S_2_C_CITY_SKIN_ADD, () => this.citySKinInfoReq());
		this.on(P.S_2_C_CITY_SKIN_INFO, ({ default_id, skin_infos }) => {
			this.defaultId = default_id;
			// "3,7" becomes [3, 7]. An empty text must not be split, since that would give one
			// entry that `Number` turns into the id 0.
			this.skins = skin_infos ? skin_infos.split(",").map(Number) : [];
			app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_CITY_SKIN);
			this.updatePower();
			events.emit(EventEnum.ON_CITY_SKIN_LOAD);
		});
		this.on(P.S_2_C_CITY_SKIN_SELECT, (record) => {
			// Other players' changes pass through here too; they leave `defaultId` alone but are
			// still announced.
			if (record.accid === app.role.accId) this.defaultId = record.ident;
			events.emit(EventEnum.ON_CITY_SKIN_CHANGE, record);
		});
		this.on(P.S_2_C_AREA_ZONE_ADD, (record) =>
			events.emit(EventEnum.ON_CITY_INFO_CHANGE, record),
		);
	}

	citySKinInfoReq(): void {
		send(P.C_2_S_CITY_SKIN_INFO, {});
	}

	/** 0 takes the skin off. */
	citySkinChangeReq(ident: number): void {
		send(P.C_2_S_CITY_SKIN_SELECT, { ident });
	}

	cityFlagChangeReq(record: { readonly flag_name: string }): void {
		send(P.C_2_S_CHANGE_PALYER_FLAG, record);
	}

	get forceValue(): number {
		return this.thousandths / 1000;
	}

	hasSkin(id: number): boolean {
		return this.skins.includes(id);
	}

	isDefaultSkin(id: number): boolean {
		return this.defaultId === id;
	}

	private updatePower(): void {
		const before = this.thousandths;
		// Starts from zero because the list replaces the old one. Each increase loses its fraction
		// before it is added: 12.7 and 5 give 17, which `forceValue` reports as 0.017. An id
		// without a row adds nothing.
		this.thousandths = 0;
		for (const id of this.skins)
			this.thousandths += Math.trunc(
				app.staticData.cityFacade.getItemById(id)?.increase ?? 0,
			);
		RolePower.instance.updatePower(before, this.thousandths);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ON_CITY_SKIN_CHANGE]: ReceivedRecord<
			typeof P.S_2_C_CITY_SKIN_SELECT
		>;
		[EventEnum.ON_CITY_INFO_CHANGE]: ReceivedRecord<
			typeof P.S_2_C_AREA_ZONE_ADD
		>;
	}
}
