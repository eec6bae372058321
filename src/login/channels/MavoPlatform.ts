import { settings } from "#config/settings";
import { MavoSDKConfig } from "#core/config/MavoSDKConfig";
import { SDKMgr } from "#core/manager/SDKMgr";
import { account } from "#framework/Account";
import { md5 } from "#utils/md5";
import { AccountService } from "./AccountService";
import { LOGIN_FAILURES } from "./kitResults";
import { mavoCalls, mavoValues, serverListOf } from "./mavoCalls";
import { type PlatformCalls, PlatformChannel } from "./PlatformChannel";

const { enter, roles, notice, role, device, login, register, smsCode } =
	mavoCalls;

/** The maker's builds in app stores, whose own kits log in and take payments. */
export class MavoPlatform extends PlatformChannel {
	protected readonly service = new AccountService(
		MavoSDKConfig.APP_KEY,
		mavoValues,
	);
	protected readonly calls: PlatformCalls = {
		servers: serverListOf(() => ({
			flag: `${SDKMgr.instance.getServerFlag()},android`,
			agent: SDKMgr.instance.getPlatform(),
		})),
		roles: {
			...roles,
			values: () => ({ username: account.username.toLowerCase() }),
		},
		register: { ...register, values: { flag: "release" } },
		enter,
		notice,
		role,
		device,
		login,
		smsCode,
	};
	protected override readonly kitHandlers = LOGIN_FAILURES;

	/** On these channels the service expects the MD5 of the MD5. */
	override login(name: string, password: string) {
		return super.login(name, md5(password));
	}

	override checkThirdUser(): void {
		const username = SDKMgr.instance.getLoginName();
		this.service.notify(mavoCalls.thirdUser, {
			username,
			password: username + settings.keys.makerKitPassword,
			agent: SDKMgr.instance.getPlatform(),
		});
	}

	override getPayUrl(): string {
		return "";
	}

	/** No pay page needs it. */
	protected override keepPassword(): void {}
}
