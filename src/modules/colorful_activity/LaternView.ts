/*
 * Shows two lanterns, an ordinary and a senior one, of which one at a time can hold a running
 * wish. The server's info is the source of all counts: each one received is kept in wishes and
 * drawn, and the buttons read it from there. The reward lists come from initData and are needed by
 * draw to name the lit lantern's reward. Making a wish starts here but is sent by the selection
 * view, while a request for help goes out directly, with a pause between two of them.
 */
import { listedRewards } from "#cache/activity/rewards";
import { GoodsItem } from "#core/common/GoodsItem";
import { HELP_PAUSE, WISH_POINTS, WISH_PRICES } from "#core/config/lanterns";
import { LaternEnum } from "#core/enum/ActivityEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { askDaily, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { ActivityPanel } from "#modules/activity/ActivityPanel";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { ActivityReward } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";

type Wishes = ReceivedRecord<typeof P.S_2_C_LATERN_INFO>;

/** The rewards that each kind of wish may name. */
interface Rules {
	readonly ordinary?: readonly ActivityReward[];
	readonly senior?: readonly ActivityReward[];
}

/**
 * There is one price for each ordinary wish, so the length of the price table is also the number
 * of wishes allowed.
 */
const NORMAL_NUM = WISH_PRICES.length;
const RULE_LINES = 7;

const load = () => send(P.C_2_S_LATERN_INFO, {});

/** Wishes that come true with the help of other players. */
export class LaternView extends ActivityPanel {
	private rules: Rules = {};
	/**
	 * Null until the first info has arrived; no wish can be started before that.
	 */
	private wishes: Wishes | null = null;

	override onLoad(): void {
		const { node } = this;
		node.part("normal/btn", Button).onClick(() => spend(() => this.wishing()));
		node.part("high/btn", Button).onClick(() => this.wishSenior());
		node.part("desc_btn", Button).onClick(showRules);
		node.part("help_btn", Button).onClick(() => this.askForHelp());
		receive(this, P.S_2_C_LATERN_INFO, (wishes) => this.draw(wishes));
		// News about a helper is not drawn from its own message but by asking for the full info
		// again.
		receive(this, P.S_2_C_LATERN_ASSIST_PlAYER_INFO, load);
		askDaily(this, load);
	}

	override initData(): void {
		const { activity } = app.role;
		this.rules = activity.getActivityDetailData(ACTIVITY_TYPE.LATERN);
		this.node.part("name", Label).text =
			activity.getActivityDayInfo(ACTIVITY_TYPE.LATERN)?.activityName ?? "";
		this.node.part("title", Label).text = endText(
			activity.getLatern()?.endTime ?? 0,
		);
	}

	private draw(wishes: Wishes): void {
		this.wishes = wishes;
		const { wish_num, class_num, use_class, cd_time, wish_type } = wishes;
		// The kind of wish counts while the cooldown runs. At a cooldown of 0 no lantern is lit,
		// whatever wish_type still says.
		const running = cd_time ? wish_type : LaternEnum.NONE;
		const write = (path: string, text: string, count: number, end = "") => {
			// The quiet colour is for counts with a limit behind them: 0 followed by /1 is quiet,
			// while a plain 0 keeps the colour of a gain.
			const tone = end && !count ? colors.quiet : colors.gain;
			this.node.part(path, RichText).text =
				text + StringUtil.rich(String(count), tone) + end;
		};
		write("normal/free_count", lang("latern.info10"), wish_num ? 0 : 1);
		write(
			"normal/latern_count",
			lang("latern.info11"),
			Math.max(0, NORMAL_NUM - wish_num),
		);
		write("high/latern_count", lang("latern.info11"), use_class ? 0 : 1);
		write("high/free_count", lang("latern.info13"), class_num, "/1");
		this.drawLantern(
			"normal",
			running === LaternEnum.ORDINARY,
			this.rules.ordinary,
		);
		this.drawLantern("high", running === LaternEnum.SENIOR, this.rules.senior);
		const offer = (name: string, type: LaternEnum, hasWish: boolean) => {
			const side = this.node.need(name);
			// One running wish hides both buttons, and a side without wishes left hides its own.
			// The hint then says why.
			side.need("btn").active = !running && hasWish;
			side.part("hint", Label).text = hintOf(running, type, hasWish);
		};
		offer("normal", LaternEnum.ORDINARY, wish_num < NORMAL_NUM);
		offer("high", LaternEnum.SENIOR, use_class <= 0);
	}

