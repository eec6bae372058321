import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { ActivityBanner, type TimeSpan } from "./ActivityBanner";
import { ActivityPanel } from "./ActivityPanel";
import type { RewardRow } from "./CommonActivityRewardItemView";

/** Between the list and its frame. */
const MARGIN = 8;

/** What stands above a panel's rows. */
export interface PanelHead {
	/** Rich text. */
	readonly text: string;
	/** Path of the banner; the activity's own without it. */
	readonly banner?: string;
	/** That of the day record without it. */
	readonly span?: TimeSpan | null;
	/** Titles of the three columns. */
	readonly columns?: readonly string[];
}

/** A panel of a banner and rows. It draws from the cache, again whenever its activity's text or status comes. */
export abstract class CommonActivityPartBase<
	Rules,
	Row = RewardRow,
> extends ActivityPanel {
	protected _activityType = 0;

	protected abstract head(rules: Rules | null): PanelHead;
	protected abstract rows(rules: Rules): readonly Row[];
	/** Registers the panel's own handlers, once. */
	protected _addEvents?(): void;

	override initData(type: number): void {
		const isFirst = !this._activityType;
		this._activityType = type;
		if (isFirst) this.bind();
		this.load();
		this.draw();
	}

	protected get rules(): Rules | null {
		return app.role.activity.getActivityInfo<Rules>(this._activityType);
	}

	/** Asks for what is missing; it runs whenever the panel is shown. */
	protected load(): void {
		if (!this.isKnown) this.ask();
	}

	/** Asks for all that it shows. */
	protected ask(): void {
		send(P.C_2_S_ACTIVITY_INFO, { activityType: this._activityType });
	}

	/** All has come, even if there is nothing in it. */
	protected get isKnown(): boolean {
		return Boolean(app.role.activity.getActivityTotalData(this._activityType));
	}

	protected readonly redraw = () => {
		if (this.node.active) this.draw();
	};

	private bind(): void {
		listen(this, EventEnum.ACTIVITY_DAY, this.redraw);
		listen(this, EventEnum.ACTIVITY_STATUS_INFO_UPDATE, ({ activity_type }) => {
			if (activity_type === this._activityType) this.redraw();
		});
		this._addEvents?.();
	}

	private draw(): void {
		const { node, rules, _activityType: type } = this;
		const { text, span, banner, columns = [] } = this.head(rules);
		const rows = rules ? this.rows(rules) : [];
		const top = node.part("banner", ActivityBanner);
		top.picture = banner ?? `ui/activity/banner_${type}`;
		top.show(type, text, span);
		for (const [i, title] of node.need("reward/header").all(Label).entries())
			title.text = columns[i] ?? "";
		node.need("reward/header").active = columns.length > 0;
		node.need("reward/empty").active = this.isKnown && !rows.length;
		const list = node.part("reward/body", RecyclingList<Row>);
		const taken = columns.length ? node.need("reward/header").height : 0;
		list.node.height = node.need("reward").height - 2 * MARGIN - taken;
		list.setData(rows);
	}
}
