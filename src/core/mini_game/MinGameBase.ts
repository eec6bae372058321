import {
	type MIN_GAME_CHANNEL,
	MIN_GAME_CONTACT_TYPE,
} from "#core/enum/MinGameEnum";

/** A recharge tier of the mini-games; its price in yuan is `num` / `rate`. */
export interface MinGamePayData {
	readonly icon: string;
	/** Key of the tier's name. */
	readonly name: string;
	readonly num: number;
	readonly rate: number;
	readonly productId: number;
}

/** The account that a host's log-in has led to. */
export interface MinGameAccount {
	readonly uid: string | number;
	readonly username: string;
	readonly openid?: string;
	/** 1: the account counts as new. */
	readonly isnew?: number;
}

/** What the operator's service answers to the log-in of a mini-game host. */
export interface MinGameLoginReply {
	readonly status: number;
	readonly info: string;
	readonly data: MinGameAccount;
}

const tier = (
	icon: string,
	name: number,
	num: number,
	productId: number,
): MinGamePayData => ({
	icon,
	name: `recharge.lbl.text${name}`,
	num,
	rate: 10,
	productId,
});

/** What the mini-game hosts have in common; each host has its adapter. */
export abstract class MinGameBase {
	/** Version of the mini-game, which the host reviews. */
	readonly version = "1.0.8";
	readonly minGamePayConfig: readonly MinGamePayData[] = [
		tier("d625", 1, 60, 38441),
		tier("d625", 1, 300, 38443),
		tier("d625", 2, 680, 38444),
		tier("d626", 2, 1280, 38445),
		tier("d626", 3, 3280, 38446),
		tier("d627", 3, 6480, 38447),
	];
	/** The host is reviewing this version. */
	isNowChecking = false;
	/** Null until the host has logged the player in. */
	accData: MinGameAccount | null = null;

	abstract readonly channelType: MIN_GAME_CHANNEL;
	abstract checkVersion(): void;
	abstract doLogin(callback: (reply: MinGameLoginReply) => void): void;
	/** Whether the host lets players read this text. */
	abstract msgSecCheck(text: string): Promise<boolean>;
	abstract doPay(
		cost: number,
		productId: number,
		giftId: number,
		serverId: string,
	): void;

	setMinGameLight(): void {}

	/** Only some hosts record the screen: whether the main screen is being recorded. */
	hasMainViewVideo(): boolean {
		return false;
	}

	/** Starts to record the main screen, or ends that and shares the film. */
	doClickActivityBtn(_done: (isRecording: boolean) => void): void {}

	/** Only some hosts have a button for customer service. */
	showContactBtn(
		_show: boolean,
		_type: MIN_GAME_CONTACT_TYPE = MIN_GAME_CONTACT_TYPE.LOGIN,
	): void {}
}