	private drawLantern(
		name: string,
		isLit: boolean,
		rewards: readonly ActivityReward[] = [],
	): void {
		const side = this.node.need(name);
		const { wish_point = 0, reward_index = 0 } = this.wishes ?? {};
		// The slice holds at most one reward. An index past the end gives an empty list, so reward
		// is undefined and the sign is shown in its place.
		const [reward] = isLit
			? listedRewards(rewards.slice(reward_index, reward_index + 1))
			: [];
		side.part("lantern", Sprite).path =
			`ui/activity/lantern_${name}_${isLit ? "lit" : "unlit"}`;
		side.need("progress").active = isLit;
		side.part("progress", ProgressBar).progress = Math.min(
			1,
			wish_point / WISH_POINTS,
		);
		side.part("progress/label", Label).text = `${wish_point}/${WISH_POINTS}`;
		side.need("reward").active = reward !== undefined;
		side.need("sign").active = !reward;
		if (reward) side.part("reward", GoodsItem).setData(reward);
	}

	private wishing(): PaidAction | null {
		const { wish_num, cd_time } = this.wishes ?? {};
		// Nothing to do before the first info or while a wish runs, even if the button is tapped
		// just before it disappears.
		if (wish_num === undefined || cd_time) return null;
		// The number of wishes already made picks the price of the next: after 2 wishes it is the
		// third entry. A price of 0 leaves the question out.
		const price = WISH_PRICES[wish_num] ?? 0;
		return {
			price,
			refusal: lang("goldNotEnough"),
			question: price ? lang("latern.info15", price) : undefined,
			// Opens the choice of the reward and sends nothing yet; the selection view makes the
			// request.
			run: () =>
				openView(
					V.LATERN_SELECT_VIEW,
					this.rules.ordinary ?? [],
					LaternEnum.ORDINARY,
				),
		};
	}

	private wishSenior(): void {
		// Warns both when no senior wish is in hand and when the first info has not arrived.
		if (!this.wishes?.class_num) warn(lang("latern.info14"));
		else
			openView(
				V.LATERN_SELECT_VIEW,
				this.rules.senior ?? [],
				LaternEnum.SENIOR,
			);
	}

	private askForHelp(): void {
		const { activity } = app.role;
		const { helpTime } = activity;
		const passed = clock.now - helpTime;
		// A helpTime of 0 means that help has not been asked for yet. The time is kept in the
		// role's activity data, so reopening the panel does not shorten the pause.
		if (helpTime > 0 && passed < HELP_PAUSE)
			warn(lang("bug.other41", HELP_PAUSE / 1000 - Math.floor(passed / 1000)));
		else {
			activity.helpTime = clock.now;
			toast(lang("latern.help.suc"));
			send(P.C_2_S_LATERN_ASSIST_REQ, {});
		}
	}
}

/** What the player can do where no wish is offered. */
function hintOf(running: number, type: LaternEnum, hasWish: boolean): string {
	// The order matters: a side's own running wish comes before the used-up count, as the last
	// wish allowed may be the one that is running.
	if (running === type) return "可向其他主公求助，加快心愿达成";
	if (!hasWish) return "许愿次数已用完";
	return running ? "当前心愿达成后，方可在此许愿" : "";
}

function endText(endTime: number): string {
	// The end time is in seconds and Date takes milliseconds. The parts are read in the time zone
	// of the device, and months count from 0, hence the 1 added below.
	const end = new Date(endTime * 1000);
	const day = lang(
		"latern.info17",
		end.getFullYear(),
		end.getMonth() + 1,
		end.getDate(),
	);
	// Minutes get a leading zero and hours do not, so five past nine reads 9:05.
	const minutes = String(end.getMinutes()).padStart(2, "0");
	return `${lang("latern.info12")}${day}${end.getHours()}:${minutes}`;
}

function showRules(): void {
	const lines = Array.from(
		{ length: RULE_LINES },
		(_, i) => `${i + 1}.${lang(`latern.info${i + 1}`)}\n`,
	);
	app.ui.ShowCommonHelpWindow(lang("worldfight.label.text288"), lines.join(""));
}
