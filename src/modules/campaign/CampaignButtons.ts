/*
 * Labels the current campaign on its map and leads to its neighbours and its other difficulty.
 * draw() works out the previous, next and other campaign from the static table and the role's
 * progress and stores them; the tap handlers use only what it stored, so it has to run again
 * whenever the campaign or the progress changes.
 */
import { isMainLine } from "#cache/Campaign";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import type { CampaignData } from "#static_data/CampaignJson";
import { enterCampaign } from "#utils/Jumps";
import { StringUtil } from "#utils/StringUtil";
import { openView, warn } from "#utils/ui";
import { SubCampaignList } from "./SubCampaignList";

const { HARD_INSTANCE } = SUPREMACY_FUNTION_TYPE;
/** Milliseconds between two steps from campaign to campaign. */
const PAUSE = 300;
const PROGRESS_COLOR = "#ffFF00";
const WITHOUT_BUTTONS: readonly number[] = [
	CampaignTypeEnum.ELITE,
	CampaignTypeEnum.ACTIVITY,
	CampaignTypeEnum.SKILL_ACTIVITY,
	CampaignTypeEnum.SHI_BING,
];

export const hasButtons = (kind: number): boolean =>
	!WITHOUT_BUTTONS.includes(kind);

/** A campaign's name, and how much of it is won. */
export const captionOf = (name: string, progress: number): string =>
	`${name} ${StringUtil.rich(`${progress}%`, PROGRESS_COLOR)}`;

/** A campaign's name on its map, and the ways to the campaigns around it. */
export class CampaignButtons extends Component {
	private previous?: CampaignData;
	private next: readonly CampaignData[] = [];
	/** The hard version of a normal campaign, and the other way round. */
	private other?: CampaignData;
	/**
	 * Lets the very first step pass the pause check.
	 */
	private steppedAt = Number.NEGATIVE_INFINITY;

	override onLoad(): void {
		onTaps(this.node, {
			campaign_bg: () => openView(V.COPY_VIEW),
			pre_btn: () => this.stepTo(this.previous),
			next_btn: () => this.goOn(),
			pattern_btn: () => this.changeMode(),
		});
	}

	set hintsAtNext(hints: boolean) {
		showNodes(this.node, { next_ani: hints });
	}

	reset(): void {
		this.hintsAtNext = false;
		this.list.node.active = false;
	}

	set caption(text: string) {
		this.node.part("bar/campaign_bg/campaign_name", RichText).text = text;
	}

	draw(id: number): void {
		const { campaign: table } = app.staticData;
		const row = table.getById(id);
		const isHard = row?.type === CampaignTypeEnum.HARD;
		// Off the main line all three ways stay hidden, whatever the table holds.
		const hasWays = isMainLine(row?.type);
		const next = isHard
			? table.getNextHardCampagins(id)
			: table.getNextCampagins(id);
		this.previous = table.getPreCampagin(id);
		// Keeps campaigns that the role has reached and that aren't bound to an object on a map.
		this.next = next.filter(
			({ ident, bindObjectId }) =>
				!bindObjectId && app.role.campaignProgressAry.includes(ident),
		);
		// A hard campaign leads back to its parent. A normal one leads to its first hard version,
		// but only once it is passed.
		if (isHard) this.other = table.getById(row.parentId);
		else if (app.role.campaign.isPassInstance(id))
			this.other = table.hardVersions(id)[0];
		else this.other = undefined;
		showNodes(this.node, {
			pre_btn: hasWays && !!this.previous,
			next_btn: hasWays && this.next.length > 0,
			pattern_btn: hasWays && !!this.other,
		});
		const { supremacy } = app.role;
		partOf(this.node, "pattern_btn", PushButton).setFields({
			text: isHard ? "普通" : "困难",
			kind: isHard ? "patina" : "cinnabar",
			isReady:
				isHard ||
				(supremacy.isFunctionOpen(HARD_INSTANCE, false) && isAnyHardOpen()),
		});
	}

	private get list(): SubCampaignList {
		return this.node.part("bar/sub_campaign_list", SubCampaignList);
	}

	private goOn(): void {
		this.hintsAtNext = false;
		// With no next campaign stepTo() gets undefined and does nothing, with one it goes there
		// directly, and with more the tap opens or closes the list to choose from.
		if (this.next.length < 2) this.stepTo(this.next[0]);
		else {
			this.list.campaignAry = this.next;
			this.list.node.active = !this.list.node.active;
		}
	}

	private stepTo(row?: CampaignData): void {
		// After a step at 1000, a tap at 1299 is dropped and one at 1300 counts. Dropped taps
		// don't prolong the pause.
		if (!row || clock.now - this.steppedAt < PAUSE) return;
		this.steppedAt = clock.now;
		app.role.campaign.enterInstance(row.ident, row.type);
	}

	private changeMode(): void {
		const { other } = this;
		if (!other) return;
		const isHard = other.type === CampaignTypeEnum.HARD;
		// Only the way to the hard version is restricted; going back to normal is possible at any
		// time. The conditions are the ones that draw() uses for isReady, checked again at the tap
		// because they may have changed since.
		if (isHard && !app.role.supremacy.isFunctionOpen(HARD_INSTANCE)) return;
		if (isHard && !isAnyHardOpen()) warn("困难战役尚未开放，请先通关后续战役");
		else enterCampaign(other.type, other.ident);
	}
}

/** They open one after the other, not with the campaigns that they belong to. */
const isAnyHardOpen = () =>
	app.role.campaign.getCampaignListByType(CampaignTypeEnum.HARD).length > 0;
