import { CommonConfig } from "#core/config/CommonConfig";
import { BuildTeamEnum } from "#core/enum/BuildEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { PushButton } from "#core/look/PushButton";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { Formula } from "#utils/Formula";
import { MessageBox } from "#utils/MessageBox";
import { MessageBoxOption } from "#utils/MessageBoxOption";
import { warn } from "#utils/ui";

const GREEN = "#17e47d";
const RED = "#e73f5e";
const WHITE = "#feffaa";

/** One build queue: how long it is busy and what ends that, or the offer to open it. */
export class BuildTeamItem extends Component {
	readonly buildTeamType: BuildTeamEnum = BuildTeamEnum.BUILD;
	private at = 0;

	get index(): number {
		return this.at;
	}

	set index(index: number) {
		this.at = index;
		this.node.part("number", Label).text = index + 1;
	}

	override onLoad(): void {
		this.node.part("speed_btn", Button).onClick(() => this.act());
		this.node.get(Button)?.onClick(() => this.act());
	}

	/** Shows the queue as it is now. */
	updateState(): void {
		const seconds = this.secondsLeft;
		if (seconds) {
			const isLong = seconds >= CommonConfig.BUILD_CD_LIMIT;
			this.setCDDesc(DateTimeUtil.downTime(seconds), isLong ? RED : GREEN);
			this.offer("seatrade.new.ships.acc");
		} else if (!this.isForSale) {
			this.setCDDesc(lang("build.panel.textfree6"), GREEN);
			this.offer(null);
		} else if (this.mayOpen) {
			this.setCDDesc(lang("build.list.open"), WHITE);
			this.offer("assistant.open");
		} else {
			const vip = String(this.neededVip);
			this.setCDDesc(lang("build.list.open.vip.need", vip), RED);
			this.offer(null);
		}
	}

	/** Writes into the row. */
	setCDDesc(text: string, color: string): void {
		const desc = this.node.part("desc", Label);
		desc.text = text;
		desc.color = color;
	}

	/** 0 for a queue that is idle or not there. */
	private get secondsLeft(): number {
		const { mainCity } = app.role;
		return this.at < mainCity.getBuildQueueCount()
			? mainCity.getBuildTeamTime(this.at)
			: 0;
	}

	/** The role doesn't own this queue yet. */
	private get isForSale(): boolean {
		return this.at >= (app.role.mainCity.timeNum ?? Number.POSITIVE_INFINITY);
	}

	private get neededVip(): number {
		return Formula.getBuildTeamNumNeedVip(this.at + 1);
	}

	private get mayOpen(): boolean {
		return app.role.vipLevel >= this.neededVip;
	}

	/** What a tap does, by the key of its name; null: nothing. */
	private offer(key: string | null): void {
		const button = this.node.part("speed_btn", PushButton);
		button.node.active = key !== null;
		if (key) button.text = lang(key);
		const row = this.node.get(Button);
		if (row) row.interactable = key !== null;
	}

	private act(): void {
		if (this.secondsLeft) this.speedUp(this.secondsLeft);
		else if (this.mayOpen) this.buyNext();
	}

	private speedUp(seconds: number): void {
		const { role } = app;
		const price = Math.max(
			1,
			Math.floor(
				Formula.getKillCDGold(CDTimeEnum.BUILD, seconds) *
					role.getDiscountById(DISCOUNT_TYPE.BUILD_TEAM_CD),
			),
		);
		const [before, after] = ["notice.delcdtime1", "notice.delcdtime2"];
		ask(`${lang(before)}${price}${goldName()}${lang(after)}`, price, {
			consumeTip: ConsumeTipEnum.BUILD_COLD_DOWN,
			success: () =>
				send(P.C_2_S_DELETE_CD_TIME, {
					cd_type: CDTimeEnum.BUILD,
					index: this.at,
				}),
		});
	}

	/** Whichever row was tapped, the next queue is opened. */
	private buyNext(): void {
		const price = Formula.buildTeamPrice(app.role.mainCity.timeNum ?? 0);
		ask(`${lang("build.panel.text10")}${price}${goldName()}`, price, {
			success: () => send(P.C_2_S_BUY_BUILD_LIST, {}),
		});
	}
}

const goldName = () => lang("dialog.challenge.text29");

function ask(
	content: string,
	price: number,
	answer: Partial<MessageBoxOption>,
): void {
	if (app.role.gold < price) warn(lang("playerinfo.buyorder.error2"));
	else MessageBox.Show(Object.assign(new MessageBoxOption(content), answer));
}
