/*
 * Shows a wedding, a pregnancy or a birth as a picture with a title and a line, all taken from one
 * table by the panel's key. Opening fills the nodes and fades them in; the tap hides them, runs a
 * job that was kept back meanwhile, and then the event's own sequel. Whether the node is active
 * decides if a job must wait.
 */
import {
	type EventPanelKey,
	say,
	showPanel,
	speakerOf,
} from "#cache/confidant/speakers";
import { MavoPath } from "#config/MavoPath";
import { CHILD_SEX_TYPE } from "#core/enum/ChildEnum";
import {
	CONFIDANT_TALK_EVENT,
	CONFIDANT_WOMEN_TALK_TYPE,
	CONFIDANT_PANEL_KEY as Key,
} from "#core/enum/ConfidantEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { ease, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { MathUtil } from "#utils/MathUtil";
import { beautyPicture } from "./ConfidantAniCtl";

interface FamilyEvent {
	readonly picture: string;
	readonly title: string;
	readonly line: string;
	/** What follows the tap that ends it. */
	readonly goOn?: () => void;
}

const FADE_IN = 0.4;

const EVENTS: Readonly<Record<EventPanelKey, FamilyEvent>> = {
	[Key.MARRY_PANEL]: {
		picture: "wedding",
		title: "喜结良缘",
		line: "执子之手，与子偕老。",
		goOn: () =>
			showPanel({
				key: Key.HINT_PANEL,
				params: {
					str: "夫人已迎入府中，点击前往相见。",
					type: CONFIDANT_TALK_EVENT.MARRY_END_HINT,
				},
			}),
	},
	[Key.PREGNANT_PANEL]: {
		picture: "pregnancy",
		title: "喜讯临门",
		line: "庭前花正好，府中将添新丁。",
	},
	[Key.BORN_PANEL]: {
		picture: "birth",
		title: "添丁之喜",
		line: "一声啼哭，满堂皆欢。",
		goOn: announceBirth,
	},
};

/**
 * Takes one of the talks meant for the child's sex: 1 for a girl, otherwise 0, also when there is
 * no current child. The child is read at the tap, not when the picture opens.
 */
function announceBirth(): void {
	const isGirl = app.role.child.curChildInfo?.sex === CHILD_SEX_TYPE.FEMALE;
	const talks = app.staticData.womenTalkJson.getTalksByTypeAndSendTo(
		CONFIDANT_WOMEN_TALK_TYPE.TYPE_3,
		Number(isGirl),
	);
	const talkEvent = CONFIDANT_TALK_EVENT.CHILD_BORN;
	say(speakerOf(MathUtil.pick(talks), { talkEvent }));
}

/** A great day of the family, as a picture over its host. A tap goes on. */
export class ConfidantAppearEventPanel extends Component {
	/**
	 * Holds one job at most: a later one replaces it. It stays through another initData and runs
	 * at the next tap.
	 */
	private waiting: (() => void) | null = null;

	initData(key: EventPanelKey): void {
		const { node } = this;
		const { picture, title, line, goOn } = EVENTS[key];
		const wife = app.role.confidant.getWifeData();
		node.part("scene/picture", Sprite).path =
			`${MavoPath.MODULES_UI}mansion/${picture}`;
		// Without a wife the path is emptied, so that no earlier picture stays.
		node.part("scene/wife", Sprite).path = wife ? beautyPicture(wife) : "";
		node.part("title", Label).text = title;
		node.part("line", Label).text = line;
		node.active = true;
		node.opacity = 0;
		tween(node).to(FADE_IN, { opacity: 255 }, ease.sineOut).start();
		// The job is taken out and the node hidden before either callback runs. A callback may
		// thus open the panel again or leave a new job, and neither is undone here.
		node.ensure(Button).onClick(() => {
			const { waiting } = this;
			this.waiting = null;
			node.active = false;
			waiting?.();
			goOn?.();
		});
	}

	/** Runs the job once the picture is gone, so that nothing is said unseen below it. */
	afterwards(job: () => void): void {
		if (this.node.active) this.waiting = job;
		else job();
	}
}
