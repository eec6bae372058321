import { MavoSDKConfig } from "#core/config/MavoSDKConfig";
import type { PayTier } from "#core/config/payTiers";
import { SDKMgr } from "#core/manager/SDKMgr";
import { account } from "#framework/Account";
import { isRecord } from "#utils/isRecord";
import { warn } from "#utils/ui";
import { NO_ANSWER, type ServiceCall, type Values } from "./AccountService";
import { IosEdition, iosTiers, TOKEN_GOOD } from "./IosEdition";
import { byName } from "./PlatformChannel";
import { storedPassword } from "./replies";

const AGENT = "zarquorbinios";
/** The operator knows the player's real name. */
const VERIFIED = 2;

const VERIFY: ServiceCall = {
	url: `${MavoSDKConfig.BASE_URL}/mobileapi/quorbinVerify`,
	sends: "logintime username adskey sign",
	values: { username: "(null)", adskey: AGENT, sign: "(null)" },
};

/** The edition of the second outside operator on iOS, which logs in in two steps and checks real names itself. */
export class Quorbin_IOS extends IosEdition {
	constructor() {
		super({
			flag: "zkquorbin,ios",
			listAgent: "mavo",
			payAgent: AGENT,
			paytype: "quorbiniospay",
			check: "/mobileapi/quorbincheck",
		});
	}

	override payConfig(): readonly PayTier[] {
		return iosTiers(10, 50, 100, 1000, 5000, 10_000, 20_000);
	}

	override async sdkLogin(token: string): Promise<void> {
		const user = await this.service.askGently(VERIFY, { logintime: token });
		if (user.status === NO_ANSWER && !user.data) return warn(user.info);
		if (isRecord(user.data)) account.guid = String(user.data.uid ?? "");
		const reply = await this.checkToken({ token });
		const { userinfo, idInfo } = isRecord(reply.data) ? reply.data : {};
		const isNamed =
			isRecord(idInfo) && Number(idInfo.verifyStatus) === VERIFIED;
		if (reply.status === TOKEN_GOOD && !isNamed) {
			SDKMgr.instance.sdkRealNameAuth();
			return;
		}
		const ret = this.takeLogin({ ...reply, data: userinfo }, TOKEN_GOOD);
		await this.visit(byName(ret));
	}

	protected override payer(): Values {
		return { username: account.guid };
	}

	protected override forKit(): Values {
		return { password: storedPassword() };
	}
}
