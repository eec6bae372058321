import { ConfidantData } from "#cache/confidant/ConfidantData";
import { PowerCache } from "#cache/PowerCache";
import { CommonConfig } from "#core/config/CommonConfig";
import { CONFIDANT_RELATE_TYPE as Relation } from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule, ViewShowType } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Info = ReceivedRecord<typeof P.S_2_C_CONFIDANT_INFO>;

/** From this level on a wife adds a little more. */
const WIFE_BONUS_LEVEL = 310;
const WIFE_BONUS = 0.05;

/** Whom the lord has met: confidants, a wife, townspeople. */
export class Confidant extends PowerCache {
	/** Talks done today. */
	talkNum = 0;
	breakBookNum = 0;
	/** Below 1 without a wife. */
	wifeId = -1;
	/** All whom he has met, and the confidants among them. */
	readonly npcInfoMap = new Map<number, ConfidantData>();
	readonly confidantsMap = new Map<number, ConfidantData>();
	private hasWelcomed = false;

	constructor() {
		super("Confidant");
		this.on(P.S_2_C_CONFIDANT_INFO, (info) => {
			this.talkNum = info.talkNum;
			this.breakBookNum = info.heliBook;
			this.takeConfidants(info.confidants);
			this.weigh();
			events.emit(EventEnum.CONFIDANT_INFO_UPDATE);
		});
		this.on(P.S_2_C_CONFIDANT_NPC_INFO, ({ npcInfo }) => {
			for (const entry of npcInfo ? npcInfo.split(";") : []) {
				const [id = 0, packed = 0] = entry.split(",").map(Number);
				const person = this.npcInfoMap.get(id) ?? this.meet(id);
				if (!person) continue;
				// The low byte is the level, the rest what was gained since.
				person.dearLv = packed & 0xff;
				person.dearExp = packed >> 8;
			}
			this.weigh();
		});
		this.on(P.S_2_C_CONFIDANT_SYS_INFO, ({ wifeId }) => {
			this.wifeId = wifeId;
			this.weigh();
		});
	}

	/** Has one of the confidants greet the player, once on every server and after his first steps. */
	checkShowWelcome(): void {
		app.guide.addGuideStartEvt(() => {
			if (this.hasWelcomed || !this.confidantsMap.size || !calendar.year)
				return;
			this.hasWelcomed = true;
			const { CONFIDANT_WELCOME_VIEW } = ViewModule;
			app.ui.show(CONFIDANT_WELCOME_VIEW, ViewShowType.NO_LOADING_PUSH);
		});
	}

	getIsWife(id: number): boolean {
		return id === this.wifeId;
	}

	getIsConfidant(id: number): boolean {
		return this.confidantsMap.has(id);
	}

	private takeConfidants(confidants: Info["confidants"]): void {
		this.confidantsMap.clear();
		for (const { ident, level, happyLv } of confidants) {
			const known = this.npcInfoMap.get(ident);
			const confidant = this.meet(ident);
			if (!confidant) continue;
			confidant.dearLv = level;
			confidant.dearExp = known?.dearExp ?? 0;
			confidant.happyLv = happyLv;
			confidant.relateType = Relation.CONFIDANT;
			this.confidantsMap.set(ident, confidant);
		}
	}

	private meet(id: number): ConfidantData | undefined {
		const row = app.staticData.womenJson.getItemById(id);
		if (!row) return undefined;
		const person = new ConfidantData(row);
		this.npcInfoMap.set(id, person);
		return person;
	}

	private weigh(): void {
		app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_FRIEND);
		// Comes first: the wife is no confidant any more.
		const share = this.wifeShare();
		let points = 0;
		for (const { relateType, row, force } of this.npcInfoMap.values())
			if (
				relateType === Relation.CONFIDANT &&
				row.attrType < EFFECT_TYPE.MILITARY_STRENGTH
			)
				points += force;
		this.setForce(points, share);
		const { fightForceAttrs } = app.role.general;
		if (!fightForceAttrs) return;
		fightForceAttrs.confidantVal = points;
		fightForceAttrs.wifeRate = share;
	}

	/** As long as the wife herself is not known, nothing changes. */
	private wifeShare(): number {
		if (this.wifeId <= 0) return 0;
		const wife = this.npcInfoMap.get(this.wifeId);
		if (!wife) return this.forceRate;
		wife.relateType = Relation.WIFE;
		const { wifeEffectJson } = app.staticData;
		const share = wifeEffectJson.getEffectVal(wife.dearLv, wife.row.iconType);
		const bonus = app.role.level >= WIFE_BONUS_LEVEL ? WIFE_BONUS : 0;
		return share / 1000 + bonus;
	}
}
