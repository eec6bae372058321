import {
	CONFIDANT_NPC_TYPE,
	CONFIDANT_RELATE_TYPE,
	CONFIDANT_TALK_EVENT,
	CONFIDANT_ICON_TYPE as Grade,
} from "#core/enum/ConfidantEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { addRateOf, forceOf, levelUp } from "#rules/confidantRules";
import type { WomenRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";

const NAME_COLORS: Readonly<Record<number, string>> = {
	[Grade.TYPE_1]: "#d27aff",
	[Grade.TYPE_2]: "#fed769",
	[Grade.TYPE_3]: "#e73f5e",
};

/** The rim of her head, as a quality of goods. */
const RIMS: Readonly<Record<number, number>> = {
	[Grade.TYPE_1]: 6,
	[Grade.TYPE_2]: 8,
	[Grade.TYPE_3]: 5,
};

/** Somebody whom the role has met. Without a row it is just the speaker of a talk bubble. */
export class ConfidantData {
	id = -1;
	/** A `CONFIDANT_NPC_TYPE`. */
	type = -1;
	/** The `EFFECT_TYPE` that she raises. */
	attrType = -1;
	temperaType = -1;
	/** Her grade, a `CONFIDANT_ICON_TYPE`. */
	iconType = -1;
	/** The treasure that she loves; 0 for none. */
	famousType = -1;
	name = "";
	filePath = "";
	/** Her bonus at each dear level, and what each happy level adds to it. */
	effectValue = "";
	effectValue2 = "";

	dearLv = 0;
	/** -1 once a talk or gift has found her at the top level. */
	dearExp = 0;
	happyLv = 0;
	relateType: CONFIDANT_RELATE_TYPE = CONFIDANT_RELATE_TYPE.NPC;

	/** What the last talks and gifts brought and no view has shown yet: experience, levels reached, happiness. */
	expAdd = 0;
	upData: number[] = [];
	isUpHappylv = false;

	/** What the bubble says, and what a tap on it does. */
	talkDesc = "";
	talkEvent: CONFIDANT_TALK_EVENT = CONFIDANT_TALK_EVENT.NONE;
	/** The line of a child's special event that is being told; `id` is then the event's. */
	event: { readonly ident: number; readonly content: string } | null = null;

	/** When the lock lifts, in server seconds; never, while she is locked. */
	private unlocksAt = 0;

	constructor(row?: WomenRow) {
		if (!row) return;
		this.id = row.ident;
		this.type = row.type;
		this.attrType = row.attrType;
		this.temperaType = row.temperaType;
		this.iconType = row.iconType;
		this.famousType = row.famousType;
		this.name = row.name;
		this.filePath = picturePath(row.icon);
		this.effectValue = row.effectValue;
		this.effectValue2 = row.effectValue2;
	}

	/** Below 0 locked, 0 free, above 0 the seconds until the lock lifts. */
	get expireTime(): number {
		if (this.unlocksAt === Number.POSITIVE_INFINITY) return -1;
		return Math.max(0, this.unlocksAt - clock.serverUTCTime);
	}

	set expireTime(seconds: number) {
		// 0 stays "free" whatever the clock is set to later.
		const end = seconds && clock.serverUTCTime + seconds;
		this.unlocksAt = seconds < 0 ? Number.POSITIVE_INFINITY : end;
	}

	get isBeauty(): boolean {
		return this.type === CONFIDANT_NPC_TYPE.BEAUTY;
	}

	/** One of the beauties of the bronze terrace. */
	get isTongQue(): boolean {
		return this.iconType === Grade.TYPE_3;
	}

	get isAtTop(): boolean {
		return this.dearLv >= app.staticData.womanLevelJson.getWomanMaxLv();
	}

	get nameColor(): string {
		return NAME_COLORS[this.iconType] ?? "#b8fffc";
	}

	get rim(): number {
		return RIMS[this.iconType] ?? 1;
	}

	get effectAddRate(): number {
		return addRateOf(this.iconType);
	}

	/** What she gives the general on her place of a formation, in words. */
	get formationBonus(): string {
		const name = app.staticData.types.getEffectTypeDisplay(this.attrType) ?? "";
		return (
			name +
			app.role.child.getFormationValueStr(this.dearLv, this.effectAddRate)
		);
	}

	/** What she adds to power as a confidant. */
	get force(): number {
		return forceOf(this, this.dearLv, this.happyLv);
	}

	/** The experience that it takes her to reach a dear level. */
	expLimit(level: number): number {
		return app.staticData.womanLevelJson.getExpLimit(level, this.iconType);
	}

	/** Adds experience as the server has done. */
	gain(exp: number): void {
		const next = levelUp(
			{ level: this.dearLv, exp: this.dearExp + exp },
			app.staticData.womanLevelJson.getWomanMaxLv(),
			(level) => this.expLimit(level),
		);
		while (this.dearLv < next.level) this.upData.push(++this.dearLv);
		this.expAdd = exp;
		this.dearLv = next.level;
		this.dearExp = this.isAtTop ? -1 : next.exp;
	}

	/** Forgets a gain that has been shown, or never will be. */
	clearGain(): void {
		this.expAdd = 0;
		this.upData = [];
		this.isUpHappylv = false;
	}

	/** After a parting she is never happier than she is dear. */
	fallTo(level: number): void {
		this.dearLv = Math.max(0, level);
		this.happyLv = Math.min(this.happyLv, this.dearLv);
	}
}
