import { Cache } from "#cache/Cache";
import {
	CampaignNpcStateEnum,
	CampaignTypeEnum,
	NpcTypeEnum,
} from "#core/enum/CampaignEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { SingleRequest } from "#core/view/SingleRequest";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { InstanceMap, type MapObject } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import { nameMissing } from "#static_data/missing";
import { isOpen, openView, toast, warn } from "#utils/ui";
import { type Drops, dropTexts } from "./campaign/dropTexts";

const FIRST = 1;
/** Campaigns of an activity of their own, which brings skill books. */
const SKILL_BOOKS: readonly number[] = [147, 189];
const ELITE_WON = 1;

export const isMainLine = (kind?: number): boolean =>
	kind === CampaignTypeEnum.NORMAL || kind === CampaignTypeEnum.HARD;

const rowOf = (id: number) => app.staticData.campaign.getById(id);
const isMapOpen = () => isOpen(V.CAMPAIGN_VIEW);

/** The role's way through the campaigns. A campaign becomes the current one when the server has let the role in. */
export class Campaign extends Cache {
	curCampaignId = 0;
	curCampaignType: number = CampaignTypeEnum.NORMAL;
	/** The current campaign's map, and the foes beaten on it. */
	map = new InstanceMap();
	curPassNpcAry: readonly number[] = [];
	/** The foe whose pre-fight view is still to be opened; 0 for none. */
	showCampaignNpcId = 0;
	/** The campaign was entered for one foe, not for its map. */
	isShowPreFight = false;

	/** Campaigns that were seen cleared. */
	private readonly cleared = new Set<number>();
	private readonly maps = new Map<string, InstanceMap>();
	/** The foes beaten in the campaign that was asked about last. */
	private askedNpcs: readonly number[] = [];
	/** Tells the player when the server doesn't let him in, and forgets the foe whom he wished to see there. */
	private readonly entrance = new SingleRequest(this, () =>
		this.clearPendingFight(),
	);
	/** Counts entries, so that a map that comes too late is dropped. */
	private entries = 0;
	/** What the player opens over a map after he has asked for another one stays open. */
	private askedAt = 0;

	constructor() {
		super("Campaign");
		this.on(P.S_2_C_INSTANCE_INFO, ({ instance_id: id, npc_id_ary }) => {
			if (answeredRequest(P.C_2_S_LOAD_INSTANCE_PASSED_NPC))
				this.takeAsked(npc_id_ary);
			else
				void this.enter(
					id,
					rowOf(id)?.type ?? CampaignTypeEnum.NONE,
					() => npc_id_ary,
				);
		});
		this.on(P.S_2_C_ACTIVITY_INSTANCE_INFO, ({ instance_id, npc_id_ary }) => {
			void this.enter(instance_id, CampaignTypeEnum.ACTIVITY, () => npc_id_ary);
		});
		this.on(P.S_2_C_ELITE_INSTANCE_PROCESS, ({ ident, index }) => {
			void this.enter(ident, CampaignTypeEnum.ELITE, (map) =>
				map.getSortAryByIndex(index),
			);
		});
		this.on(P.S_2_C_ADD_PASS_NPCID, ({ instance_id, npc_id }) => {
			if (this.isIn(instance_id, CampaignTypeEnum.NORMAL))
				this.addPassed(npc_id);
		});
		this.on(P.S_2_C_ELITE_INSTANCE_ATTACK, ({ ident, index, result }) => {
			if (!this.isIn(ident, CampaignTypeEnum.ELITE)) return;
			const beaten = index + Number(result === ELITE_WON);
			this.curPassNpcAry = this.map.getSortAryByIndex(beaten);
			events.emit(EventEnum.ELITE_ATTACK_UPDATE);
		});
		this.on(P.S_2_C_ADD_NEW_INSTANCE, ({ instance_id_ary }) => {
			const { charInfo } = app.role;
			charInfo?.counterpart_loc.push(...instance_id_ary);
			if (charInfo) charInfo.counts += instance_id_ary.length;
			events.emit(EventEnum.INSTANCE_UPDATE);
		});
		// A server may refuse the entry as it refuses a fight.
		this.on(P.S_2_C_BATTLE_FAILED, () => {
			if (!this.entrance.isAnswered) return;
			this.clearPendingFight();
			app.role.troopTeam.joinObj = null;
		});
	}

	get curCampaignCount(): number {
		return this.curPassNpcAry.length;
	}

	/** Whether this is the current campaign. Elite campaigns have ids of their own. */
	isIn(id: number, type: number): boolean {
		return (
			id === this.curCampaignId &&
			(type === CampaignTypeEnum.ELITE) ===
				(this.curCampaignType === CampaignTypeEnum.ELITE)
		);
	}

