import type { Listen } from "#cache/Cache";
import type { General } from "#cache/General";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { toast } from "#utils/ui";
import { GeneralData, type GeneralRecord } from "./GeneralData";

/** Keeps the list of generals who wait, and lets them come and go. */
export function watchRecruiting(general: General, on: Listen): void {
	/** Recruited generals whose records have yet to come. */
	const awaited = new Set<number>();

	on(P.S_2_C_CRUITEGENRALIDS, ({ ids }) => {
		general.recruitList.clear();
		// The low half is the general, the high one his level.
		for (const id of ids)
			if (id & 0xffff) general.addRecruit(id & 0xffff, id >>> 16);
		events.emit(EventEnum.GENERAL_RECRUIT_INFOS);
	});
	on(P.S_2_C_ADD_GENARAL_CRUITED, ({ genaralId }) => {
		if (!app.staticData.general.getItemById(genaralId)) return;
		general.addRecruit(genaralId);
		events.emit(EventEnum.GENERAL_GOT_NEW, genaralId);
	});
	on(P.S_2_C_CRUITEGENERAL_RES, ({ res, general_id }) => {
		if (res !== 0) return;
		toast(lang("cruitGeneral.tip.0"));
		sound.playEffect("23-With");
		awaited.add(general_id);
		send(P.C_2_S_GENERAL_INFOS, { general_id });
		general.recruitList.delete(general_id);
		general.selGeneralId = general_id;
		events.emit(EventEnum.GENERAL_RECRUIT_INFOS);
	});
	on(P.S_2_C_DISMISSGENERAL_RES, ({ res, general_id }) => {
		if (res !== 0) return;
		const leaving = general.getGeneralById(general_id);
		if (!leaving) return;
		general.addRecruit(general_id, leaving.level);
		general.delGeneral(general_id);
		app.role.formation.deleteGeneral(general_id);
		events.emit(EventEnum.GENERAL_RECRUIT_DISMISS);
	});
	on(P.S_2_C_GENERALINFOS, ({ res, data }) => {
		if (res !== 0) return;
		const held = general.getGeneralById(data.id);
		const isNew = awaited.delete(data.id) || held?.isChild;
		held?.updateNetInfo(data);
		if (isNew && !general.recruitList.has(data.id)) {
			if (!held) general.addGeneral(data);
			events.emit(EventEnum.GENERAL_RECRUIT_CRUIT, data.id);
		} else preview(general, data);
		if (held) events.emit(EventEnum.GENERAL_UPDATE);
		general.updatePower(data.id);
	});
}

/** Shows a general whom the role doesn't have; if he is one of its grown-up children, he joins it by this record. */
function preview(general: General, record: GeneralRecord): void {
	const shown = new GeneralData();
	shown.updateNetInfo(record);
	const child = app.role.child.getChildDataByGeneralId(shown.id);
	const isKnown =
		general.getGeneralById(shown.id) || general.recruitList.has(shown.id);
	if (child?.isGrownUp && !isKnown)
		enlist(general, record, child.formerGeneralId);
	if (child) child.formerGeneralId = 0;
	events.emit(
		EventEnum.GENERAL_RECRUIT_INFO_UPDATE,
		shown,
		HEAD_MODULE_TYPE.GENERAL_RECRUIT,
	);
}

/** Puts a child into the roster, or where it stood before it took on another quality. */
function enlist(general: General, record: GeneralRecord, former: number): void {
	if (general.recruitList.delete(former)) {
		general.addRecruit(record.id);
		return;
	}
	if (former) general.changeGeneral(former, record.id);
	general.addGeneral(record);
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_GOT_NEW]: number;
		[EventEnum.GENERAL_RECRUIT_CRUIT]: number;
		[EventEnum.GENERAL_RECRUIT_INFO_UPDATE]: GeneralData;
	}
}
