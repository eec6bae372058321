/*
 * Opens the board's notice with a text of nine lines, enough to show how the view breaks and holds
 * a long message.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { DialogOpener } from "#utils/DialogOpener";

const NOTICE = `各位主公：
服务器正在停机维护，预计两小时后开放。
维护期间无法登录，城中产出照常累积，城池与军队均受保护，不会遭到攻打。
维护结束后，请于七日内查收补偿信件。
本次更新：
一、修正部分战报无法回放的问题；
二、节日活动开启，城中张灯结彩；
三、新增数处城池外观。
若两小时后仍无法进入，请点击重试，或稍后再来。`;

export default {
	// Only an app has an update: "/?as=android&update=flaky".
	HOT_UPDATE_VIEW: null,
	COMMON_BOARD_VIEW: () => DialogOpener.show(V.COMMON_BOARD_VIEW, NOTICE),
} satisfies Samples;
