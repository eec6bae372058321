import type { Listen } from "#cache/Cache";
import type { General } from "#cache/General";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView, toastGain } from "#utils/ui";
import type { GeneralData } from "./GeneralData";

const skinRow = (id: number) =>
	app.staticData.generalSkin.getGeneralDataBySkin(id);

/** Keeps the skins that the role has collected, and who wears which. */
export function watchSkins(cache: General, on: Listen): void {
	let listed: readonly number[] = [];
	// One among other rewards comes only with the whole warehouse, and their list can't be asked for.
	const collect = () => {
		const { allCollectSkinMap: skins } = cache;
		const { size } = skins;
		const owned = app.role.material.getItemById(Kind.GENERAL_SKIN);
		const stored = typeof owned === "object" ? [...owned] : [];
		skins.clear();
		for (const skin of [...listed, ...stored.map(([id]) => id)].map(skinRow))
			if (skin) skins.set(skin.ident, skin);
		// The window of a general whom it fits may be open.
		if (skins.size > size) events.emit(EventEnum.GENERAL_UPDATE);
	};
	on(P.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, ({ skinList }) => {
		listed = skinList;
		collect();
	});
	events.on(EventEnum.GENERAL_FEAST_RESOURCES_INFO, collect, cache);
	on(P.S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE, ({ skin_id, is_skin }) => {
		if (is_skin) {
			listed = [...listed, skin_id];
			collect();
			openView(V.COLLECTED_GENERAL_EFFECT_VIEW, skin_id);
		}
		// A skin that the role has already comes as goods.
		else
			for (const { name, num } of skinRow(skin_id)?.rewardList ?? [])
				toastGain(`${name}*${num}`);
	});
	on(P.S_2_C_GENERAL_EXTRA_SKIN_USE, ({ skinId, generalId }) => {
		const general = cache.getGeneralById(generalId);
		if (general) {
			general.general_skin_id = skinId;
			events.emit(EventEnum.COLLECT_GENERAL_USE_SKIN, general);
		}
		events.emit(EventEnum.GENERAL_UPDATE_SINGLE_GENERAL, general);
	});
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.COLLECT_GENERAL_USE_SKIN]: GeneralData;
		[EventEnum.GENERAL_UPDATE_SINGLE_GENERAL]: GeneralData | undefined;
	}
}
