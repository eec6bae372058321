/*
 * Lists the heroes of the contest with title, name and likes, and opens a hero's story on a tap.
 * The list is requested on opening and drawn when it arrives; a like draws it again from the same
 * cached heroes.
 */
import type { Hero } from "#cache/Competition";
import { Avatar } from "#core/common/Avatar";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RowFrame } from "#core/look/RowFrame";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { RecordList } from "#modules/contest/RecordList";
import { openView } from "#utils/ui";

/** How far a hero came, by the round in which he was beaten. */
export const heroTitle = ({ round }: Hero): string =>
	["冠军", "亚军"][round] ?? `${2 ** round}强`;

/** The sixteen best of the last contest. */
export class HeroShowView extends PopView {
	override start(): void {
		// Both listeners are in place before the request goes out, and neither uses the event's
		// payload.
		for (const event of [
			EventEnum.COMPETITION_ON_HERO_LOAD,
			EventEnum.COMPETITION_ON_LIKE,
		] as const)
			listen(this, event, () =>
				this.node
					.part("bg/list", RecordList)
					.of(HeroItem)
					.setData(app.role.competition.heros),
			);
		app.role.competition.msg.challenge16Req();
	}
}

export class HeroItem extends ListItem<Hero> {
	override setData(hero: Hero): void {
		const { node } = this;
		node.part("avatar", Avatar).show(hero.imgType, hero.imgID);
		// Rounds 0 and 1 have titles of their own; later ones name the size of the field, so round
		// 3 gives 2 ** 3 = 8强.
		node.part("title", Label).text = heroTitle(hero);
		node.part("name", Label).text = hero.name;
		node.part("likes", Label).text = `点赞 ${hero.likeNum}`;
		// Round 0 is the champion's, so his row alone is framed.
		node.ensure(RowFrame).isChosen = hero.round === 0;
		node
			.ensure(Button)
			.onClick(() => openView(V.COMPETITION_HERO_STORY_VIEW, hero));
	}
}
