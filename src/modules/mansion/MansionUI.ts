/*
 * Runs the mansion screen, where buildings are shown, locked or badged by the lord's level and
 * family. Loading asks the server for the confidant data, binds the taps and subscribes to events;
 * from then on each event redraws just its own group of nodes. A view passed to `init` is opened
 * on the way in: the confidants during loading, the wife's only when the first family news
 * arrives.
 */
import { ConfidantData } from "#cache/confidant/ConfidantData";
import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { RED_POINT_TYPE } from "#core/enum/RoleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { followLevels, listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { ConfidantTalkPanel } from "#modules/confidant/ConfidantTalkPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";

const { STABLE_LIMIT, CONFIDANT_LIMIT } = CommonConfig;

type SubView = typeof V.CONFIDANT_VIEW | typeof V.CONFIDANT_WIFE_VIEW;

/** The lord's estate, from which he goes to the stable, the confidants, the wife and the school. */
export class MansionUI extends ViewBase {
	/** The view to go on to at once. */
	private subView?: SubView;

	override init(subView?: SubView): void {
		this.subView = subView;
	}

	override onLoad(): void {
		const { node } = this;
		send(P.C_2_S_CONFIDANT_SYS_INFO, {});
		send(P.C_2_S_CONFIDANT_NPC_INFO, {});
		send(P.C_2_S_CONFIDANT_INFO, {});
		send(P.C_2_S_LOAD_REWARD_RESOURCE_INFO, {});
		onTaps(node, {
			btnHorse: () => openView(V.STABLE_VIEW),
			btnConfidant: () => enter(V.CONFIDANT_VIEW),
			btnSchool: () => enter(V.CHILD_SCHOOL_VIEW),
			btnWife: () => enter(V.CONFIDANT_WIFE_VIEW),
			btnDesc: () => openView(V.MANSION_DESC_VIEW),
			btnChat: () => openView(V.CHAT_VIEW),
			btnBack: () => {
				app.ui.playBgmByType(V.MAIN_CITY_VIEW);
				this.disposeSelf();
			},
		});
		listen(this, EventEnum.SHOW_MANSION, (isShown) => {
			node.active = isShown;
		});
		listen(this, EventEnum.CONFIDANT_BUILDINFO_UPDATE, ({ wifeId, childNum }) =>
			this.drawFamily(wifeId > 0, childNum > 0),
		);
		// This event carries no counts, so the wife is taken as gone and the children are counted
		// from the role.
		listen(this, EventEnum.CONFIDANT_PERSONINFO_CLEAR, () =>
			this.drawFamily(false, app.role.child.childDataArr.length > 0),
		);
		listen(this, EventEnum.CONFIDANT_HINT_PREGANT, (days) =>
			this.announceBirth(days),
		);
		listen(this, EventEnum.RED_POINT_UPDATE, () => this.drawStable());
		// Drawn once by hand, as the listener above acts only on the next red point update.
		this.drawStable();
		followLevels(this, () => this.drawLocks());
		if (this.subView === V.CONFIDANT_VIEW) openView(this.subView);
		sound.playBgm("shanzhuang");
	}

	override onEnable(): void {
		this.onRestart();
	}

	/** A window that closes above the mansion brings the city back, at its very end. */
	override onRestart(): void {
		app.ui.checkDoMainCityShow(false);
		// The repeat catches a closing window that asks for the city after this method has run;
		// the call before it covers the time until then.
		this.scheduleOnce(() => app.ui.checkDoMainCityShow(false));
	}

	override onDestroy(): void {
		app.ui.checkDoMainCityShow(true);
	}

	private drawStable(): void {
		showNodes(this.node, {
			redPoint: app.role.checkShowRedPoint(RED_POINT_TYPE.STABLE),
		});
	}

	/** A building that isn't open yet has a lock in place of its name, and the level that opens it. */
	private drawLocks(): void {
		const { node } = this;
		const { level } = app.role;
		// The stable's button vanishes while locked, because its tap opens the view without a
		// level check. The confidants' button stays and only loses its plate, since `enter` turns
		// early visitors away with a warning.
		showNodes(node, {
			btnHorse: level >= STABLE_LIMIT,
			horseLock: level < STABLE_LIMIT,
			confidantLock: level < CONFIDANT_LIMIT,
		});
		node.need("mainBg/btnConfidant/plate").active = level >= CONFIDANT_LIMIT;
		for (const [lock, limit] of [
			["horseLock", STABLE_LIMIT],
			["confidantLock", CONFIDANT_LIMIT],
		] as const)
			partOf(node.need(`mainBg/${lock}`), "until", Label).text =
				limit + lang("dailyMission.text1");
	}

	/**
	 * Either a wife or a child opens the wife's building, but only a child opens the school:
	 * `(false, true)` shows both buttons, `(true, false)` leaves the school locked.
	 */
	private drawFamily(hasWife: boolean, hasChild: boolean): void {
		const hasFamily = hasWife || hasChild;
		showNodes(this.node, {
			btnWife: hasFamily,
			wifeLock: !hasFamily,
			btnSchool: hasChild,
			schoolLock: !hasChild,
		});
		if (this.subView !== V.CONFIDANT_WIFE_VIEW) return;
		// Forgotten before anything opens, so that later family updates don't open the view or
		// warn again.
		this.subView = undefined;
		if (hasFamily) openView(V.CONFIDANT_WIFE_VIEW);
		else warn(lang("child.city.text3"));
	}

	private announceBirth(days: number): void {
		// A birth announced while the mansion is hidden is dropped, not kept for later.
		if (!this.node.active) return;
		const speaker = new ConfidantData();
		speaker.filePath = `${MavoPath.GENERAL_IMG}WJ392`;
		speaker.talkDesc = lang("wifeandson.childBornTips", days);
		partOf(this.node, "bubble", ConfidantTalkPanel).showTalk(speaker);
	}
}

/**
 * The one level gate for the confidants, the wife and the school; a lord exactly at the limit gets
 * in.
 */
function enter(view: SubView | typeof V.CHILD_SCHOOL_VIEW): void {
	if (app.role.level < CONFIDANT_LIMIT)
		warn(lang("dailyMission.text", CONFIDANT_LIMIT));
	else openView(view);
}

declare module "#core/view/Views" {
	interface Views {
		[V.MANSION_VIEW]: MansionUI;
	}
}
