/**
 * What a deployment decides: addresses, keys, salts, the edition. Values come
 * from the build's environment; no secret has a value here.
 */
function text(name: string): string {
	const value: unknown = import.meta.env[name];
	return typeof value === "string" ? value : "";
}

export const settings = {
	/** Content edition: simplified or traditional Chinese. */
	edition: text("MAVO_LANG") === "tw" ? "tw" : "cn",
	/** Where pictures, sounds, fonts and tables lie; ends in a slash. */
	resources: text("VITE_RESOURCES") || "/res/",
	/** Key of the frames between client and game server, 32 characters. */
	sessionKey: text("VITE_SESSION_KEY"),
	/** Salt of the log-in ticket, shared with the game server. */
	loginSalt: text("VITE_LOGIN_SALT"),
	/** Outside services by role, without a closing slash; resource hosts end in one. */
	hosts: {
		maker: text("VITE_MAKER_SITE"),
		makerResources: text("VITE_MAKER_RESOURCES"),
		makerReports: text("VITE_MAKER_REPORTS"),
		makerFeedback: text("VITE_MAKER_FEEDBACK"),
		operator: text("VITE_OPERATOR_SITE"),
		publisher: text("VITE_PUBLISHER_SITE"),
		publisherResources: text("VITE_PUBLISHER_RESOURCES"),
		publisherReports: text("VITE_PUBLISHER_REPORTS"),
		appStore: text("VITE_APP_STORE_API"),
		/** Name of the host through which game sockets go over TLS. */
		secureSocket: text("VITE_SECURE_SOCKET"),
	},
	/** Keys that sign requests to the account services. */
	keys: {
		makerApp: text("VITE_MAKER_APP_KEY"),
		makerPay: text("VITE_MAKER_PAY_KEY"),
		makerOpenLogin: text("VITE_MAKER_OPEN_LOGIN_KEY"),
		makerDevice: text("VITE_MAKER_DEVICE_KEY"),
		/** Names the source of players who log in through another service. */
		makerAds: text("VITE_MAKER_ADS_KEY"),
		/** Follows the name in the password of a store kit's user. */
		makerKitPassword: text("VITE_MAKER_KIT_PASSWORD"),
		iosPay: text("VITE_IOS_PAY_KEY"),
		operatorApp: text("VITE_OPERATOR_APP_KEY"),
		/** Opens the launch record that a launcher page hands over, 32 characters. */
		launch: text("VITE_LAUNCH_KEY"),
		/** Public key that proves the manifests of updates: ECDSA P-256, as SPKI in Base64. */
		update: text("VITE_UPDATE_PUBLIC_KEY"),
	},
	/** How a page in a browser begins. */
	page: {
		/** Parameters that hold where the page's address names none, written as a query. */
		params: text("VITE_PAGE_PARAMS"),
		/** Log-in name of a page that no channel kit has logged in. */
		loginName: text("VITE_PAGE_LOGIN_NAME"),
		/** Account with which a device plays that has none yet: "name:password". */
		firstAccount: text("VITE_FIRST_ACCOUNT"),
	},
	/** Ids under which the platforms know where a player came from. */
	agents: {
		operator: text("VITE_OPERATOR_AGENT"),
		operatorAppStore: text("VITE_OPERATOR_APP_STORE_AGENT"),
		/** Of builds that no distributor has marked. */
		unmarked: text("VITE_UNMARKED_AGENT"),
		/** Of the pack that asks for consent before anything else. */
		privacyFirst: text("VITE_PRIVACY_FIRST_AGENT"),
		/** Of the pack that lists servers of the first type. */
		firstServerType: text("VITE_FIRST_SERVER_TYPE_AGENT"),
		wechat: text("VITE_WECHAT_AGENT"),
		douyin: text("VITE_DOUYIN_AGENT"),
		/** Of the maker's own app where no distributor has marked it. */
		makerUnmarked: text("VITE_MAKER_UNMARKED_AGENT"),
		/** Of the maker's pack that has the servers of Douyin. */
		makerDouyin: text("VITE_MAKER_DOUYIN_AGENT"),
	},
	/** Where phone apps ask whether their version may be played; without it every version may. */
	board: text("VITE_BOARD"),
	/** Id of the game's offer in WeChat's payment. */
	wechatOffer: text("VITE_WECHAT_OFFER"),
	/** Whole addresses of the traditional-Chinese publisher's service. */
	publisher: {
		servers: text("VITE_PUBLISHER_SERVERS"),
		login: text("VITE_PUBLISHER_LOGIN"),
		openLogin: text("VITE_PUBLISHER_OPEN_LOGIN"),
		notices: text("VITE_PUBLISHER_NOTICES"),
		pay: text("VITE_PUBLISHER_PAY"),
		/** Pay page of the channel that logs in through the publisher's kit. */
		shop: text("VITE_PUBLISHER_SHOP"),
		/** Names of the hosts through which game sockets go over TLS. */
		secureSocket: text("VITE_PUBLISHER_SECURE_SOCKET"),
		qulSecureSocket: text("VITE_PUBLISHER_QUL_SECURE_SOCKET"),
		/** Written as a query: "a=1&b=2". */
		noticeParams: Object.fromEntries(
			new URLSearchParams(text("VITE_PUBLISHER_NOTICE_PARAMS")),
		),
	},
} as const;
