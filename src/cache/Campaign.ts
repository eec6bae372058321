import { Cache } from "#cache/Cache";
import { CampaignTypeEnum as Kind } from "#core/enum/CampaignEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule, ViewShowType } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { type Drops, dropTexts } from "./campaign/dropTexts";

type Info = ReceivedRecord<typeof P.S_2_C_INSTANCE_INFO>;

const FIRST = 1;
/** Campaigns of an activity of their own, which brings skill books. */
const SKILL_BOOKS: readonly number[] = [147, 189];

const isMainLine = (kind?: number) =>
	kind === Kind.NORMAL || kind === Kind.HARD;

/** The role's way through the campaigns. */
export class Campaign extends Cache {
	curCampaignId = 0;
	curCampaignType: number = Kind.NORMAL;
	/** Foes beaten in the present campaign: how many, and which. */
	curCampaignCount = 0;
	curPassNpcAry: readonly number[] = [];
	/** Campaigns that were seen cleared. */
	private readonly cleared = new Set<number>();
	/** The beaten foes of some campaign were asked for. */
	private isAsked = false;

	constructor() {
		super("Campaign");
		this.on(P.S_2_C_INSTANCE_INFO, (info) => {
			if (this.isAsked) this.tellPassed(info.npc_id_ary);
			else void this.enter(info);
		});
		// The answer to a question on a lost socket never comes.
		this.listen(EventEnum.RELOGIN_SUCCESS, () => {
			this.isAsked = false;
		});
		this.on(P.S_2_C_ADD_NEW_INSTANCE, ({ instance_id_ary }) => {
			const { charInfo } = app.role;
			charInfo?.counterpart_loc.push(...instance_id_ary);
			if (charInfo) charInfo.counts += instance_id_ary.length;
			events.emit(EventEnum.INSTANCE_UPDATE);
		});
	}

	/** Asks the server to let the role in; false when it is there already. */
	enterInstance(id: number, type: number, force = false): boolean {
		if (id === this.curCampaignId && type === this.curCampaignType)
			return false;
		this.curCampaignType = type;
		if (type === Kind.ELITE) {
			this.curCampaignId = id;
			send(P.C_2_S_ELITE_INSTANCE_ENTER, { ident: id });
			return true;
		}
		if (type === Kind.ACTIVITY) {
			this.curCampaignId = id;
			const activity_type = SKILL_BOOKS.includes(id)
				? ACTIVITY_TYPE.JINENGSHU_CAMPAIGN
				: ACTIVITY_TYPE.INSTANCE_ACTIVITY;
			send(P.C_2_S_ACTIVITY_INSTANCE_INFO, { activity_type });
			return true;
		}
		const target =
			force || this.isReachable(id) ? id : this.getLastCampaignIdByType(type);
		if (target === this.curCampaignId) return false;
		this.curCampaignId = target;
		this.ask(type, target);
		return true;
	}

	/** Goes back to where the role fought last. */
	enterCurCampagin(): void {
		const { currentInstanceId: id } = app.role;
		const kind = id ? app.staticData.campaign.getById(id)?.type : undefined;
		if (isMainLine(kind)) this.ask(this.curCampaignType, id);
		else
			this.enterInstance(
				this.getLastCampaignIdByType(Kind.NORMAL),
				Kind.NORMAL,
			);
	}

	isPassInstance(id: number): boolean {
		const { charInfo, campaignProgressAry: opened } = app.role;
		if (!opened.includes(id)) return false;
		if (this.cleared.has(id)) return true;
		const { campaign } = app.staticData;
		const row = campaign.getById(id);
		if (!row) return false;
		if (row.parentId === 0 || row.type === Kind.HARD) return true;
		return opened.slice(0, charInfo?.counts).some((next) => {
			const child = campaign.getById(next);
			return (
				child?.parentId === id && !child.bindObjectId && child.type === row.type
			);
		});
	}

	/** Asks which foes of a campaign are beaten; `INSTANCE_PASS_NPC` tells that the answer is there. */
	requestInstancePassedNpc(id: number): void {
		if (this.isAsked) return;
		this.isAsked = true;
		send(P.C_2_S_LOAD_INSTANCE_PASSED_NPC, {
			instance_id: id,
		});
	}

	isNpcPass(id: number): boolean {
		return this.curPassNpcAry.includes(id);
	}

	/** The last campaign of that kind that is open to the role; side ways don't count. */
	getLastCampaignIdByType(type: number): number {
		return (
			app.role.campaignProgressAry.findLast((id) => {
				const row = app.staticData.campaign.getById(id);
				return row?.type === type && !(isMainLine(type) && row.bindObjectId);
			}) ?? FIRST
		);
	}

	/** Shows what a fight or a sweep has brought. */
	parseReward(drops: Drops): void {
		for (const line of dropTexts(drops)) app.ui.showHyperText([line]);
	}

	private isReachable(id: number): boolean {
		const row = app.staticData.campaign.getById(id);
		return !row || row.parentId === 0 || this.isPassInstance(row.parentId);
	}

	private ask(battle_type: number, instance_id: number): void {
		send(P.C_2_S_ENTER_INSTANCE, { battle_type, instance_id });
	}

	private tellPassed(npcs: readonly number[]): void {
		this.isAsked = false;
		this.curPassNpcAry = npcs;
		events.emit(EventEnum.INSTANCE_PASS_NPC);
	}

	private async enter({ instance_id, npc_id_ary }: Info): Promise<void> {
		this.curCampaignId = instance_id;
		this.curCampaignCount = npc_id_ary.length;
		const { charInfo } = app.role;
		if (this.curCampaignType !== Kind.SEA)
			app.role.currentInstanceId = instance_id;
		else if (charInfo) charInfo.current_sea_instance_id = instance_id;
		const file = app.staticData.campaign.getCampaignMapNameById(instance_id);
		const map = await app.staticData.checkInstanceMap(`instance/${file}`);
		if (map && npc_id_ary.length >= map.getPassCounts())
			this.cleared.add(instance_id);
		this.curPassNpcAry = npc_id_ary;
		const { CAMPAIGN_VIEW } = ViewModule;
		app.ui.show(
			CAMPAIGN_VIEW,
			app.ui.getView(CAMPAIGN_VIEW)
				? ViewShowType.UPDATE
				: ViewShowType.REPLACE_ALL,
			null,
			instance_id,
			this.curCampaignType,
		);
		events.emit(EventEnum.ENTER_INSTANCE_INFO);
	}
}
