import { LordCity } from "#core/common/LordCity";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { ScaleDrag } from "#core/view/ScaleDrag";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

type Sent = ReceivedRecord<typeof P.S_2_C_AREA_ZONE_ADD>["area_info"];
/** A city of an area. The map, its marker and the pop-up share one object. */
export type CityEntry = { -readonly [Field in keyof Sent]: Sent[Field] } & {
	/** The server second at which its protection ends or has ended. */
	protectedUntil: number;
};

export const cityOf = (sent: Sent): CityEntry => ({
	...sent,
	protectedUntil: clock.serverUTCTime + sent.protectTime,
});

export const isOwnCity = ({ country_type, playerName }: Sent): boolean =>
	country_type === app.role.countryId && playerName === app.role.accName;

export const lookOf = (entry: CityEntry) => ({
	country: entry.country_type,
	look: entry.appearanceType,
	skin: entry.city_skin,
});

/** A slot of the area map with the city that stands in it. */
export class AreaBuildItem extends Component {
	scaleDrag: ScaleDrag | null = null;
	data?: CityEntry;
	areaId = 0;
	pageId = 0;

	override onLoad(): void {
		this.node.part("build", Button).onClick(() => {
			const { data, areaId, pageId } = this;
			if (data && this.scaleDrag?.isAtRest)
				openView(V.AREA_CITY_VIEW, data, areaId, pageId);
		});
	}

	refresh(data: CityEntry, areaId: number, pageId: number): void {
		Object.assign(this, { data, areaId, pageId });
		this.node.ensure(LordCity).show({
			...lookOf(data),
			name: `${data.playerName} Lv${data.level}`,
			attacks: data.attackVal,
			flag: data.flagName,
			protectedUntil: data.protectedUntil,
			isOwn: isOwnCity(data),
		});
	}
}
