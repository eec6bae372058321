import { Cache } from "#cache/Cache";
import { FcmResult, type FcmVerifyMode } from "#core/enum/FcmEnum";
import { account } from "#framework/Account";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { StringUtil } from "#utils/StringUtil";

/** Whether the player's real name is known, as the law asks. */
export class Fcm extends Cache {
	result: FcmResult = FcmResult.UN_VERIFY;

	constructor() {
		super("Fcm");
		this.on(P.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM, ({ result }) => {
			this.result = result as FcmResult;
		});
	}

	sendVerify(name: string, idNumber: string, _mode: FcmVerifyMode): void {
		const unique_id = String(account.accountUniqueId);
		Connection.get().send(P.C_2_S_EXTERNAL_ACCOUNT_NEW_FCM, {
			unique_id_len: StringUtil.stringUTFLen(unique_id),
			unique_id,
			name_len: StringUtil.stringUTFLen(name),
			name,
			id_len: StringUtil.stringUTFLen(idNumber),
			id_number: idNumber,
		});
	}
}
