import { ChannelEnum as C } from "#core/enum/ChannelEnum";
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
const SHARED: readonly string[] = [C.DOVI1344, C.DOVI1344Pre, C.DOVITRY];

/** Every other id is one of the maker's store channels. */
const ADAPTERS: readonly (readonly [Adapter, readonly string[]])[] = [
	[
		Dovi,
		[
			C.DOVI,
			C.DOVI99,
			C.DOVI133499,
			C.DOVI_TEST_IOS,
			C.SNORVEL_TAPTAP,
			C.SNORVEL_TOUTIAO,
			C.SNORVELUC,
			C.LOCAL_TEST,
			C.TEST,
			C.PC,
			...SHARED,
		],
	],
	[AppStorePlatform, [C.DOVI_APPSTORE, C.DOVI_APPSTORE_TEST]],
	[Mavo, [C.MAVO]],
	[VT_IOS, [C.VT_IOS]],
	[VTZF_IOS, [C.VTZF_IOS]],
	[Quorbin_IOS, [C.QUORBIN_IOS]],
	[TW, [C.TW, C.TWJOLBRIX, C.TW_QUL]],
];

/** Finds the adapter of a distribution channel. A page around the game takes the place of every channel. */
export class ChannelFactory {
	/** For reports about the player. */
	static getChannel(id: string): ChannelBase {
		return ChannelFactory.getChannelHandler(
			SHARED.includes(id) ? C.MAVOPLATFORM : id,
		);
	}

	/** For log-in, what comes from the channel's kit, server lists and payment. */
	static getChannelHandler(id: string): ChannelBase {
		if (app.server.inH5Sdk) return Instance(CommonSdk);
		const [adapter] = ADAPTERS.find(([, ids]) => ids.includes(id)) ?? [];
		return Instance<ChannelBase>(adapter ?? MavoPlatform);
	}
}
