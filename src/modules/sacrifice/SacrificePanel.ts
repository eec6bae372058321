/*
 * Runs the main page of the sacrifice: a strip of goods to donate, a bar with the country's total
 * and the chests along it. A tap on an item calls donate, which asks the server how much can be
 * given; the answer opens the donation panel. Later events redraw the page from the role's
 * sacrifice data, which this page reads and doesn't keep itself.
 */
import type { DonateRecord } from "#cache/Sacrifice";
import { CountryFlag } from "#core/common/CountryFlag";
import { GoodsItem } from "#core/common/GoodsItem";
import { ProgressChest } from "#core/common/ProgressChest";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { fillPlaces } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receiveOwn } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { clock, type Timer } from "#engine/clock";
import { DataScrollList } from "#engine/DataScrollList";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { timeLeftText } from "#modules/activity/ActivityBanner";
import { ActivityPanel } from "#modules/activity/ActivityPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { openView, warn } from "#utils/ui";

/**
 * The role's level from which donating is allowed.
 */
const LEVEL = 250;
/** Seconds after the last donation until the country's total is asked for. */
const RANK_DELAY = 10;

/** The sacrifice to heaven: donations, and the boxes that the country's total opens. */
export class SacrificePanel extends ActivityPanel {
	/** What the server is asked about, before the player chooses how much of it. */
	private asked: DonateRecord | null = null;
	private readonly request = new SingleRequest(this);
	private rankTimer?: Timer;

	override onLoad(): void {
		const { node } = this;
		node
			.part("btnExchange", Button)
			.onClick(() => openView(V.SACRIFICE_EXCHANGE_VIEW));
		node.part("btnRank", Button).onClick(() => openView(V.SACRIFICE_RANK_VIEW));
		node.part("btnDesc", Button).onClick(() => openView(V.SACRIFICE_DESC_VIEW));
		listen(this, EventEnum.SACRIFICE_HEAVEN_INFO, () => this.draw());
		listen(this, EventEnum.SACRIFICE_GET_REWARD_BOX, () => this.draw());
		listen(this, EventEnum.SACRIFICE_HEAVEN_TIME_LIST, () => this.drawTime());
		// Each donation starts the wait afresh. Two of them, at 0 and 6 seconds, lead to one
		// loading of the ranking at 16 seconds.
		listen(this, EventEnum.SACRIFICE_HEAVEN_DONATE, () => {
			this.draw();
			node.part("offering", EffectNode).play();
			this.rankTimer?.cancel();
			this.rankTimer = clock.after(RANK_DELAY * 1000, () =>
				app.role.sacrifice.loadRanking(),
			);
		});
		// Without this the timer could still fire after the page has ended.
		this.atEnd(() => this.rankTimer?.cancel());
		receiveOwn(
			this,
			P.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM,
			({ itemValue: maxVal }) => {
				// The handler takes just an amount from the answer, so the goods come from the
				// record kept when asking. The choice starts at one lot, or at 0 when the amount
				// is 0.
				if (this.asked)
					openView(V.SACRIFICE_DONATE_VIEW, {
						data: this.asked,
						curVal: Math.min(1, maxVal),
						maxVal,
						minVal: 0,
					});
			},
		);
	}

	override initData(): void {
		this.node
			.part("strip", DataScrollList)
			.of(SacrificeRewardItem)
			.setData(app.role.sacrifice.donateItemDatas);
		app.role.sacrifice.load();
		app.role.sacrifice.loadRanking();
		// Draws what is already known; the answers to the requests above redraw it through the
		// listeners.
		this.draw();
		// Without the times there is no end to count down to, and the event for the time list
		// draws it later.
		if (app.role.sacrifice.times) this.drawTime();
	}

	/** An arrow stands where the strip goes on. */
	override update(): void {
		const strip = this.node.need("strip");
		const { content } = this.node.part("strip", DataScrollList);
		// The content's left edge, measured from the strip's middle. In a strip 600 wide, content
		// 1000 wide with its edge at -300 reaches to 700: no arrow on the left, one on the right.
		// The spare unit in both comparisons keeps tiny offsets from showing an arrow.
		const left = content.x - content.anchorX * content.width;
		this.node.need("arrowLeft").active = left < -strip.width / 2 - 1;
		this.node.need("arrowRight").active =
			left + content.width > strip.width / 2 + 1;
	}

	/**
	 * Called by the strip's items. A refusal of the sacrifice itself is told before one for the
	 * level, and nothing is asked in either case.
	 */
	donate(record: DonateRecord): void {
		const { refusal } = app.role.sacrifice;
		if (refusal) warn(refusal);
		else if (app.role.level < LEVEL) warn(lang("sacrifice.desc.text2", LEVEL));
		else
			this.request.run(() => {
				// Set together with the sending, so that the answer opens the panel for the goods
				// it was asked about.
				this.asked = record;
				send(P.C_2_S_SACRIFICE_HEAVEN_ITEM_NUM, {
					itemType: record.resourceType,
					itemId: record.value,
				});
			});
	}

	private drawTime(): void {
		const { donationEnd } = app.role.sacrifice;
		this.node.part("time", Countdown).until(donationEnd, {
			format: (seconds) => timeLeftText(seconds, lang("borrow.arrow.timeText")),
		});
	}

	private draw(): void {
		const { node } = this;
		const { sacrifice, countryId } = app.role;
		const boxes = sacrifice.nationItemDatas;
		const total = sacrifice.totalOf(countryId);
		// The last box sets the bar's full length, which needs the boxes in rising order. Without
		// boxes it is 1, so the division below never meets an undefined value.
		const most = boxes.at(-1)?.donate ?? 1;
		node.part("value", Label).text =
			lang("sacrifice.desc.text16") + sacrifice.sacrificeAddNum;
		node.part("country/flag", CountryFlag).country = countryId;
		node.part("country/total", Label).text = total;
		const bar = node.part("country/bar", ProgressBar);
		bar.progress = Math.min(1, total / most);
		fillPlaces(node.need("country/boxes").nodes, boxes, (chest, box) => {
			// Places the chest at its share of the bar, counted from the middle. With a last
			// threshold of 400 and a bar 400 wide, the box for 100 stands 100 left of the middle
			// and the last one at the right end.
			chest.x = bar.node.x + (box.donate / most - 0.5) * bar.node.width;
			chest.get(ProgressChest)?.show({
				threshold: box.donate,
				isReached: total >= box.donate,
				isTaken: sacrifice.hasGetBoxDonateMap.has(box.donate),
				rewards: box.rewards,
				// The server knows a box by its threshold, the same number that marks it as taken.
				claim: () =>
					send(P.C_2_S_SACRIFICE_HEAVEN_REWARD_BOX, {
						box: box.donate,
					})?.ifInDoubt(sacrifice.load),
			});
		});
	}
}

/** One kind of goods that can be donated. */
export class SacrificeRewardItem extends ListItem<DonateRecord> {
	override setData(record: DonateRecord): void {
		const { node } = this;
		node
			.part("goods", GoodsItem)
			.setData(
				Goods.getCostInfoNew(record.resourceType, record.value, record.num),
			);
		node.part("point", Label).text = `祭天值+${record.point}`;
		// The item finds its panel through the node tree when tapped; outside such a panel the tap
		// does nothing.
		node
			.part("btn", Button)
			.onClick(() => node.getAbove(SacrificePanel)?.donate(record));
	}
}
