/*
 * Keeps one record for each person the lord has met and derives from them who is wife, confidant
 * or neither, and what that adds to power. Loads fill the records in place, while answers about
 * bonds and marriage move a person between the groups and then recompute. `updatePower` is the
 * common end of these paths: it refreshes the relations first and touches the role's power only
 * after the three initial loads have arrived. Searches and the welcome are kept by helpers that
 * share this object's handlers and state.
 */
import { Cache } from "#cache/Cache";
import { ConfidantData } from "#cache/confidant/ConfidantData";
import {
	announcePregnancy,
	announceWedding,
	offerProposal,
} from "#cache/confidant/marriage";
import { Searches } from "#cache/confidant/Searches";
import { showPanel } from "#cache/confidant/speakers";
import { Welcome } from "#cache/confidant/Welcome";
import { RolePower } from "#cache/role/RolePower";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CONFIDANT_BREAK_TYPE as Deal,
	CONFIDANT_PANEL_KEY as Key,
	CONFIDANT_RELATE_TYPE as Relation,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { SingleRequest } from "#core/view/SingleRequest";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import type { MessageId, ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { DIVORCE_LEVELS, wifeRateOf } from "#rules/confidantRules";
import { lang } from "#static_data/lang";
import { tellRefusal } from "#utils/refusal";
import { sum } from "#utils/sum";
import { toast } from "#utils/ui";

type Info = ReceivedRecord<typeof P.S_2_C_CONFIDANT_INFO>;

const { CONFIDANT_BASE_LV } = CommonConfig;
/** The highest dear rank of anybody beside a wife. */
const RANK_BESIDE_WIFE = 3;

/**
 * Sorts a copy: the higher `iconType` first, and among equals the higher dear level.
 */
const inDisplayOrder = (persons: Iterable<ConfidantData>) =>
	[...persons].sort((a, b) => b.iconType - a.iconType || b.dearLv - a.dearLv);

/**
 * Asks for the parts that depend on who is a confidant. It is used after a bond changes and, with
 * the system and person lists, after a lost answer.
 */
function loadBonds(): void {
	send(P.C_2_S_MASTER_LOAD_OTHER_SKILL, {});
	send(P.C_2_S_CONFIDANT_INFO, {});
	send(P.C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE, {});
}

/** Whom the lord has met: townspeople, beauties, confidants, a wife. Each has one record, which changes in place. */
export class Confidant extends Cache {
	/** All whom he has met, and the confidants among them. */
	readonly npcInfoMap = new Map<number, ConfidantData>();
	readonly confidantsMap = new Map<number, ConfidantData>();
	confidantLimit = 0;
	/** Below 1 without a wife. */
	wifeId = -1;
	marryReportId = "";
	breakBookNum = 0;

	readonly searches = new Searches(this);
	readonly welcome = new Welcome(this);

	/** What is under way; after a lost answer all is loaded anew. */
	readonly request = new SingleRequest(this, () => {
		// The search in progress is dropped first, as the answers requested below bring its state
		// anew.
		this.searches.giveUp();
		send(P.C_2_S_CONFIDANT_SYS_INFO, {});
		send(P.C_2_S_CONFIDANT_NPC_INFO, {});
		loadBonds();
	});
	/** She whose family was asked last. */
	private courtedId = 0;
	/** What is still to come. Then a change of the bonuses changes the role's power. */
	private readonly missing = new Set<MessageId>([
		P.S_2_C_CONFIDANT_INFO,
		P.S_2_C_CONFIDANT_SYS_INFO,
		P.S_2_C_CONFIDANT_NPC_INFO,
	]);

	constructor() {
		super("Confidant");
		this.handleLoads();
		this.searches.watch(this.on);
		this.listen(EventEnum.ON_DELETE_CD_TIME, ({ cd_type }) => {
			// Other waits end through the same event and do not concern the search.
			if (cd_type === CDTimeEnum.LOOKING_SOMEONE) this.searches.endWait();
		});
		this.handleBonds();
		this.handleMarriage();
		this.welcome.watch(this.on);
	}

	// Persons

	get confidantsArr(): ConfidantData[] {
		return inDisplayOrder(this.confidantsMap.values());
	}

	get npcInfoArr(): ConfidantData[] {
		return inDisplayOrder(this.npcInfoMap.values());
	}

	/**
	 * The wife is asked for separately because a wedding takes her out of `confidantsMap`.
	 */
	get hasTongQueConfidant(): boolean {
		return app.staticData.womenJson
			.getTongQueIds()
			.some((id) => this.getIsWife(id) || this.getIsConfidant(id));
	}

	getIsWife(id: number): boolean {
		return id === this.wifeId;
	}

	getWifeData(): ConfidantData | undefined {
		// Without a wife the id is -1, which finds no record.
		return this.npcInfoMap.get(this.wifeId);
	}

	getIsConfidant(id: number): boolean {
		return this.confidantsMap.has(id);
	}

	/** Her record if he has met her, otherwise a fresh one. */
	personOf(id: number): ConfidantData | undefined {
		// A fresh record is not stored, so changes made to it are lost for later callers. `meet`
		// is the way to keep it.
		return this.npcInfoMap.get(id) ?? this.newConfidantData(id);
	}

	newConfidantData(id: number): ConfidantData | undefined {
		const row = app.staticData.womenJson.getItemById(id);
		// An id without a static row gives no person, and callers have to expect that.
		return row && new ConfidantData(row);
	}

	/** The place of her dear rank, or of the next one, among all ranks. */
	getRankVal(person: ConfidantData, next = false): number {
		const ranks = app.staticData.types.getDearTypes();
		const last = ranks.length - 1;
		// Relies on ranks in ascending order. With ranks 0, 10 and 20, a level of 15 gives place
		// 1; a level below the first rank gives -1, which is raised to 0.
		const at = Math.max(
			0,
			ranks.findLastIndex(({ rank }) => rank <= person.dearLv),
		);
		// The next rank of the last one is the last one itself. This branch ignores the limit
		// beside a wife.
		if (next) return Math.min(at + 1, last);
		const hasRival = this.wifeId > 0 && !this.getIsWife(person.id);
		// While there is a wife, another person who has reached the last rank is shown at place 3
		// instead. Lower places are not affected.
		return at === last && hasRival ? RANK_BESIDE_WIFE : at;
	}

	getDearTypeName(person: ConfidantData, next = false): string {
		const ranks = app.staticData.types.getDearTypes();
		return ranks[this.getRankVal(person, next)]?.name ?? "";
	}

	getPersonalInfo(npcId: number): void {
		send(P.C_2_S_CONFIDANT_PERSONAL_INFO, { npcId });
	}

	/** Makes her dearer to him. */
	raise(person: ConfidantData, exp: number): void {
		// The gain comes first, because both the power and the listeners read the new level.
		person.gain(exp);
		this.updatePower();
		events.emit(EventEnum.CONFIDANT_PERSON_INFO_UPDATE, person);
	}

	// Bonds

	sendDeal(npcId: number, op: Deal): void {
		// Remembers that the search panel is to be shown again; `part` and `takeInfo` look at this
		// flag when the answers arrive.
		this.searches.isComingBack = true;
		this.request.send(P.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH, { npcId, op });
	}

	/** Parts from a confidant or the wife as strangers. */
	sendReset(npcId: number, useBook: boolean): void {
		// Parting from the wife does not lead back to the search panel, so the flag is cleared for
		// her. It has to be set before the answer, which is handled by `part` or `divorce`.
		this.searches.isComingBack = !this.getIsWife(npcId);
		this.request.send(P.C_2_S_CONFIDANT_WIFE_RESET, {
			npcId,
			useHeliBook: Number(useBook),
		});
	}

	/** Divorces; the dearer way leaves her dear level as it is. */
	sendConfidantDevice(useGold: boolean): void {
		this.request.send(P.C_2_S_CONFIDANT_DIVORCE, { useGold: Number(useGold) });
	}

	private handleLoads(): void {
		this.on(P.S_2_C_CONFIDANT_INFO, (info) => this.takeInfo(info));
		// Books from a shop come with the whole warehouse, which `Material` has read by now.
		this.on(P.S_2_C_LOAD_RESOURCE_WAREHOUSE, () => {
			const books = app.role.material.getItemById(Kind.BREAK_BOOK);
			// A count of 0 or an unchanged one ends here, so listeners hear only of a real change
			// to a positive count.
			if (!books || books === this.breakBookNum) return;
			this.breakBookNum = Number(books);
			events.emit(EventEnum.GENERAL_FEAST_RESOURCES_INFO);
		});
		this.on(P.S_2_C_CONFIDANT_NPC_INFO, ({ npcInfo }) => {
			// Entries look like "12,515;". The filter drops the empty piece behind the last
			// semicolon, which would otherwise be read as the id 0.
			for (const entry of npcInfo.split(";").filter(Boolean)) {
				const [id = 0, packed = 0] = entry.split(",").map(Number);
				const person = this.meet(id);
				// An id without a static row is skipped, and the rest of the list is still read.
				if (!person) continue;
				// The low byte is the level, the rest what was gained since.
				person.dearLv = packed & 0xff;
				// The same 515 gives 2 here.
				person.dearExp = packed >> 8;
			}
			this.missing.delete(P.S_2_C_CONFIDANT_NPC_INFO);
			this.updatePower();
		});
		this.on(P.S_2_C_CONFIDANT_SYS_INFO, ({ wifeId, childrenNum }) => {
			// Has to be set before `updatePower`, which gives the wife her relation by this id.
			this.wifeId = wifeId;
			this.missing.delete(P.S_2_C_CONFIDANT_SYS_INFO);
			this.updatePower();
			send(P.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, {});
			events.emit(EventEnum.CONFIDANT_BUILDINFO_UPDATE, {
				wifeId,
				childNum: childrenNum,
			});
		});
		this.on(P.S_2_C_CONFIDANT_PERSONAL_INFO, (record) => {
			const person = this.meet(record.npcId);
			if (!person) return;
			// Drops the recorded gain before the server's absolute level and experience replace
			// the local ones.
			person.clearGain();
			person.dearLv = record.level;
			person.dearExp = record.exp;
			person.happyLv = record.happyLevel;
			person.expireTime = record.lockTime;
			person.talkDesc = "";
			this.updatePower();
			events.emit(EventEnum.CONFIDANT_PERSON_INFO_UPDATE, person);
		});
		this.on(P.S_2_C_MASTER_LOAD_OTHER_SKILL, ({ confidantNumLimit }) => {
			this.confidantLimit = confidantNumLimit;
			events.emit(EventEnum.CONFIDANT_NUMBER_LIMIT);
		});
		this.on(P.S_2_C_CONFIDANT_RED_FAMOUS_INFO, ({ famous }) => {
			const { material } = app.role;
			const held = material.getItemById(Kind.RARE);
			// A plain number holds no entries by id that could be brought up to date.
			if (typeof held === "number") return;
			const counts = new Map(famous.map(({ ident, count }) => [ident, count]));
			material.updateResourceById(
				Kind.RARE,
				held.map(([id, count]) => [id, counts.get(id) ?? count]),
			);
		});
	}

	private handleBonds(): void {
		this.on(P.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH, ({ npcId, op }) => {
			const person = this.npcInfoMap.get(npcId);
			if (!person) return;
			if (op === Deal.BE_CONFIDANT) this.bind(person);
			else {
				// `BREAK` costs one level, so 12 becomes 11. `MO_LU` ignores this value and falls
				// to the base level; other deals keep the level.
				const kept = person.dearLv - Number(op === Deal.BREAK);
				this.part(person, op === Deal.MO_LU ? CONFIDANT_BASE_LV : kept);
			}
		});
		this.on(P.S_2_C_CONFIDANT_WIFE_RESET, (record) => {
			// The count of books is taken over only if one was used; otherwise the present number
			// stands.
			if (record.useHeliBook === 1) this.breakBookNum = record.heliBook;
			const person = this.npcInfoMap.get(record.npcId);
			if (!person) return;
			person.dearExp = 0;
			// The wife is not in `confidantsMap`, so she takes the path that also clears `wifeId`.
			if (this.getIsWife(person.id)) this.divorce(person, CONFIDANT_BASE_LV);
			else this.part(person, CONFIDANT_BASE_LV);
		});
		this.on(P.S_2_C_CONFIDANT_BIND, ({ npcId, lockTime }) => {
			const person = this.npcInfoMap.get(npcId);
			if (!person) return;
			person.expireTime = lockTime;
			events.emit(EventEnum.CONFIDANT_LOCKSTATUS_UPDATE, lockTime);
		});
	}

	private handleMarriage(): void {
		this.on(P.S_2_C_CONFIDANT_MARRY_PROMISE, ({ ret, npcId }) => {
			const person = this.npcInfoMap.get(npcId);
			// Noted even if the person is unknown, which closes an older proposal: once person 8
			// was asked, the offer for person 5 is no longer open.
			this.courtedId = npcId;
			if (person)
				offerProposal({
					name: person.name,
					familyAgrees: ret === 1,
					// The request names no bride: the server takes the last one.
					isOpen: () => npcId === this.courtedId && this.wifeId <= 0,
					marry: () => this.request.send(P.C_2_S_CONFIDANT_MARRY, { ret: 1 }),
				});
		});
		this.on(P.S_2_C_CONFIDANT_MARRY, ({ ret, npcId, reportId }) => {
			this.marryReportId = reportId;
			if (ret === 1) {
				// The wife is set locally right away, while this request brings the server's own
				// view and the children.
				send(P.C_2_S_CONFIDANT_SYS_INFO, {});
				this.takeWife(npcId);
			}
			// 0 and 1 are the outcomes of a wedding that took place or failed; other values are
			// refusals.
			if (ret === 0 || ret === 1) announceWedding(ret === 1);
			else tellRefusal();
		});
		this.on(P.S_2_C_CONFIDANT_WIFE, ({ wifeId }) => {
			// 0 names no wife and must not overwrite the present one.
			if (wifeId) this.takeWife(wifeId);
		});
		this.on(P.S_2_C_CONFIDANT_PREGNANCY, () => {
			send(P.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, {});
			announcePregnancy(this.getWifeData()?.name ?? "");
		});
		this.on(P.S_2_C_CONFIDANT_DIVORCE, ({ flag }) => {
			const wife = this.getWifeData();
			// Whether gold was paid is read from the request that this answer belongs to. Without
			// such a request, the levels are deducted.
			const { useGold } = answeredRequest(P.C_2_S_CONFIDANT_DIVORCE) ?? {};
			const lost = useGold ? 0 : DIVORCE_LEVELS;
			// A flag other than 0 is a refusal and changes nothing. On success a wife of level 20
			// falls to 20 less `DIVORCE_LEVELS`, or stays at 20 if gold was paid.
			if (flag)
				tellRefusal(
					app.role.child.isWifePregnant() ? "wifeandson.nooutmerry" : undefined,
				);
			else if (wife) this.divorce(wife, wife.dearLv - lost);
		});
	}

	private takeInfo(info: Info): void {
		// Read before the searches take the new info, so the choice of panel below rests on the
		// state from before it.
		const { isComingBack } = this.searches;
		this.searches.takeInfo(info);
		for (const id of this.searches.npcIdArr)
			if (this.personOf(id)?.isBeauty) this.meet(id);
		this.breakBookNum = info.heliBook;
		// The message holds the whole list, so persons who are missing from it stop being
		// confidants. Their records stay in `npcInfoMap`.
		this.confidantsMap.clear();
		for (const { ident, level, happyLv } of info.confidants) {
			// Returns the record already known, so other holders of it see the new values and its
			// experience is kept.
			const person = this.meet(ident);
			if (!person) continue;
			person.dearLv = level;
			person.happyLv = happyLv;
			this.confidantsMap.set(ident, person);
		}
		this.missing.delete(P.S_2_C_CONFIDANT_INFO);
		this.updatePower();
		// Comes after the maps and the power are up to date, since the panel may read them as it
		// opens.
		if (isComingBack) showPanel({ key: Key.SEARCH_PANEL });
		events.emit(EventEnum.CONFIDANT_INFO_UPDATE);
		this.searches.checkNextTalk();
	}

	private bind(person: ConfidantData): void {
		const { id, name, nameColor } = person;
		this.confidantsMap.set(id, person);
		// Tracks only `isTongQue` persons for the welcome; `part` deletes by id, which does
		// nothing for the others.
		if (person.isTongQue) this.welcome.welcomeGirlMap.set(id, id);
		toast(`<color=${nameColor}>${name}</c>${lang("confidant.hint.text18")}`);
		this.reloadBonds();
	}

	private part(person: ConfidantData, level: number): void {
		const { id, name, nameColor } = person;
		// `delete` tells whether she was a confidant; for a mere acquaintance the message is left
		// out, but her level still falls.
		if (this.confidantsMap.delete(id))
			toast(lang("confidant.break.suc1", nameColor, name));
		this.welcome.welcomeGirlMap.delete(id);
		person.fallTo(level);
		if (this.searches.isComingBack) showPanel({ key: Key.SEARCH_PANEL });
		this.reloadBonds();
	}

	private reloadBonds(): void {
		// The local change shows at once. The loads that follow let the server's list replace it.
		this.updatePower();
		events.emit(EventEnum.CONFIDANT_INFO_UPDATE);
		loadBonds();
	}

	private takeWife(id: number): void {
		this.wifeId = id;
		// Wife and confidant exclude each other. The wife may be reported by two messages; the
		// second finds nothing to delete and sends no further event.
		if (this.confidantsMap.delete(id))
			events.emit(EventEnum.CONFIDANT_INFO_UPDATE);
		// Power is not recomputed here. The answer to this request stores her record if needed and
		// then calls `updatePower`.
		this.getPersonalInfo(id);
	}

	private divorce(wife: ConfidantData, level: number): void {
		const { name, nameColor } = wife;
		toast(lang("confidant.divorce.suc1", nameColor, name));
		// Cleared before `updatePower`, so that she becomes an ordinary acquaintance and the
		// wife's share falls to 0. She does not return to the confidants.
		this.wifeId = -1;
		wife.dearExp = 0;
		wife.fallTo(level);
		this.updatePower();
		events.emit(EventEnum.CONFIDANT_PERSONINFO_CLEAR);
	}

	private meet(id: number): ConfidantData | undefined {
		const person = this.personOf(id);
		// Storing the record again under its own id is harmless and keeps its place in the map.
		if (person) this.npcInfoMap.set(id, person);
		return person;
	}

	/** Brings everybody's relation, and what the relations add to power, up to date. */
	private updatePower(): void {
		// Runs even while loads are outstanding, so the screens have relations to show. It has to
		// precede `forceValue`, which filters by `relateType`.
		for (const person of this.npcInfoMap.values())
			person.relateType = this.relationOf(person.id);
		if (this.missing.size) return;
		app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_FRIEND);
		RolePower.instance.computeTotalPower();
		const { fightForceAttrs } = app.role.general;
		// The generals' attributes may not exist yet; then the two values are left unset until a
		// later call.
		if (!fightForceAttrs) return;
		fightForceAttrs.confidantVal = this.forceValue;
		fightForceAttrs.wifeRate = this.forceRate;
	}

	private relationOf(id: number): Relation {
		// The wife is tested first, so she counts as the wife even if a list also names her as a
		// confidant.
		if (this.getIsWife(id)) return Relation.WIFE;
		return this.getIsConfidant(id) ? Relation.CONFIDANT : Relation.NPC;
	}

	/** The confidants' points of power. */
	get forceValue(): number {
		return sum(
			[...this.confidantsMap.values()].filter(
				({ relateType, attrType }) =>
					relateType === Relation.CONFIDANT &&
					attrType < EFFECT_TYPE.MILITARY_STRENGTH,
			),
			({ force }) => force,
		);
	}

	/** The wife's share; it grows with the role's level, too. */
	get forceRate(): number {
		const wife = this.getWifeData();
		// Covers both having no wife and a wife whose record has not arrived yet.
		if (!wife) return 0;
		const { wifeEffectJson } = app.staticData;
		const share = wifeEffectJson.getEffectVal(wife.dearLv, wife.iconType);
		return wifeRateOf(share, app.role.level);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CONFIDANT_PERSON_INFO_UPDATE]: ConfidantData;
		[EventEnum.CONFIDANT_LOCKSTATUS_UPDATE]: number;
		/** Whom the lord has talked to. */
		[EventEnum.CONFIDANT_UPDATE_TALK_NUM]: number;
		[EventEnum.CONFIDANT_BUILDINFO_UPDATE]: {
			readonly wifeId: number;
			readonly childNum: number;
		};
	}
}
