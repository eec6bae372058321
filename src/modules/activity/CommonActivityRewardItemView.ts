import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsRow } from "#core/common/GoodsRow";
import { BtnTypeEnum, OperationTypeNum } from "#core/enum/ActivityEnum";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ProgressBar } from "#engine/ProgressBar";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { warn } from "#utils/ui";

/** Goods that a row asks for, with their count as rich text. */
export interface Requirement {
	readonly info: CostInfoData;
	readonly text: string;
}

/** What can be done in a row. */
export interface Operation {
	/** The button, or a mark in its place. */
	readonly shows?: BtnTypeEnum;
	readonly label: OperationTypeNum;
	/** Why the button is off; it is on without this. */
	readonly refusal?: string | false;
	readonly run: () => void;
}

/** One row of an activity. It begins with a title, a general or requirements. */
export interface RewardRow {
	readonly title?: string;
	readonly progress?: readonly [value: number, goal: number];
	readonly general?: number;
	readonly requires?: readonly Requirement[];
	readonly rewards: readonly CostInfoData[];
	readonly operation?: Operation;
	/** Rich text below the button, or in its place. */
	readonly note?: string;
}

const LABELS: Readonly<Record<OperationTypeNum, () => string>> = {
	[OperationTypeNum.DRAW]: () => lang("allactivity.getreward"),
	[OperationTypeNum.GOT]: () => lang("allactivity.isget"),
	[OperationTypeNum.EXCHANGE]: () => lang("allactivity.exchangegift"),
	[OperationTypeNum.GET]: () => lang("monthcard.text1"),
};

/** Whatever shares the row's height with something below it stands this much higher. */
const RAISED = 14;

/** A goal or an offer with its rewards. */
export class CommonActivityRewardItemView extends ListItem<RewardRow> {
	override setData(row: RewardRow): void {
		const { node } = this;
		this.setTitle(row);
		this.setGeneral(row.general);
		this.setExchangeReward(row.requires ?? []);
		node.part("rewards/content", GoodsRow).show(row.rewards);
		node.part("rewards", ScrollView).scrollTo({ x: 0 });
		this.setOperation(row);
	}

	private setTitle({ title = "", progress }: RewardRow): void {
		const label = this.node.part("title", Label);
		const bar = this.node.part("progress", ProgressBar);
		label.text = title;
		label.node.y = progress ? RAISED - 2 : 0;
		bar.node.active = progress !== undefined;
		if (progress) bar.progress = Math.min(1, progress[0] / (progress[1] || 1));
	}

	/** He exists in several qualities, and only the one that is asked for counts. */
	private setGeneral(id?: number): void {
		const { general, types } = app.staticData;
		const head = this.node.part("generalIcon", GeneralHead);
		const row = general.getItemById(id ?? 0);
		head.node.active = id !== undefined;
		head.show(id);
		if (row)
			head.node.part("name", Label).text =
				types.getQualityName(row.qualityType) + row.name;
	}

	private setExchangeReward(requires: readonly Requirement[]): void {
		const strip = this.node.part("requires", GoodsRow);
		strip.show(requires.map(({ info }) => info));
		for (const [i, cell] of strip.node.nodes.entries()) {
			cell.ensure(ItemCell).count = "";
			cell.part("need", RichText).text = requires[i]?.text ?? "";
		}
	}

	private setOperation({ operation, note = "" }: RewardRow): void {
		const area = this.node.need("operation");
		const shows = operation && (operation.shows ?? BtnTypeEnum.BTN);
		const button = area.part("btn", PushButton);
		const limit = area.part("limit", RichText);
		button.node.active = shows === BtnTypeEnum.BTN;
		area.need("ing").active = shows === BtnTypeEnum.ING;
		area.need("got").active = shows === BtnTypeEnum.GOT;
		limit.text = note;
		limit.node.y = operation ? -2 * RAISED - 2 : 0;
		if (!operation) return;
		const { label, refusal, run } = operation;
		button.node.y = note ? RAISED : 0;
		button.text = LABELS[label]();
		button.isReady = !refusal;
		button.onClick(refusal ? () => warn(refusal) : run);
	}
}
