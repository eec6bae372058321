import type { ActivityRules } from "#cache/activity/ActivityTexts";
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { localStore } from "#framework/LocalStore";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { isOpen } from "#utils/ui";

/** A picture that pops up. */
export interface Poster {
	/** Address of the picture. */
	readonly imgId: string;
	/** Channels on which it shows. */
	readonly plat?: readonly string[];
	/** Where a tap leads: a jump, or else an address. */
	readonly id?: number | string;
	readonly url?: string;
}

/** Pictures that pop up one after another when the player reaches the city. */
export class PatFace extends Cache {
	private posters: ActivityRules | null = null;
	/** The last one that was shown or passed over. */
	private current = 0;

	constructor() {
		super("PatFace");
		this.listen(EventEnum.PAT_FACE, () => {
			this.posters = app.role.activity.getActivityInfo(ACTIVITY_TYPE.PATFACE);
			this.checkShowPatface();
		});
	}

	/** Begins with the first one, once on every server. */
	checkShowPatface(): void {
		const isReady =
			this.posters &&
			!this.current &&
			!app.guide.needStartGuide() &&
			isOpen(V.MAIN_CITY_VIEW);
		if (isReady) this._showNextPatFace();
	}

	/** The player has closed one. */
	_showNextPatFace(): void {
		let poster = this.next();
		while (poster && !this.isWanted(poster)) poster = this.next();
		if (poster) app.ui.showInTurn(V.PATFACE_VIEW, this.current, poster);
	}

	/** Shows none of them any more until the next server entry. */
	skipAll(): void {
		this.current = Number.POSITIVE_INFINITY;
	}

	/** Where it is kept that the player has seen enough of a picture today. */
	static keyOf(index: number): string {
		return `patface${app.server.ident}${account.loginname}i${index}`;
	}

	private next(): Poster | undefined {
		this.current++;
		return this.posters?.[this.current] as Poster | undefined;
	}

	private isWanted({ plat }: Poster): boolean {
		const hidden = localStore.get(PatFace.keyOf(this.current), 0);
		const isHidden = hidden > 0 && !DateTimeUtil.checkIsLastDay(hidden);
		const channel = SDKMgr.instance.getPlatform();
		return !isHidden && Array.isArray(plat) && plat.includes(channel);
	}
}
