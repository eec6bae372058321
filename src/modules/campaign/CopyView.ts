/*
 * Pages through the campaigns of one kind and enters the one that is tapped. `onLoad` settles the
 * list, the current campaign and the first page; from then on `turnTo` refills the same cells for
 * each page, and `choose` enters a campaign and closes the view.
 */
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { showFaint } from "#core/look/faint";
import { onTaps, partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { CopyItem } from "./CopyItem";
import { inStoryOrder } from "./campaignOrder";

export const PAGE_COUNT = 15;
/** From campaigns of these kinds the chooser leads back to the main line. */
const VISITED: readonly number[] = [
	CampaignTypeEnum.ELITE,
	CampaignTypeEnum.ACTIVITY,
	CampaignTypeEnum.SHI_BING,
];

/** Lets the player choose among the campaigns that are open to him. */
export class CopyView extends PopView {
	private ids: readonly number[] = [];
	private current = 0;
	private page = 0;

	override onLoad(): void {
		const { campaign, currentInstanceId } = app.role;
		const row = app.staticData.campaign.getById(currentInstanceId);
		const isVisit = VISITED.includes(campaign.curCampaignType);
		// The hard list is shown only to a role that stands in a hard campaign and is not on a
		// visit; otherwise it is the normal one.
		const kind =
			row?.type === CampaignTypeEnum.HARD && !isVisit
				? CampaignTypeEnum.HARD
				: CampaignTypeEnum.NORMAL;
		const ids = campaign.getCampaignListByType(kind);
		this.ids = kind === CampaignTypeEnum.NORMAL ? inStoryOrder(ids) : ids;
		// A campaign bound to an object is marked under its parent.
		this.current = row?.bindObjectId ? row.parentId : currentInstanceId;
		const place = this.ids.indexOf(this.current);
		onTaps(this.node, {
			left_arrow: () => this.turnTo(this.page - 1),
			right_arrow: () => this.turnTo(this.page + 1),
		});
		// A current campaign that is not in the list opens the last page.
		this.turnTo(place < 0 ? this.lastPage : Math.floor(place / PAGE_COUNT));
	}

	private get lastPage(): number {
		return Math.floor(this.ids.length / PAGE_COUNT);
	}

	private turnTo(page: number): void {
		const { node, lastPage } = this;
		if (page < 0 || page > lastPage) return;
		this.page = page;
		partOf(node, "page", Label).text = `${page + 1}/${lastPage + 1}`;
		showFaint(partOf(node, "left_arrow", Button).node, !page);
		showFaint(partOf(node, "right_arrow", Button).node, page >= lastPage);
		for (const [index, cell] of node.all(CopyItem).entries()) {
			// On page 1 the cell with index 2 takes entry 1 * 15 + 2 = 17. Past the end the id is
			// undefined and the cell shows as locked.
			const id = this.ids[page * PAGE_COUNT + index];
			cell.show(id, id === this.current);
			cell.node.ensure(Button).onClick(() => this.choose(cell));
		}
	}

	private choose({ campaignInfo: row }: CopyItem): void {
		if (!row) return;
		app.role.campaign.enterInstance(row.ident, row.type);
		this.disposeSelf();
	}
}
