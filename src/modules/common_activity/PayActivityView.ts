import { listedRewards } from "#cache/activity/rewards";
import { MavoPath } from "#config/MavoPath";
import { PAY_ACTIVITY_DRAW_STAT_ENUM as Drawn } from "#core/enum/ActivityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { colors } from "#core/look/colors";
import { listen, receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import { drawButton, type Goal, sortedGoals } from "#modules/activity/goalRows";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";

type Goals = ReceivedRecord<typeof P.S_2_C_PAY_ACTIVITY_LOAD>;

/** Rewards for all that is recharged during the activity. Its rules are a record of its own. */
export class PayActivityView extends CommonActivityPartBase<Goals> {
	private record: Goals | null = null;

	protected override get rules(): Goals | null {
		return this.record;
	}

	protected override get isKnown(): boolean {
		return this.record !== null;
	}

	/** The record of a former round names other rewards. */
	protected override load(): void {
		this.ask();
	}

	protected override ask(): void {
		send(P.C_2_S_PAY_ACTIVITY_LOAD, {});
	}

	protected override _addEvents(): void {
		listen(this, EventEnum.NEW_RECHARGE_UPDATE, () => this.ask());
		receive(this, P.S_2_C_PAY_ACTIVITY_LOAD, (record) => {
			this.record = record;
			this.redraw();
		});
		receive(this, P.S_2_C_PAY_ACTIVITY_DRAW_REWARD, ({ ret, gold }) => {
			if (ret === ServerRetEnum.SUCCESS) this.markDrawn(gold);
			else warn("领取失败");
			this.answered();
		});
	}

	protected override head(record: Goals | null): PanelHead {
		const reset = record?.reset
			? StringUtil.rich(lang("chargereward.resetStr"), colors.shortage)
			: "";
		return {
			banner: `${MavoPath.UI}common/a/img_banner_3`,
			text: lang("chargereward.activity_msg") + reset,
			span: { startTime: record?.start_time, endTime: record?.end_time },
		};
	}

	protected override rows({ total_gold, pay_activity_info }: Goals): Goal[] {
		return sortedGoals(
			pay_activity_info.map(({ gold, is_draw, reward_info }) => {
				const [isReached, isDrawn] = [
					total_gold >= gold,
					is_draw === Drawn.DRAW,
				];
				return {
					title: `${lang("chargereward.charge")}\n(${total_gold}/${gold})`,
					rewards: listedRewards(JSON.parse(reward_info)),
					isReached,
					isDrawn,
					operation: drawButton(isReached, isDrawn, () =>
						this.request.run(() =>
							send(P.C_2_S_PAY_ACTIVITY_DRAW_REWARD, { gold }),
						),
					),
				};
			}),
		);
	}

	private markDrawn(gold: number): void {
		app.ui.showHyperText(lang("chargereward.getsuc"));
		for (const goal of this.record?.pay_activity_info ?? [])
			if (goal.gold === gold) goal.is_draw = Drawn.DRAW;
	}
}
