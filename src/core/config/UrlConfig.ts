import { settings } from "#config/settings";
import { CommonConfig } from "#core/config/CommonConfig";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";

const { hosts } = settings;
const isTw = settings.edition === "tw";

/** Addresses of the outside services by their role. */
export class UrlConfig {
	static readonly DV_URL = hosts.operator;
	static readonly MV_URL = hosts.maker;
	static readonly RES_URL = hosts.makerResources;
	static readonly FADEBACK_URL = `${hosts.makerFeedback}/SendFeedBackH5`;

	/** Nothing inside WeChat, which shows a page of its own. */
	static getPrivacy(): string | undefined {
		if (runtime.isMiniGame && !runtime.isDouyin) return undefined;
		const isHuawei = app.server.platform === ChannelEnum.MAVOHUAWEI;
		const page = isHuawei ? "hwysbh" : "privacy_policy";
		return `${UrlConfig.MV_URL}/about/${page}.html`;
	}

	static getAgreement(): string {
		return `${UrlConfig.MV_URL}/about/regxy.html`;
	}

	/** Where battle reports are read over TLS. */
	static getBattleSecureAddr(): string {
		return `${UrlConfig.reports()}/BattleReport/`;
	}

	static getShareBattleReportAddr(): string {
		return `${UrlConfig.reports()}/h5/`;
	}

	/** Root under which the edition's asset bundles lie. */
	static getRemoteAddr(): string {
		const host = isTw ? hosts.publisherResources : hosts.makerResources;
		return `${host}vere5/resFile/${CommonConfig.GAME_VERSION}/resources/`;
	}

	private static reports(): string {
		return isTw ? hosts.publisherReports : hosts.makerReports;
	}
}
