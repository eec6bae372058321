import { ConfidantData } from "#cache/confidant/ConfidantData";
import { CONFIDANT_TALK_EVENT as TalkEvent } from "#core/enum/ConfidantEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { partOf, showNodes } from "#core/view/lookup";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { stopTweens, tween } from "#engine/Tween";
import { isOpen } from "#utils/ui";
import { drawHead } from "./ConfidantHeadItem";
import { type Bubble, nextStep } from "./talkSteps";

/** Milliseconds within which a second tap is ignored. */
const TAP_PAUSE = 500;
/** Seconds that a line stays which waits for no tap, and in which it fades. */
const STAY = 5;
const FADE = 0.5;
const FADING: readonly TalkEvent[] = [
	TalkEvent.NONE,
	TalkEvent.CHILD_CHOOSE_TEACHER,
];
/** As a view it stands over the picture of the school's windows, right of the people in it, clear of cards and buttons. */
const OWN_PLACE = [369, 193] as const;
/** Over an awakening it takes the place of the cards. */
const CARDS_PLACE = [155, -27] as const;
const LEAST_HEIGHT = 147;
const AROUND_TEXT = 80;

/** The household's speech bubble, inside a host or as a view of its own. A tap moves the talk on. */
export class ConfidantTalkPanel extends ViewBase implements Bubble {
	override viewType: ViewEnum = ViewEnum.POP;

	private speaker = new ConfidantData();
	private event: TalkEvent = TalkEvent.NONE;
	private tappedAt = Number.NEGATIVE_INFINITY;

	override get coversScreen(): boolean {
		return false;
	}

	override centerView(): void {
		const isOverCards = isOpen(V.CHILD_AWAKE_PANEL);
		this.node.position.set(...(isOverCards ? CARDS_PLACE : OWN_PLACE));
	}

	/** `latest` tells what is to be said by the time the view has come; nothing closes it. */
	override init(
		speaker: ConfidantData,
		latest: () => ConfidantData | undefined = () => speaker,
	): void {
		this.scheduleOnce(() => {
			const line = latest();
			if (line) this.showTalk(line);
			else this.close();
		});
	}

	override onLoad(): void {
		this.node.ensure(Button).onClick(() => this.goOn());
	}

	showTalk(speaker: ConfidantData): void {
		const { node } = this;
		this.speaker = speaker;
		this.open(speaker.talkEvent, true);
		drawHead(node.need("talk"), speaker);
		const words = node.part("talk/words", Label);
		words.text = speaker.talkDesc;
		node.height = Math.max(LEAST_HEIGHT, words.node.height + AROUND_TEXT);
		if (FADING.includes(this.event))
			tween(node)
				.delay(STAY)
				.to(FADE, { opacity: 0 })
				.call(() => this.goOn())
				.start();
	}

	/** Shows a line of rich text that waits for a tap. */
	showHint(text: string, event: TalkEvent): void {
		this.open(event, false);
		this.node.part("hint", RichText).text = text;
	}

	hide(): void {
		stopTweens(this.node);
		this.node.active = false;
	}

	close(): void {
		if (this.viewModule) this.disposeSelf();
		else this.hide();
	}

	private open(event: TalkEvent, isTalk: boolean): void {
		const { node } = this;
		this.event = event;
		stopTweens(node);
		node.opacity = 255;
		node.active = true;
		showNodes(node, { talk: isTalk, hint: !isTalk });
	}

	private goOn(): void {
		if (clock.now - this.tappedAt < TAP_PAUSE) return;
		this.tappedAt = clock.now;
		nextStep(this.event)(this, this.speaker);
	}
}

export function hideBubbles(host: SceneNode): void {
	for (const name of ["bubble", "ownBubble"])
		partOf(host, name, ConfidantTalkPanel).hide();
}

/** Whoever stands on the host's stage speaks beside her figure, all others over it. */
export function speakIn(
	host: SceneNode,
	speaker: ConfidantData,
	onStage: ConfidantData | undefined,
): void {
	hideBubbles(host);
	partOf(
		host,
		speaker.id === onStage?.id ? "ownBubble" : "bubble",
		ConfidantTalkPanel,
	).showTalk(speaker);
}

declare module "#core/view/Views" {
	interface Views {
		[V.CONFIDANT_TALK_VIEW]: ConfidantTalkPanel;
	}
}
