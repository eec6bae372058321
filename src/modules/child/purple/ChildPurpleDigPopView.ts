/*
 * Shows what digging has brought a child and offers the next dig, free or paid. Server messages
 * drive the drawing: a new record redraws the counts and skills, an achievement update redraws the
 * achievement list, and a found skill is shown, remembered and then drawn among the others. The
 * dig button gets its offer from digging(), which reads the child's current record.
 */
import { PayButton } from "#core/common/PayButton";
import { CHILD_ACHIEVE_ITEM_TYPE } from "#core/enum/ChildEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { partOf, showNodes } from "#core/view/lookup";
import { listen, receiveOwn } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { achievementOf } from "#modules/child/achievements/achievement";
import { DigView } from "#modules/child/dig/DigView";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { DIGS_TO_ACHIEVEMENT, PURPLE_DIG_PRICE } from "#rules/childDrillRules";
import { lang } from "#static_data/lang";
import type { PurpleAchievementRow } from "#static_data/Tables";
import { askForNewCounts } from "#utils/askForNewCounts";
import { StringUtil } from "#utils/StringUtil";
import type { PaidAction } from "#utils/spend";
import { askForDrill } from "./askForDrill";

interface Achievement {
	readonly row: PurpleAchievementRow;
	readonly isWon: boolean;
}

/** An achievement that digs can win. */
export class ChildPurpleDigAchievementItem extends ListItem<Achievement> {
	override setData({ row, isWon }: Achievement): void {
		const { node } = this;
		const { picture, name, desc } = achievementOf(
			row.ident,
			CHILD_ACHIEVE_ITEM_TYPE.PURPLE,
		);
		node.part("icon", ItemCell).setFields({
			picture,
			quality: isWon ? 6 : 0,
			state: isWon ? "normal" : "locked",
		});
		node.part("name", Label).setFields({
			text: name,
			color: isWon ? colors.title : colors.quiet,
		});
		node.part("desc", Label).text = desc;
	}
}

/** A child under drill digs for treasure, skills and achievements. */
export class ChildPurpleDigPopView extends DigView {
	/** Skills that have turned up while the window is open. */
	private readonly found = new Set<number>();

	protected override get treasures() {
		return app.staticData.purpleDigForTreasure;
	}

	override onLoad(): void {
		super.onLoad();
		// The offer is passed as a function, so free or paid is settled from the record when the
		// button asks and not once at load.
		partOf(this.node, "digBtn", PayButton).offer(() => this.digging());
		listen(this, EventEnum.CHILD_PURPLE_INFO, () => this.draw());
		listen(this, EventEnum.CHILD_PURPLE_DIG_ACHIEVEMENT_UPDATE, () =>
			this.drawAchievements(),
		);
		receiveOwn(this, P.S_2_C_PURPLE_CHILD_DIG_SKILL, ({ skillId }) => {
			this.showFoundSkill(skillId);
			// Has to come before draw(), because the skills getter reads this set.
			this.found.add(skillId);
			this.draw();
		});
		receiveOwn(this, P.S_2_C_PURPLE_CHILD_DIG_REWARD, ({ ident }) =>
			this.showFoundTreasure(ident),
		);
		this.draw();
		this.drawAchievements();
	}

	/** The rare ones are listed only in the window in which they were found. */
	private get skills(): number[] {
		const rows = app.staticData.purpleChildrenSkill.skillMap.get(
			app.role.countryId,
		);
		// Without a record the list is empty. An id that has no row for the role's country isn't
		// known to be random and stays in.
		const known = (this.child.purpleData?.skillIds ?? []).filter(
			(id) => !rows?.get(id)?.random,
		);
		// A random skill is filtered out of the record's ids but comes back through found. With 3
		// and 5 known and 5 and 9 found, the set gives 3, 5, 9, each once.
		return [...new Set([...known, ...this.found])];
	}

	private draw(): void {
		const { node, child } = this;
		// A child without a record is drawn with zeros.
		const {
			searchTotalNum = 0,
			searchNum = 0,
			achievementTotalNum = 0,
		} = child.purpleData ?? {};
		partOf(node, "lbTotalTime", RichText).text =
			lang("child.purple.tip.1") +
			StringUtil.rich(`${searchTotalNum}`, "#88FF0F");
		partOf(node, "lbFreeTime", Label).text = searchNum;
		// Stops at 0, so an achievementTotalNum above DIGS_TO_ACHIEVEMENT doesn't show a negative
		// number.
		partOf(node, "rt0", RichText).text = lang(
			"purple.child.tip.3",
			Math.max(0, DIGS_TO_ACHIEVEMENT - achievementTotalNum),
		);
		partOf(node, "digBtn", PayButton).refresh();
		this.showSkills(this.skills);
	}

	private drawAchievements(): void {
		const { digAchievements, seriesType } = this.child;
		const achievements = app.staticData.purpleAchievement.rows.map((row) => ({
			row,
			isWon: digAchievements.has(row.ident),
		}));
		partOf(this.node, "achievements", RecyclingList)
			.of(ChildPurpleDigAchievementItem)
			.setData(achievements);
		const seriesOf = (skill: number) =>
			app.role.child.getSkillSeriesBySkillid(skill);
		// The line about the digs still needed is visible only while an unwon achievement is open
		// to this child: one without a skill, or one whose skill belongs to the child's own
		// series. It disappears when the unwon ones all belong to other series.
		showNodes(this.node, {
			rt0: achievements.some(
				({ row: { skillId }, isWon }) =>
					!isWon && (!skillId || seriesOf(skillId) === seriesType),
			),
		});
	}

	private digging(): PaidAction {
		const { pos, purpleData } = this.child;
		const dig = {
			target: `a dig by ${pos}`,
			run: () =>
				askForNewCounts(
					send(P.C_2_S_PURPLE_CHILD_DIG, { pos }),
					P.S_2_C_PURPLE_CHILD_POLITICS_INFO,
					() => askForDrill(this.child),
				),
		};
		// With searchNum at 2 the bare dig is returned, without a price or question. At 0, or
		// without a record, the same dig is returned with the price and the texts for paying.
		return purpleData?.searchNum
			? dig
			: {
					...dig,
					price: PURPLE_DIG_PRICE,
					question: lang("child.purple.tip.6"),
					consumeTip: ConsumeTipEnum.PURPLE_CHILD_DIG,
					refusal: lang("hint.error5"),
				};
	}
}

/**
 * Merges an entry into the Views type, which pairs the view's key with this class; it has no
 * effect at run time.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_PURPLE_DIG_VIEW]: ChildPurpleDigPopView;
	}
}
