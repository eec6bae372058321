import type { PayTier } from "#core/config/payTiers";
import { ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import { account } from "#framework/Account";
import { isRecord } from "#utils/isRecord";
import type { Values } from "./AccountService";
import { type Edition, IosEdition, iosTiers, TOKEN_GOOD } from "./IosEdition";
import { byName } from "./PlatformChannel";

const EDITION: Edition = {
	flag: "zkvantrix,ios",
	listAgent: "mavo",
	payAgent: "mavo",
	paytype: "vtsyiospay",
	check: "/mobileapi/vtsycheck",
};

/** The edition of the first outside operator on iOS. */
export class VT_IOS extends IosEdition {
	/** What goes with the token. */
	protected readonly checkValues: Values = {};

	constructor(edition = EDITION) {
		super(edition);
	}

	override payConfig(): readonly PayTier[] {
		return iosTiers(10, 50, 100, 500, 1000, 2000);
	}

	override async sdkLogin(tokenkey: string): Promise<void> {
		const reply = await this.checkToken({ tokenkey, ...this.checkValues });
		const { data } = isRecord(reply.data) ? reply.data : {};
		const ret = this.takeLogin({ ...reply, data }, TOKEN_GOOD);
		if (ret.code === ServerRetStatusEnum.SUCCESS && isRecord(data))
			account.guid = String(data.guid ?? "");
		await this.visit(byName(ret));
	}

	protected override payer(): Values {
		return { guid: account.guid };
	}
}
