const text = (value: unknown, usual = ""): string =>
	typeof value === "string" && value ? value : usual;

/** Where pictures, sounds, fonts and tables lie; ends in a slash. */
const resources = text(
	import.meta.env.VITE_RESOURCES,
	`${import.meta.env.BASE_URL}res/`,
);

/**
 * What a deployment decides: addresses, keys, salts, the edition. Values come
 * from the build's environment; no secret has a value here. Each variable is
 * written out, since the build puts what is read here into the public script.
 */
export const settings = {
	/** Content edition: simplified or traditional Chinese. */
	edition: text(import.meta.env.MAVO_LANG) === "tw" ? "tw" : "cn",
	resources,
	/** Key of the frames between client and game server, 32 characters. */
	sessionKey: text(import.meta.env.VITE_SESSION_KEY),
	/** Salt of the log-in ticket, shared with the game server. */
	loginSalt: text(import.meta.env.VITE_LOGIN_SALT),
	/** Outside services by role, without a closing slash; resource hosts end in one. */
	hosts: {
		maker: text(import.meta.env.VITE_MAKER_SITE),
		makerResources: text(import.meta.env.VITE_MAKER_RESOURCES, resources),
		makerReports: text(import.meta.env.VITE_MAKER_REPORTS),
		makerFeedback: text(import.meta.env.VITE_MAKER_FEEDBACK),
		operator: text(import.meta.env.VITE_OPERATOR_SITE),
		publisherResources: text(
			import.meta.env.VITE_PUBLISHER_RESOURCES,
			resources,
		),
		publisherReports: text(import.meta.env.VITE_PUBLISHER_REPORTS),
		/** Name of the host through which game sockets go over TLS. */
		secureSocket: text(import.meta.env.VITE_SECURE_SOCKET),
	},
	/** Keys that sign requests to the account services. */
	keys: {
		makerApp: text(import.meta.env.VITE_MAKER_APP_KEY),
		makerPay: text(import.meta.env.VITE_MAKER_PAY_KEY),
		makerOpenLogin: text(import.meta.env.VITE_MAKER_OPEN_LOGIN_KEY),
		makerDevice: text(import.meta.env.VITE_MAKER_DEVICE_KEY),
		/** Names the source of players who log in through another service. */
		makerAds: text(import.meta.env.VITE_MAKER_ADS_KEY, "BCTNWT_dnjzhdkxpz"),
		/** Follows the name in the password of a store kit's user. */
		makerKitPassword: text(import.meta.env.VITE_MAKER_KIT_PASSWORD),
		iosPay: text(import.meta.env.VITE_IOS_PAY_KEY),
		operatorApp: text(import.meta.env.VITE_OPERATOR_APP_KEY),
		/** Opens the launch record that a launcher page hands over, 32 characters. */
		launch: text(import.meta.env.VITE_LAUNCH_KEY),
		/** Public key that proves the manifests of updates: ECDSA P-256, as SPKI in Base64. */
		update: text(import.meta.env.VITE_UPDATE_PUBLIC_KEY),
	},
	/** How a page in a browser begins. */
	page: {
		/** Parameters that hold where the page's address names none, written as a query. */
		params: text(import.meta.env.VITE_PAGE_PARAMS),
		/** Log-in name of a page that no channel kit has logged in. */
		loginName: text(import.meta.env.VITE_PAGE_LOGIN_NAME),
		/** Account with which a device plays that has none yet: "name:password". */
		firstAccount: text(import.meta.env.VITE_FIRST_ACCOUNT),
	},
	/** Ids under which the platforms know where a player came from. */
	agents: {
		operator: text(import.meta.env.VITE_OPERATOR_AGENT),
		operatorAppStore: text(import.meta.env.VITE_OPERATOR_APP_STORE_AGENT),
		/** Of builds that no distributor has marked. */
		unmarked: text(import.meta.env.VITE_UNMARKED_AGENT),
		/** Of the pack that asks for consent before anything else. */
		privacyFirst: text(import.meta.env.VITE_PRIVACY_FIRST_AGENT),
		/** Of the pack that lists servers of the first type. */
		firstServerType: text(import.meta.env.VITE_FIRST_SERVER_TYPE_AGENT),
		/** Of the pack of channel "dovi" that has no log-in by WeChat and QQ. */
		withoutTencent: text(import.meta.env.VITE_WITHOUT_TENCENT_AGENT),
		wechat: text(import.meta.env.VITE_WECHAT_AGENT),
		douyin: text(import.meta.env.VITE_DOUYIN_AGENT),
		/** Of the maker's own app where no distributor has marked it. */
		makerUnmarked: text(import.meta.env.VITE_MAKER_UNMARKED_AGENT, "100000"),
		/** Of the maker's pack that has the servers of Douyin. */
		makerDouyin: text(import.meta.env.VITE_MAKER_DOUYIN_AGENT, "511"),
	},
	/** Where phone apps ask whether their version may be played; without it every version may. */
	board: text(import.meta.env.VITE_BOARD),
	/** How players who can't log in reach whoever helps them: an address, a number. */
	support: text(import.meta.env.VITE_SUPPORT),
	/** When he is there, as players read it. */
	supportHours: text(import.meta.env.VITE_SUPPORT_HOURS),
	/** The age from which the game may be played, in years. */
	ageRating: text(import.meta.env.VITE_AGE_RATING),
	/** Id of the game's offer in WeChat's payment. */
	wechatOffer: text(import.meta.env.VITE_WECHAT_OFFER),
	/** Whole addresses of the traditional-Chinese publisher's service. */
	publisher: {
		servers: text(import.meta.env.VITE_PUBLISHER_SERVERS),
		login: text(import.meta.env.VITE_PUBLISHER_LOGIN),
		openLogin: text(import.meta.env.VITE_PUBLISHER_OPEN_LOGIN),
		notices: text(import.meta.env.VITE_PUBLISHER_NOTICES),
		pay: text(import.meta.env.VITE_PUBLISHER_PAY),
		/** Pay page of the channel that logs in through the publisher's kit. */
		shop: text(import.meta.env.VITE_PUBLISHER_SHOP),
		/** Names of the hosts through which game sockets go over TLS. */
		secureSocket: text(import.meta.env.VITE_PUBLISHER_SECURE_SOCKET),
		qulSecureSocket: text(import.meta.env.VITE_PUBLISHER_QUL_SECURE_SOCKET),
		/** Written as a query: "a=1&b=2". */
		noticeParams: Object.fromEntries(
			new URLSearchParams(text(import.meta.env.VITE_PUBLISHER_NOTICE_PARAMS)),
		),
	},
} as const;
