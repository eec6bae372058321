import { settings } from "#config/settings";

/** Addresses of the traditional-Chinese publisher's service. */
export class TWSDKConfig {
	static readonly SERVER_URL = settings.publisher.servers;
	static readonly LOGIN_URL = settings.publisher.login;
	static readonly OPEN_LOGIN_URL = settings.publisher.openLogin;
	static readonly NOTICE_URL = settings.publisher.notices;
	static readonly MOBILE_PAY_URL = settings.publisher.pay;
	/** All game servers of this edition listen here. */
	static readonly GAME_PORT = 9890;
	/** Base parameters of the notice request. */
	static readonly SERVER_PARAMS = settings.publisher.noticeParams;
}
