/*
 * Subscribes to the server messages about a grown child's term in a city and about its purple
 * drill, and writes what they bring into the cached `ChildData`. Each message that names a child
 * passes through `named`, which finds the child by its position before the handler runs. Most
 * handlers change the child first and emit an event afterwards, so that listeners read the new
 * state. `settleTerm` closes a term; the handler of the skill selection calls it, and it is
 * exported for other callers too.
 */
import type { Listen } from "#cache/Cache";
import type { Child } from "#cache/Child";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { achievementsWon } from "#rules/childCityRules";
import { lang } from "#static_data/lang";
import { isOpen, openView, warn } from "#utils/ui";
import type { ChildData } from "./ChildData";

/** Hands a message on together with the child that it names. */
type Named = <Message extends { readonly pos: number }>(
	job: (child: ChildData, message: Message) => void,
) => (message: Message) => void;

/** Keeps what grown children do: their terms in cities, and the purple drill. */
export function watchCareers(children: Child, on: Listen): void {
	// A message for a position without a child is dropped silently, so the handlers can rely on
	// having one.
	const named: Named = (job) => (message) => {
		const child = children.getChildByPos(message.pos);
		if (child) job(child, message);
	};
	watchTerms(children, on, named);
	watchDrills(on, named);
	on(P.S_2_C_GENERAL_SCHOOL_WRONG_TIP, () => {
		if (isOpen(V.CHILD_SCHOOL_VIEW)) warn(lang("child.purple.rule22"));
	});
}

/**
 * A term starts with the offered cities (section TEN), goes on with the chosen one (ELEVEN),
 * gathers quarters and events, and ends when the skill is selected.
 */
function watchTerms(children: Child, on: Listen, named: Named): void {
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO,
		named((child, { refreshCityNum, cityIds }) => {
			child.refreshCityNum = refreshCityNum;
			child.section = Section.TEN;
			child.leaveCity();
			// Stored after `leaveCity`, so the offered list stands whatever that call does to the
			// old one.
			child.cityList = cityIds;
			events.emit(EventEnum.CHILD_DATA_CHANGED, child);
		}),
	);
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
		named((child, { cityId }) => {
			child.section = Section.ELEVEN;
			child.governedCityId = cityId;
			child.cityList = [cityId];
			// For another child, or with the school closed, just the data changes.
			if (isOpen(V.CHILD_SCHOOL_VIEW) && child === children.curChildInfo)
				openView(V.CHILD_CITY_VIEW, child);
		}),
	);
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS,
		named((child, { cityId, quarter }) => {
			// A `cityId` of 0 leaves the known city and list alone; the quarter is taken either
			// way.
			if (cityId) {
				child.governedCityId = cityId;
				child.cityList = [cityId];
			}
			child.quarter = quarter;
		}),
	);
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT,
		named((child, record) => {
			const { eventMap, incidents } = child;
			// Those of the whole term are told again whenever it's asked for. A quarter's may bring the same as an earlier one.
			const told = new Set(record.events.map(({ id }) => id));
			// A message that repeats every known id counts as the whole term, and only new or
			// changed values are news. With 1→5 and 2→3 known, a message of 1→5, 2→3, 4→1 adds
			// just 4, while one of 2→3 alone lacks id 1 and is added in full, though the value is
			// the same. With nothing known yet, everything is news.
			const isTerm = [...eventMap.keys()].every((id) => told.has(id));
			const news = record.events.filter(
				({ id, value }) => !isTerm || eventMap.get(id) !== value,
			);
			child.incidents = [...incidents, ...news];
			for (const { id, value } of news) eventMap.set(id, value);
		}),
	);
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
		named((child, { quarter }) => {
			child.quarter = quarter;
			events.emit(EventEnum.CHILD_NEXT_QUARTER, child);
		}),
	);
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL,
		named((child, { skillIds }) => {
			child.redSkills = skillIds;
		}),
	);
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL,
		named((child, { skillId }) => {
			// A new array replaces the old one, which may still be the array of an earlier
			// message.
			child.redSkills = [...child.redSkills, skillId];
		}),
	);
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL,
		named((child) => {
			// The term is settled from the events held here before the child's data is asked for
			// anew.
			settleTerm(child);
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos: child.pos });
		}),
	);
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT,
		named((child, { eventIds }) => {
			for (const id of eventIds) child.accomplishMap.add(id);
		}),
	);
	on(
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
		named((child, { affairInfo }) => {
			// An empty list changes nothing and emits nothing; types that a list doesn't name keep
			// their values.
			if (!affairInfo.length) return;
			for (const { valueType, value } of affairInfo)
				child.affairMap.set(valueType, value);
			events.emit(EventEnum.CHILD_UPDATE_CITY_INFO, { showAni: false });
		}),
	);
}

function watchDrills(on: Listen, named: Named): void {
	on(
		P.S_2_C_PURPLE_CHILD_POLITICS_INFO,
		named((child, record) => {
			child.loadPurpleData(record);
			events.emit(EventEnum.CHILD_PURPLE_INFO);
		}),
	);
	on(
		P.S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO,
		named(({ digAchievements }, { id: ids }) => {
			// The set is the child's own, so adding to it here updates the child.
			if (!ids.length) return;
			for (const id of ids) digAchievements.add(id);
			events.emit(EventEnum.CHILD_PURPLE_DIG_ACHIEVEMENT_UPDATE);
		}),
	);
	on(
		P.S_2_C_PURPLE_CHILDREN_REDUCE_CD,
		named(({ purpleData }) => {
			if (purpleData) purpleData.weaponCd = 0;
		}),
	);
}

/** Pays a finished term in achievements, and forgets it. */
export function settleTerm(child: ChildData): void {
	// Achievements that the child already has are filtered out, so the view shows just the new
	// ones: if 3 and 4 are won and 3 is known, it opens with 4. City and events are read here,
	// which is why `leaveCity` comes last.
	const won = achievementsWon(child.governedCityId, (event) =>
		child.eventMap.has(event),
	).filter((id) => !child.accomplishMap.has(id));
	for (const id of won) child.accomplishMap.add(id);
	if (won.length) openView(V.CHILD_ACHIEVE_GET_VIEW, won);
	child.leaveCity();
}

declare module "#framework/events" {
	interface EventPayloads {
		/** A quarter of this child's term has ended. */
		[EventEnum.CHILD_NEXT_QUARTER]: ChildData;
		[EventEnum.CHILD_UPDATE_CITY_INFO]: { readonly showAni: boolean };
	}
}