	/** Asks the server to let the role in; false when that map is open already, which then lies in front. */
	enterInstance(id: number, type: number, force = false): boolean {
		this.clearPendingFight();
		this.askedAt = app.ui.nextZIndex();
		const isFree =
			force ||
			type === CampaignTypeEnum.ELITE ||
			type === CampaignTypeEnum.ACTIVITY;
		const target =
			isFree || this.isReachable(id) ? id : this.getLastCampaignIdByType(type);
		if (this.isIn(target, type) && isMapOpen()) {
			this.show();
			return false;
		}
		if (type === CampaignTypeEnum.ELITE)
			this.entrance.send(P.C_2_S_ELITE_INSTANCE_ENTER, { ident: id });
		else if (type === CampaignTypeEnum.ACTIVITY)
			this.entrance.send(P.C_2_S_ACTIVITY_INSTANCE_INFO, {
				activity_type: SKILL_BOOKS.includes(id)
					? ACTIVITY_TYPE.JINENGSHU_CAMPAIGN
					: ACTIVITY_TYPE.INSTANCE_ACTIVITY,
			});
		else
			this.entrance.send(P.C_2_S_ENTER_INSTANCE, {
				battle_type: type,
				instance_id: target,
			});
		return true;
	}

	/** Goes back to where the role fought last. */
	enterCurCampagin(): void {
		const row = rowOf(app.role.currentInstanceId);
		if (row && isMainLine(row.type))
			this.enterInstance(row.ident, row.type, true);
		else
			this.enterInstance(
				this.getLastCampaignIdByType(CampaignTypeEnum.NORMAL),
				CampaignTypeEnum.NORMAL,
			);
	}

	/** Opens the pre-fight view of one foe, from anywhere. */
	showCampaign(id: number, npcId = 0): void {
		const row = rowOf(id);
		if (!row || !isMainLine(row.type)) return;
		if (this.isIn(id, row.type)) this.showPreFight(npcId);
		else if (this.enterInstance(id, row.type)) {
			this.isShowPreFight = true;
			this.showCampaignNpcId = npcId;
		}
	}

	/** Opens the pre-fight view of a foe of the current campaign, or names the one to beat first. */
	showPreFight(npcId: number): void {
		const npc = this.map.getObjectById(npcId);
		if (!npc || !this.checkPremise(npc)) return;
		const troop = this.map.getTroopOf(npc);
		if (!troop) {
			warn("此处敌军暂时无法挑战");
			return;
		}
		const state = this.stateOf(npc);
		openView(V.PRE_FIGHT_VIEW, this.curCampaignId, npc, troop, state);
	}

	/** The same for the foe whose turn it is; nothing happens when all are beaten. */
	showNextFoe(): void {
		const next = this.map.objects.find(
			(npc) =>
				npc.type !== NpcTypeEnum.HIDE &&
				this.stateOf(npc) === CampaignNpcStateEnum.PLAYING,
		);
		if (next) this.showPreFight(next.ident);
	}

	/** Whether the way to an object of the current map is free; tells the player when not. */
	checkPremise(npc: MapObject): boolean {
		const premise = this.map.getObjectById(npc.premiseObjectId);
		if (!premise || this.stateOf(npc) <= CampaignNpcStateEnum.PLAYING)
			return true;
		warn(lang("campaign.text1", premise.name));
		return false;
	}

	/** The foe after the last beaten one can be fought, the next one is seen, all others are hidden. */
	stateOf({ ident, premiseObjectId }: MapObject): CampaignNpcStateEnum {
		const isDone = (id = 0) => !id || this.curPassNpcAry.includes(id);
		if (isDone(ident)) return CampaignNpcStateEnum.PASS;
		if (isDone(premiseObjectId)) return CampaignNpcStateEnum.PLAYING;
		const before = this.map.getObjectById(premiseObjectId)?.premiseObjectId;
		return isDone(before)
			? CampaignNpcStateEnum.FUTURE_PLAY
			: CampaignNpcStateEnum.HIDE;
	}

	clear(): void {
		this.curCampaignId = 0;
		this.curCampaignType = CampaignTypeEnum.NORMAL;
		this.clearPendingFight();
	}

	isPassInstance(id: number): boolean {
		const { charInfo, campaignProgressAry: opened } = app.role;
		if (!opened.includes(id)) return false;
		if (this.cleared.has(id)) return true;
		const row = rowOf(id);
		if (!row) return false;
		if (row.parentId === 0 || row.type === CampaignTypeEnum.HARD) return true;
		return opened.slice(0, charInfo?.counts).some((next) => {
			const child = rowOf(next);
			return (
				child?.parentId === id && !child.bindObjectId && child.type === row.type
			);
		});
	}

	/** Asks which foes of a campaign are beaten; `isNpcPass` knows them from `INSTANCE_PASS_NPC` on. */
	requestInstancePassedNpc(instance_id: number): void {
		const query = P.C_2_S_LOAD_INSTANCE_PASSED_NPC;
		if (!Connection.get().requests.underWay(query, { instance_id }))
			send(query, { instance_id });
	}

