/*
 * Fills in what the shared log-in and payment flow of the base leaves to the host, and adds screen
 * recording and a customer-service button. The base calls the payment and order hooks; the answers
 * of Douyin come back through the callbacks it passes in. Recording calls go straight to one
 * recorder, which keeps the films. Only the button and the main-screen toggle have state here.
 */
import { settings } from "#config/settings";
import { CommonConfig } from "#core/config/CommonConfig";
import { GOLD_PER_YUAN } from "#core/config/payTiers";
import {
	MIN_GAME_CHANNEL,
	MIN_GAME_CONTACT_TYPE,
} from "#core/enum/MinGameEnum";
import { stage } from "#engine/Stage";
import type { Params } from "#framework/HttpRequest";
import type { DouyinApi, Outcome } from "#framework/hosts";
import { isRecord } from "#utils/isRecord";
import { DouyinGameRecorder } from "./DouyinGameRecorder";
import { MinGameBase, type MinGameOrder } from "./MinGameBase";

const CHANNEL = "zarbyte";
const BATTLE_SECONDS = 300;
const MAIN_VIEW_SECONDS = 200;
/** In units of the design size. */
const CONTACT_BUTTON = { width: 73, height: 90, margin: 5 };

/** The game inside Douyin, which also records the screen and has a button for customer service. */
export class DouyinGameBase extends MinGameBase<DouyinApi> {
	readonly channelType = MIN_GAME_CHANNEL.DOUYIN;
	/**
	 * With version 1.0.8 the base asks for "checkVersion/v/108/config/byte_zar".
	 */
	protected readonly reviewPath = "/config/byte_zar";
	protected readonly edition = {
		aid: settings.agents.douyin,
		channel: CHANNEL,
		flag: "byteminigame",
	};

	/**
	 * The base constructor has set `api` before this initializer runs.
	 */
	private readonly recorder = new DouyinGameRecorder(this.api, this);
	private contactButton: { destroy(): void } | undefined;
	private contactType: MIN_GAME_CONTACT_TYPE | undefined;
	private recordsMainView = false;

	override async msgSecCheck(content: string): Promise<boolean> {
		const answer = await this.ask("msgSecCheck", { content, channel: CHANNEL });
		// A failed request, or an answer without a data record, counts as a refusal, as does a
		// `prob` of 1.
		return isRecord(answer?.data) && Number(answer.data.prob) !== 1;
	}

	override showContactBtn(
		show: boolean,
		type: MIN_GAME_CONTACT_TYPE = MIN_GAME_CONTACT_TYPE.LOGIN,
	): void {
		// Another type replaces the button; repeating the same type keeps the one that stands.
		if (!show || type !== this.contactType) {
			this.contactButton?.destroy();
			this.contactButton = undefined;
		}
		if (!show) return;
		this.contactButton ??= this.createContactButton();
		this.contactType = type;
	}

	startDouyinRecord(seconds = BATTLE_SECONDS): void {
		this.recorder.start(seconds);
	}

	stopDouyinRecord(): void {
		this.recorder.stop();
	}

	pauseDouyinRecord(): void {
		this.recorder.pause();
	}

	resumeDouyinRecord(): void {
		this.recorder.resume();
	}

	/** Shares the last recording. */
	shareVideo(): void {
		this.recorder.shareVideo();
	}

	/** Whether the player has started a recording from the main screen. */
	hasMainViewVideo(): boolean {
		return this.recordsMainView;
	}

	/** Starts to record the main screen, or ends that and shares the film. */
	doClickActivityBtn(done: (isRecording: boolean) => void): void {
		this.recordsMainView = !this.recordsMainView;
		if (this.recordsMainView) this.recorder.start(MAIN_VIEW_SECONDS);
		else {
			// Stop comes before share: until the host hands over the film, the recorder holds the
			// share back and sends it afterwards.
			this.recorder.stop();
			this.recorder.shareVideo();
		}
		done(this.recordsMainView);
	}

	protected override requestPayment(gold: number, outcome: Outcome): void {
		// Bought in whole yuan; a remainder of gold is dropped. The spread `outcome` carries the
		// callbacks that end the order.
		this.api.requestGamePayment({
			mode: "game",
			env: 0,
			currencyType: "CNY",
			platform: "android",
			buyQuantity: Math.floor(gold / GOLD_PER_YUAN),
			...outcome,
		});
	}

	protected override orderParams(order: MinGameOrder, ext: string): Params {
		// `ext` is "passport" for a gift and empty otherwise.
		return { ...order, paytype: "bytezarh5", ext, channel: CHANNEL };
	}

	/** In the middle of the right edge. */
	private createContactButton() {
		const { frame } = stage;
		// The smaller ratio keeps the button's proportions. With a frame half the design size both
		// ways, it measures 36.5 by 45 and starts 39 from the right edge.
		const scale = Math.min(
			frame.width / CommonConfig.DESIGN_WIDTH,
			frame.height / CommonConfig.DESIGN_HEIGHT,
		);
		const width = CONTACT_BUTTON.width * scale;
		const height = CONTACT_BUTTON.height * scale;
		return this.api.createContactButton({
			type: "image",
			image: "./btn_kefu.png",
			style: {
				left: frame.width - width - CONTACT_BUTTON.margin * scale,
				top: (frame.height - height) / 2,
				width,
				height,
				lineHeight: 0,
				textAlign: "center",
				fontSize: 16,
				borderRadius: 0,
				borderWidth: 0,
				backgroundColor: "",
				borderColor: "",
				textColor: "",
			},
		});
	}
}
