import { ChannelEnum } from "#core/enum/ChannelEnum";
import { app } from "#framework/app";
import { Instance } from "#framework/Instance";
import { CommonSdk } from "#login/pc/CommonSdk";
import { AppStorePlatform } from "./AppStorePlatform";
import type { ChannelBase } from "./ChannelBase";
import { Dovi } from "./Dovi";
import { Mavo } from "./Mavo";
import { MavoPlatform } from "./MavoPlatform";
import { Quorbin_IOS } from "./Quorbin_IOS";
import { TW } from "./TW";
import { VT_IOS } from "./VT_IOS";
import { VTZF_IOS } from "./VTZF_IOS";

type Adapter = new () => ChannelBase;

/** Channels of the operator whose reports go to the maker. */
const SHARED: readonly string[] = [
	ChannelEnum.DOVI1344,
	ChannelEnum.DOVI1344Pre,
	ChannelEnum.DOVITRY,
];

/** Every other id is one of the maker's store channels. */
const ADAPTERS: readonly (readonly [Adapter, readonly string[]])[] = [
	[
		Dovi,
		[
			ChannelEnum.DOVI,
			ChannelEnum.DOVI99,
			ChannelEnum.DOVI133499,
			ChannelEnum.DOVI_TEST_IOS,
			ChannelEnum.SNORVEL_TAPTAP,
			ChannelEnum.SNORVEL_TOUTIAO,
			ChannelEnum.SNORVELUC,
			ChannelEnum.LOCAL_TEST,
			ChannelEnum.TEST,
			ChannelEnum.PC,
			...SHARED,
		],
	],
	[
		AppStorePlatform,
		[ChannelEnum.DOVI_APPSTORE, ChannelEnum.DOVI_APPSTORE_TEST],
	],
	[Mavo, [ChannelEnum.MAVO]],
	[VT_IOS, [ChannelEnum.VT_IOS]],
	[VTZF_IOS, [ChannelEnum.VTZF_IOS]],
	[Quorbin_IOS, [ChannelEnum.QUORBIN_IOS]],
	[TW, [ChannelEnum.TW, ChannelEnum.TWJOLBRIX, ChannelEnum.TW_QUL]],
];

/** Finds the adapter of a distribution channel. A page around the game takes the place of every channel. */
export class ChannelFactory {
	/** For reports about the player. */
	static getChannel(id: string): ChannelBase {
		return ChannelFactory.getChannelHandler(
			SHARED.includes(id) ? ChannelEnum.MAVOPLATFORM : id,
		);
	}

	/** For log-in, what comes from the channel's kit, server lists and payment. */
	static getChannelHandler(id: string): ChannelBase {
		if (app.server.inH5Sdk) return Instance(CommonSdk);
		const [adapter] = ADAPTERS.find(([, ids]) => ids.includes(id)) ?? [];
		return Instance<ChannelBase>(adapter ?? MavoPlatform);
	}
}