	isNpcPass(id: number): boolean {
		return this.curPassNpcAry.includes(id) || this.askedNpcs.includes(id);
	}

	/** The last campaign of that kind that is open to the role; side ways don't count. */
	getLastCampaignIdByType(type: number): number {
		return (
			app.role.campaignProgressAry.findLast((id) => {
				const row = rowOf(id);
				return row?.type === type && !(isMainLine(type) && row.bindObjectId);
			}) ?? FIRST
		);
	}

	/** The open campaigns of a kind in the order of their parents, without side ways. */
	getCampaignListByType(type: number): number[] {
		return app.role.campaignProgressAry
			.flatMap((id) => rowOf(id) ?? [])
			.filter((row) => row.type === type && !row.bindObjectId)
			.sort((a, b) => a.parentId - b.parentId)
			.map(({ ident }) => ident);
	}

	/** Shows what a fight or a sweep has brought. */
	parseReward(drops: Drops): void {
		for (const line of dropTexts(drops)) toast([line]);
	}

	private clearPendingFight(): void {
		this.isShowPreFight = false;
		this.showCampaignNpcId = 0;
	}

	private isReachable(id: number): boolean {
		const row = rowOf(id);
		return !row || row.parentId === 0 || this.isPassInstance(row.parentId);
	}

	private takeAsked(npcs: readonly number[]): void {
		this.askedNpcs = npcs;
		events.emit(EventEnum.INSTANCE_PASS_NPC);
	}

	private addPassed(npcId: number): void {
		if (this.curPassNpcAry.includes(npcId)) return;
		this.curPassNpcAry = [...this.curPassNpcAry, npcId];
		if (this.checkCleared()) app.role.campaignProgressId = this.curCampaignId;
		events.emit(EventEnum.ADD_PASS_NPC_ID, {
			is_first: this.curCampaignCount >= this.map.getNormalNpcCount(),
		});
	}

	private checkCleared(): boolean {
		const isCleared = this.curCampaignCount >= this.map.getPassCounts();
		if (isCleared) this.cleared.add(this.curCampaignId);
		return isCleared;
	}

	private async enter(
		id: number,
		type: number,
		beatenOn: (map: InstanceMap) => readonly number[],
	): Promise<void> {
		const entry = ++this.entries;
		const map = await this.loadMap(id, type);
		if (entry !== this.entries || !this.isValid) return;
		if (!map) {
			warn(lang("download.texttext1"));
			return;
		}
		this.curCampaignId = id;
		this.curCampaignType = type;
		this.map = map;
		this.curPassNpcAry = beatenOn(map);
		if (type !== CampaignTypeEnum.ELITE) this.checkCleared();
		remember(id, type);
		this.show();
	}

	private async loadMap(id: number, type: number) {
		const { campaign, mapCfg } = app.staticData;
		const file =
			type === CampaignTypeEnum.ELITE
				? mapCfg.getEliteMapName(id)
				: campaign.getCampaignMapNameById(id);
		if (!file) {
			nameMissing(`the map of the campaign ${id}`);
			return undefined;
		}
		const name = `${type === CampaignTypeEnum.ELITE ? "elite" : "instance"}/${file}`;
		const map =
			this.maps.get(name) ?? (await app.staticData.getInstanceMap(name));
		if (map) this.maps.set(name, map);
		return map;
	}

	private show(): void {
		const { curCampaignId: id, curCampaignType: type } = this;
		const wish = this.isShowPreFight ? this.showCampaignNpcId : 0;
		if (wish) this.showCampaignNpcId = 0;
		else this.isShowPreFight = false;
		if (!wish && isMapOpen()) app.ui.uncover(V.CAMPAIGN_VIEW, this.askedAt);
		// An open map follows also when only a foe was asked for.
		if (!wish || isMapOpen()) {
			const { UPDATE, REPLACE_ALL } = ViewShowType;
			const showType = isMapOpen() ? UPDATE : REPLACE_ALL;
			app.ui.show(V.CAMPAIGN_VIEW, showType, null, id, type);
			events.emit(EventEnum.ENTER_INSTANCE_INFO);
		}
		if (wish) this.showPreFight(wish);
	}
}

/** Notes where the role fought last; elite and activity campaigns are only visited. */
function remember(id: number, type: number): void {
	const { role } = app;
	if (type === CampaignTypeEnum.ELITE || type === CampaignTypeEnum.ACTIVITY)
		return;
	if (type !== CampaignTypeEnum.SEA) role.currentInstanceId = id;
	else if (role.charInfo) role.charInfo.current_sea_instance_id = id;
}

declare module "#framework/events" {
	interface EventPayloads {
		/** `is_first`: the campaign's main line is done. */
		[EventEnum.ADD_PASS_NPC_ID]: { readonly is_first: boolean };
	}
}
