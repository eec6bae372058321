/*
 * Shows one hero in a popup. The opener passes the hero through init, which has to run before
 * onLoad, since everything there reads it. onLoad fills the labels from that hero at once, but the
 * formation isn't part of it and comes with a later event. Praise and fight only send requests;
 * what they change on the screen waits for the events that answer them.
 */
import { type Hero, isSamePlayer } from "#cache/Competition";
import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { onTaps } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { withServer } from "#modules/contest/DuelLine";
import { spend } from "#utils/spend";
import { FormationItem } from "./FormationItem";
import { heroTitle } from "./HeroShowView";

/** One hero with his formation; he can be praised and fought. */
export class HeroStoryView extends PopView {
	private hero!: Hero;

	override init(hero: Hero): void {
		this.hero = hero;
	}

	override onLoad(): void {
		const { node, hero } = this;
		const { competition } = app.role;
		const slots = node.all(FormationItem);
		// Slots are numbered from 1 in the order of the nodes. The first refresh has no entry to
		// show, as the formation hasn't been asked for yet.
		for (const [i, slot] of slots.entries()) {
			slot.init(i + 1);
			slot.refresh();
		}
		// Each takes one of the day's tries.
		const once = (deed: string, run: () => void) => () =>
			spend(() => ({ target: [deed, hero.serverID, hero.accid].join(), run }));
		onTaps(node, {
			like: once("praise", () => competition.msg.lickHeroReq(hero, false)),
			fight: once("fight", () => competition.msg.fightHeroReq(hero)),
		});
		listen(this, EventEnum.COMPETITION_ON_SINGLE_HERO, (record) => {
			if (!isSamePlayer(record.hero, hero)) return;
			// Every slot is refreshed, with undefined where the formation has no entry for its
			// index: entries 1 and 3 leave slot 2 without one.
			for (const slot of slots)
				slot.refresh(
					record.formation.find(({ index }) => index === slot.index),
				);
		});
		// The number of likes comes from the record and isn't counted up here.
		listen(this, EventEnum.COMPETITION_ON_LIKE, (record) => {
			if (record.res && isSamePlayer(record, hero))
				node.part("bg/likes/value", Label).text = record.likeNum;
		});
		listen(this, EventEnum.COMPETITION_ON_FIGHT, ({ res, battleReportId }) => {
			if (res) competition.showBattle(battleReportId);
		});
		node.part("bg", PopupFrame).title = heroTitle(hero);
		node.part("bg/avatar", Avatar).show(hero.imgType, hero.imgID);
		node.part("bg/flag", CountryFlag).country = hero.countryID;
		node.part("bg/name", Label).text = withServer(hero.serverID, hero.name);
		node.part("bg/level/value", Label).text = hero.level;
		node.part("bg/power/value", Label).text = hero.power;
		node.part("bg/likes/value", Label).text = hero.likeNum;
		// Sent last, so that the listener for the formation already stands when the answer comes.
		competition.msg.challengeInfoReq(hero);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMPETITION_HERO_STORY_VIEW]: HeroStoryView;
	}
}
