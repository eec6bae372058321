/*
 * Keeps the latest war scores of the three countries and derives their buffs from them through the
 * static table. A request only notes whether the answer should announce everything; the scores
 * arrive through the taking method, which compares old and new buffs, announces what is due and
 * tells the views.
 */
import { writeToChat } from "#cache/new_world/warNews";
import { EventEnum } from "#core/enum/EventEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";

type Scores = Record<"shuScore" | "wuScore" | "weiScore", number>;

/**
 * The order must stay that of the scores stored below, since a country's place there is its id
 * minus that of SHU.
 */
export const WARRING_COUNTRIES = [
	COUNTRY_TYPE.SHU,
	COUNTRY_TYPE.WU,
	COUNTRY_TYPE.WEI,
] as const;

/** How many players of each country a record counts in a city. */
export const playersOfCountry = (
	counts: Record<"shu_num" | "wu_num" | "wei_num", number>,
	country: number,
): number =>
	[counts.shu_num, counts.wu_num, counts.wei_num][country - COUNTRY_TYPE.SHU] ??
	0;

/** The three countries' scores in the war, and the buffs that they earn. */
export class CountryScores {
	/**
	 * Empty until the first answer, when each score reads as 0.
	 */
	private scores: readonly number[] = [];
	private announcesAll = false;

	scoreOf(country: number): number {
		return this.scores[country - COUNTRY_TYPE.SHU] ?? 0;
	}

	/** Id of the country's buff; 0 for none. */
	buffOf(country: number): number {
		return app.staticData.redlandCityBuff.getBuffIdByScore(
			this.scoreOf(country),
		);
	}

	/** Asks for the scores; the answer may announce every buff that is held. */
	request(announcesAll: boolean): void {
		// Holds for the next scores that are taken, whatever message brings them; a second request
		// before then overwrites it.
		this.announcesAll = announcesAll;
		send(P.C_2_S_NEWWORLD_COUNTRY_SCORE_INFO, {});
	}

	take(
		{ shuScore, wuScore, weiScore }: Scores,
		announcesChanges: boolean,
	): void {
		// Must come before the scores are replaced, because buffs are not stored but worked out
		// from the present scores.
		const before = WARRING_COUNTRIES.map((country) => this.buffOf(country));
		this.scores = [shuScore, wuScore, weiScore];
		// A change from buff 2 to 0 is announced if changes are wanted. The full announcement
		// skips countries without a buff.
		for (const [i, country] of WARRING_COUNTRIES.entries()) {
			const buff = this.buffOf(country);
			if (
				(this.announcesAll && buff > 0) ||
				(announcesChanges && buff !== before[i])
			)
				announce(country, buff);
		}
		this.announcesAll = false;
		events.emit(EventEnum.NEW_WORLD_UPDATE_COUNTRY_SCORE_ICON);
	}
}

/**
 * With id 0, or one that the table doesn't have, the text without a buff is used.
 */
function announce(country: number, buffId: number): void {
	const name = app.staticData.types.getCountryTypeById(country)?.name ?? "";
	const buff = buffId
		? app.staticData.redlandCityBuff.getBuffById(buffId)
		: undefined;
	const text = buff
		? lang(
				"newWorld.chat.nizhan.label0",
				name,
				buff.desc,
				name,
				buff.name,
				buff.value,
			)
		: lang("newWorld.chat.nizhan.label1", name, name);
	writeToChat(text);
	events.emit(EventEnum.ON_CHAT_MESSAGE);
	app.ui.ShowLanternTxt(text);
}
