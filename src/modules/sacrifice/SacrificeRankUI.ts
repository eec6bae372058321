/*
 * Shows the countries in the order of their totals, the list of givers and the player's own line.
 * It draws at once from what the role's data holds, then asks for the ranking; the update event
 * draws it again. A new day loads both the ranking and the sacrifice.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { OwnRankLine, RankLine } from "#core/common/RankLine";
import { EventEnum } from "#core/enum/EventEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, onNewDay } from "#core/view/subscriptions";
import { clock } from "#engine/clock";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { app } from "#framework/app";

const COUNTRIES = [COUNTRY_TYPE.SHU, COUNTRY_TYPE.WU, COUNTRY_TYPE.WEI];

/** The three countries and the best givers of the sacrifice. */
export class SacrificeRankUI extends PopView {
	override onLoad(): void {
		listen(this, EventEnum.SACRIFICE_SELF_UPDATE, () => {
			const { ranking, donationEnd } = app.role.sacrifice;
			const empty = this.node.need("empty");
			// True also while no ranking has come at all.
			empty.active = !ranking?.givers.length;
			// The lead to donating makes sense just while donations are still open by the server's
			// clock.
			empty.need("bg/body/lead").active = donationEnd > clock.serverUTCTime;
			this.draw();
		});
		onNewDay(this, () => {
			app.role.sacrifice.loadRanking();
			// Another sacrifice may have begun.
			app.role.sacrifice.load();
		});
		this.draw();
		new SingleRequest(this).follow(() => app.role.sacrifice.loadRanking());
	}

	private draw(): void {
		const { node } = this;
		const { sacrifice, accName, countryId } = app.role;
		const cards = node.need("bg/body/countries").nodes;
		// Sorting works in place, so it gets a copy. Countries with equal totals keep the order of
		// the constant, since the sort is stable.
		const ranked = [...COUNTRIES].sort(
			(a, b) => sacrifice.totalOf(b) - sacrifice.totalOf(a),
		);
		for (const [i, country] of ranked.entries()) {
			const card = cards[i];
			if (!card) continue;
			card.part("flag", CountryFlag).country = country;
			card.part("total", Label).text = sacrifice.totalOf(country);
		}
		// The country cards can be drawn without a ranking; the lines below can't.
		if (!sacrifice.ranking) return;
		const { selfRank, selfValue, givers } = sacrifice.ranking;
		node
			.part("bg/body/list", DataScrollList)
			.of(RankLine)
			.setData(
				givers.map(({ rank, name, country_id, value }) => ({
					rank,
					name,
					country: country_id,
					values: [value],
					isOwn: rank === selfRank,
				})),
			);
		// Filled apart from the list, so the player sees his rank and value even when he isn't
		// among the givers.
		partOf(node, "own", OwnRankLine).setData({
			rank: selfRank,
			name: accName,
			country: countryId,
			values: [selfValue],
		});
	}
}
