/*
 * Pages through the skins of one general, shows the chosen one in detail and opens the summary of
 * what they all add. `turnTo` sets the page and the choice, and `draw` paints both from the role's
 * current data. Cards report a choice by event, and the server's changes arrive as events or
 * messages that end in one of these two methods. The summary opens only when the answer to its
 * request comes in.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receive, receiveOwn } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { skillName } from "#modules/general/skill/SkillCard";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { GeneralSkinRow } from "#static_data/Tables";
import { StringUtil } from "#utils/StringUtil";
import { openView } from "#utils/ui";
import { CollectionGeneralItem, isWorn } from "./CollectionGeneralItem";

/**
 * The page slice and the right arrow count by this number. It must agree with the cards in the
 * window, as skins beyond the last card would not show.
 */
const A_PAGE = 3;

/** Two decimals without the last one: 1.96 reads 1.9. */
const cut = (growth: number) => growth.toFixed(2).slice(0, -1);

/** The skins that the role has collected for a general; he wears one of them. */
export class CollectionGeneralUI extends PopView {
	private readonly request = new SingleRequest(this);
	private generalId = 0;
	private page = 0;
	private shown?: GeneralSkinRow;

	/**
	 * Has to run before `onLoad`, which already looks up the general's skins by this id.
	 */
	override init(generalId: number): void {
		this.generalId = generalId;
	}

	override onLoad(): void {
		this.node
			.part("bg/btnLeft", Button)
			.onClick(() => this.turnTo(this.page - 1));
		this.node
			.part("bg/btnRight", Button)
			.onClick(() => this.turnTo(this.page + 1));
		this.node
			.part("bg/btnAddition", Button)
			.onClick(() =>
				this.request.run(() =>
					send(P.C_2_S_GENERAL_EXTRA_SKIN_LIST, { generalId: this.generalId }),
				),
			);
		listen(this, EventEnum.COLLECT_GENERAL_CHOOSE_SKIN, (skin) => {
			this.shown = skin;
			this.draw();
		});
		// Turning to the same page moves the choice to the skin now worn, if it is on that page,
		// and redraws the buttons.
		listen(this, EventEnum.COLLECT_GENERAL_USE_SKIN, () =>
			this.turnTo(this.page),
		);
		receive(this, P.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS, () => this.draw());
		// The total effects come with this answer, so the window cannot open at the tap. It shows
		// the skin chosen when the answer arrives.
		receiveOwn(this, P.S_2_C_GENERAL_EXTRA_SKIN_LIST, ({ allEffectList }) =>
			openView(V.GENERAL_COLLECTION_ADDITION_VIEW, this.shown, allEffectList),
		);
		this.turnTo(0);
	}

	private get general() {
		return app.role.general.getGeneralById(this.generalId);
	}

	private get skins() {
		return app.role.general.getSkinsByGeneralId(this.generalId);
	}

	/**
	 * Page 1 takes the skins at 3 to 5; of five skins in all, that leaves two.
	 */
	private get onPage() {
		return this.skins.slice(A_PAGE * this.page, A_PAGE * (this.page + 1));
	}

	private turnTo(page: number): void {
		const { general } = this;
		this.page = page;
		// A page with the worn skin selects it. On other pages the earlier choice stays, so the
		// details may show a skin that is not among the cards.
		this.shown =
			this.onPage.find((skin) => general && isWorn(skin, general)) ??
			this.shown;
		this.draw();
	}

	private draw(): void {
		const { general, shown, onPage, node } = this;
		if (!general) return;
		node.need("bg/btnLeft").active = this.page > 0;
		// With five skins, 3 < 5 shows the arrow on page 0 and 6 < 5 hides it on page 1.
		node.need("bg/btnRight").active =
			A_PAGE * (this.page + 1) < this.skins.length;
		// Cards past the page's last skin get undefined and show themselves as empty.
		for (const [i, card] of node
			.need("bg/cards")
			.all(CollectionGeneralItem)
			.entries())
			card.loadData(onPage[i], general, onPage[i] === shown);
		node.need("bg/details").active = !!shown;
		if (shown) this.drawDetails(shown, general);
	}

	private drawDetails(skin: GeneralSkinRow, general: GeneralData): void {
		const details = this.node.need("bg/details");
		const { types, soldier } = app.staticData;
		const { name, soldierId1, soldierId2 } = types.getOccupation(
			general.general_json?.occupationType ?? 0,
		);
		// The soldiers are named only when the occupation has both of them.
		const soldiers = soldierId1 && soldierId2 ? [soldierId1, soldierId2] : [];
		// A skin without a skill of its own has 0 here, and the general's skill is shown instead.
		const skill_id = skin.skillID || (general.general_json?.skillId ?? 0);
		details.part("name", Label).text = skin.name;
		details.part("content", Label).text = skin.content;
		// The order is bound to the nodes `value0` to `value5`: three totals, rounded down, then
		// the three growths in the same order.
		const values = [
			[Math.floor(general.totalLeader), skin.leader],
			[Math.floor(general.totalAttack), skin.strength],
			[Math.floor(general.totalMental), skin.intellect],
			[cut(general.baseLeaderInc), skin.leaderIncrease],
			[cut(general.baseAttackInc), skin.strengthIncrease],
			[cut(general.baseMentalInc), skin.intellectIncrease],
		] as const;
		// The bonus is written after the value, not added to it: 120 with a bonus of 5 reads
		// `120+5`. A bonus of 0 leaves the value alone.
		for (const [i, [value, bonus]] of values.entries())
			details.part(`value${i}/text`, RichText).text =
				value + (bonus > 0 ? StringUtil.rich(`+${bonus}`, colors.gain) : "");
		if (name) details.part("arms/title", Label).text = name;
		details.part("arms/text", RichText).text = name
			? soldiers
					.map(
						(id) =>
							`<color=${soldier.getSoldierColorStr(id)}>${soldier.getSoldierById(id)?.name ?? ""}</c>`,
					)
					.join("、")
			: lang("childskillitem.soldier0");
		details.part("skill/text", RichText).text = StringUtil.rich(
			skillName(skill_id),
			colors.link,
		);
		details
			.need("skill")
			.ensure(Button)
			.onClick(() =>
				openView(
					V.GENERAL_SKILL_INFO_VIEW,
					{ skill_id, skill_lvl: general.skill_level },
					general.id,
				),
			);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_COLLECTION_VIEW]: CollectionGeneralUI;
	}
}
