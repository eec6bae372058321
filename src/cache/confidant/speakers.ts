import { CommonConfig } from "#core/config/CommonConfig";
import {
	type CONFIDANT_SHOW_TYPE,
	CONFIDANT_TALK_EVENT,
	CONFIDANT_WOMEN_TYPE,
	CONFIDANT_PANEL_KEY as Key,
	CONFIDANT_RELATE_TYPE as Relation,
	CONFIDANT_WOMEN_TALK_TYPE as Talk,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { WomenTalk } from "#static_data/WomenTalkJson";
import { MathUtil } from "#utils/MathUtil";
import { picturePath } from "#utils/picturePath";
import { ConfidantData } from "./ConfidantData";

/** A person, and how the info panel shows her. */
export interface ShownPerson {
	readonly data: ConfidantData;
	readonly type: CONFIDANT_SHOW_TYPE;
}

export type EventPanelKey =
	typeof Key.MARRY_PANEL | typeof Key.PREGNANT_PANEL | typeof Key.BORN_PANEL;

export type PanelRequest =
	| { key: typeof Key.BEAUTY_INFO; params: ShownPerson }
	| { key: typeof Key.TALK_PANEL; params: { data: ConfidantData } }
	| {
			key: typeof Key.HINT_PANEL;
			params: { str: string; type: CONFIDANT_TALK_EVENT };
	  }
	| { key: typeof Key.SEARCH_PANEL | EventPanelKey };

/** Asks the open household view for one of its panels. */
export const showPanel = (request: PanelRequest): void =>
	void events.emit(EventEnum.CONFIDANT_SHOW_PANEL, request);

/** Lets somebody speak in the bubble of the open household view. */
export const say = (data: ConfidantData): void =>
	showPanel({ key: Key.TALK_PANEL, params: { data } });

export const lineOf = (talk?: WomenTalk): string =>
	talk?.Content[0]?.content ?? "";

/** The person whom a row of the talk table shows, saying its line. */
export const speakerOf = (
	talk: WomenTalk | undefined,
	fields: Partial<ConfidantData> = {},
): ConfidantData =>
	Object.assign(new ConfidantData(), {
		filePath: talk ? picturePath(`General/${talk.gicon}`) : "",
		talkDesc: lineOf(talk),
		...fields,
	});

/** The old man, who arranges marriages. */
export const matchmaker = (
	talkDesc: string,
	talkEvent: CONFIDANT_TALK_EVENT = CONFIDANT_TALK_EVENT.NONE,
): ConfidantData =>
	Object.assign(
		new ConfidantData(
			app.staticData.womenJson.getItemById(CONFIDANT_WOMEN_TYPE.OLD_MAN),
		),
		{ talkDesc, talkEvent },
	);

/** Her answer to a talk of this kind; `rank` is the dear rank that she is on her way to. */
export function replyLine(
	person: ConfidantData,
	kind: number,
	rank: number,
): string {
	const { womenTalkJson } = app.staticData;
	const talks =
		person.relateType === Relation.WIFE
			? womenTalkJson.getTalkListByType(Talk.TYPE_1)
			: womenTalkJson
					.getTalkListByType(Talk.TYPE_0)
					.filter(
						({ temperaType, talkType, dear }) =>
							Number(temperaType) === person.temperaType &&
							Number(talkType) === kind &&
							Number(dear) === rank,
					);
	return lineOf(MathUtil.pick(talks));
}

export function thanksLine(person: ConfidantData, treasure: number): string {
	const { womenTalkJson, womenSpeakTalkJson } = app.staticData;
	const { famousType, dearLv, temperaType } = person;
	const isWife = person.relateType === Relation.WIFE;
	if (!isWife && famousType > 0 && dearLv < CommonConfig.CONFIDANT_BASE_LV) {
		const key = 10 * temperaType + (famousType === treasure ? 1 : 2);
		return womenSpeakTalkJson.getItemById(key)?.content ?? "";
	}
	const talks = womenTalkJson.getTalksByTypeAndSendTo(
		Talk.TYPE_2,
		Number(isWife),
	);
	return lineOf(MathUtil.pick(talks));
}

/** What a townsperson says when handing over the reward of an event. */
export function rewardLine(person: number, eventId: number): string {
	const all = app.staticData.womenJson.getItemById(person)?.Event ?? {};
	const [only, ...others] = Object.values(all);
	return (others.length ? all[eventId] : only)?.Talk[0]?.content ?? "";
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CONFIDANT_SHOW_PANEL]: PanelRequest;
	}
}
