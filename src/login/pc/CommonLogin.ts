import { ecb } from "@noble/ciphers/aes.js";
import { settings } from "#config/settings";
import { ChannelEnum, PARSE_STAT } from "#core/enum/ChannelEnum";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { Instance } from "#framework/Instance";
import { runtime } from "#framework/runtime";
import { readServer, type ServerRecord } from "#login/ServerList";
import { fromBase64 } from "#utils/fromBase64";
import { isRecord } from "#utils/isRecord";
import { StringUtil } from "#utils/StringUtil";
import { CommonSdk } from "./CommonSdk";

/** The server to enter; null when the player finds his way himself, false when the page around the game leads him. */
type Launch = Partial<ServerRecord> | null | false;

const SALT_MARK = "Salted__";
const SALT_HEADER = 16;

/** Reads how a browser page was opened: by a launcher's record, inside a parent page, or bare. */
export class CommonLogin {
	static get instance(): CommonLogin {
		return Instance(CommonLogin);
	}

	/** The page's parameters, or those of the launch record once it has been read. */
	requestParams: Readonly<Record<string, unknown>> = {
		...Object.fromEntries(new URLSearchParams(settings.page.params)),
		...http.pageParams,
	};
	parsedParams: Readonly<Record<string, unknown>> | null = null;

	private state: PARSE_STAT = PARSE_STAT.NOT_PARSED;

	get loginname(): string {
		return String(this.requestParams.accname ?? "");
	}

	get accountUniqueId(): string {
		return String(this.requestParams.account_unique_id ?? "");
	}

	/** Reads the launch record, once. */
	parseParams(): PARSE_STAT {
		if (this.state !== PARSE_STAT.NOT_PARSED) return this.state;
		const { platform, content } = this.requestParams;
		if (platform === ChannelEnum.PC) app.server.platform = ChannelEnum.PC;
		const record = content ? open(String(content)) : undefined;
		this.state = record ? PARSE_STAT.SUCCESS : PARSE_STAT.FAIL;
		if (record) {
			this.parsedParams = record;
			this.requestParams = isRecord(record.request) ? record.request : {};
		}
		return this.state;
	}

	/** Calls `ok` when the page may go on, else `fail`. */
	checkParams(ok: (launched: Launch) => void, fail: () => void): void {
		this.parseParams();
		const launch = this.decide();
		if (launch === undefined) fail();
		else ok(launch);
	}

	private decide(): Launch | undefined {
		const record = this.parsedParams;
		const { server } = app;
		if (!record) return undefined;
		if (server.platform === ChannelEnum.PC) return null;
		if (runtime.parentPage && record.in_sdk) {
			server.inH5Sdk = true;
			const listener = new CommonSdk();
			runtime.parentPage.addEventListener(listener);
			listener.askForServers();
			return false;
		}
		const { loginname, accountUniqueId } = this;
		const isNobody = !loginname && !accountUniqueId;
		if (!isRecord(record.config) || isNobody) return undefined;
		account.logIn({ loginname, accountUniqueId });
		const config = readServer(record.config);
		if (config.title) config.name = config.title;
		server.updateConfig(config);
		server.isSmallEndpoint = Boolean(record.is_small_endpoint);
		if (server.isSmallEndpoint)
			server.platform = String(record.endpoint_platform ?? server.platform);
		return config;
	}
}

/** Deciphers and reads a launch record; nothing when it is none. */
function open(content: string): Record<string, unknown> | undefined {
	try {
		const sealed = fromBase64(content);
		const salted =
			StringUtil.bytesToString(sealed.subarray(0, 8)) === SALT_MARK;
		const key = StringUtil.stringToBytes(settings.keys.launch);
		const plain = ecb(key).decrypt(sealed.subarray(salted ? SALT_HEADER : 0));
		const text = StringUtil.bytesToString(plain).replaceAll("\0", "").trim();
		const record: unknown = JSON.parse(text);
		return isRecord(record) ? record : undefined;
	} catch {
		return undefined;
	}
}
