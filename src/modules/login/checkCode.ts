import { ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import { partOf, textOf } from "#core/view/lookup";
import type { SceneNode } from "#engine/SceneNode";
import { toast, warn } from "#utils/ui";
import { askChannel } from "./channel";
import { SlowButton } from "./SlowButton";

/** Seconds until another code may be asked for. */
const CODE_PAUSE = 60;
const SHORTEST_PASSWORD = 6;
const NO_NUMBER = "请输入手机号";

/** Whether a new password is too short; the player is told. */
export function refusesPassword(password: string): boolean {
	const isShort = password.length < SHORTEST_PASSWORD;
	if (isShort) warn(`密码至少需要${SHORTEST_PASSWORD}位`);
	return isShort;
}

/** Whether the phone number or the code that was sent to it is missing; the player is told. */
export function lacksCode(mobile: string, code: string): boolean {
	const missing = !mobile ? NO_NUMBER : code ? "" : "请输入验证码";
	if (missing) warn(missing);
	return missing !== "";
}

/** Has a check code sent to the phone whose number a form holds. */
export async function sendCode(form: SceneNode): Promise<void> {
	const button = partOf(form, "btnGetSMS", SlowButton);
	const mobile = textOf(form, "mobile");
	if (!mobile) {
		warn(NO_NUMBER);
		return;
	}
	const reply = await askChannel((channel) => channel.getSmsCode(mobile));
	if (!reply) return;
	if (reply.status !== ServerRetStatusEnum.SUCCESS) {
		warn(reply.info);
		return;
	}
	toast(reply.info || "验证码已发送");
	if (button.isValid) button.rest(CODE_PAUSE);
}
