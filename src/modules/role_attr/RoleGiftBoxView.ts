import { GIFT_TICKET_RESULT as Result } from "#core/enum/RoleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { ViewModule } from "#core/enum/ViewModule";
import { receive } from "#core/view/hear";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { EditBox } from "#engine/EditBox";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { StaticDataUtil } from "#utils/StaticDataUtil";
import { warn } from "#utils/ui";

type Answer = ReceivedRecord<typeof P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY>;

/** What a code may bring, and its name: the key of a text, or a kind of goods. */
const GOODS: readonly (readonly [keyof Answer, string | Kind])[] = [
	["gold", "gold"],
	["silver", "dialog.challenge.text30"],
	["gest", "dialog.challenge.text31"],
	["soul", "festival.soul"],
	["purpleJade", "gift.tip.5"],
	["orangeJade", "gift.tip.6"],
	["bun", "dialog.epiphqny.text1"],
	["meat", "dialog.epiphqny.text2"],
	["wine", "dialog.epiphqny.text3"],
	["order", "dialog.hunting.text21"],
	["credit", "dialog.challenge.text41"],
	["rewardOrder", "dialog.award.reward"],
	["insigniaNum", "worldfight.label.text10"],
	["pearl", "dialog.epiphqny.text11"],
	["jade", "dialog.epiphqny.text12"],
	["censer", "dialog.epiphqny.text13"],
	["amber", "dialog.epiphqny.text24"],
	["sapphire", "dialog.epiphqny.text25"],
	["langyaJade", "dialog.epiphqny.text26"],
	["snowLotus", "dialog.epiphqny.text32"],
	["ganoderma", "dialog.epiphqny.text33"],
	["polygonumMultiflorum", "dialog.epiphqny.text34"],
	["blueLotus_num", Kind.BLUELOTUS],
	["flatPeach_num", Kind.FLATPEACH],
	["ginsengFruit_num", Kind.GINSENGFRUIT],
];

const REFUSALS: Partial<Record<number, string>> = {
	[Result.INVALID_TICKET]: "gift.tip.1",
	[Result.USED_TICKET]: "gift.tip.2",
	[Result.UNIQUE]: "gift.tip.3",
	[Result.OVER_MAX_FREE_GOLD_NUM]: "gift.tip.4",
	[Result.LEVELLIMIT_TICKET]: "lk.campass.text8",
};

/** Takes the codes of gifts. */
export class RoleGiftBoxView extends PopView {
	override start(): void {
		const field = this.node.part("bg/code", EditBox);
		this.node.part("bg/btn_cancel", Button).onClick(() => this.disposeSelf());
		this.node.part("bg/btn_sure", Button).onClick(() =>
			send(P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, {
				giftTicket: field.text,
			}),
		);
		receive(this, P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY, (answer) => {
			field.text = "";
			const refusal = REFUSALS[answer.retType];
			if (refusal) warn(lang(refusal));
			else if (answer.retType === Result.RIGHT_TICKET) tellGoods(answer);
		});
	}
}

function tellGoods(answer: Answer): void {
	for (const [field, name] of GOODS) {
		const num = Number(answer[field]);
		if (num > 0)
			app.ui.showHyperText(
				`${lang("dialog.appoint.text15")}${nameOf(name)} x ${num}`,
			);
	}
}

const nameOf = (name: string | Kind) =>
	typeof name === "string"
		? lang(name)
		: StaticDataUtil.getCostInfo(name, 0, 1).name;

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.ROLE_ATTR_GIFT_BOX_VIEW]: RoleGiftBoxView;
	}
}
