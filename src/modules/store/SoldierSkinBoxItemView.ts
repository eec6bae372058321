import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead } from "#core/common/GeneralHead";
import { onGeneralsChange } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { onTap } from "#engine/tap";
import { qualityColor } from "#utils/qualityColor";

const NAME_ABOVE_NOTE = 13;

/** A dialog that lists generals. */
export interface GeneralChooser {
	chooseGeneral(row: SoldierSkinBoxItemView): void;
	/** A few words below a general's name. */
	noteOn?(general: GeneralData): string;
}

/** One of the generals from whom the player picks the one that an item acts on. */
export class SoldierSkinBoxItemView extends ListItem<
	readonly [GeneralChooser, GeneralData]
> {
	general!: GeneralData;
	private chooser!: GeneralChooser;

	override onLoad(): void {
		onTap(this.node, () => this.onItemClick());
		onGeneralsChange(this, () => {
			this.init(this.chooser, this.general);
			if (this.isSelected) this.chooser.chooseGeneral(this);
		});
	}

	override setData(element: readonly [GeneralChooser, GeneralData]): void {
		this.init(...element);
	}

	init(chooser: GeneralChooser, general: GeneralData): void {
		this.chooser = chooser;
		this.general = general;
		this.node.part("head", GeneralHead).show(general);
		const note = chooser.noteOn?.(general) ?? "";
		this.node.part("note", Label).text = note;
		this.node.need("name").y = note ? NAME_ABOVE_NOTE : 0;
		this.node.part("name", Label).setFields({
			text: general.name,
			color: qualityColor(general.quality_type),
		});
	}

	get generalId(): number {
		return this.general.id;
	}

	get isSelected(): boolean {
		return this.node.need("selected").active;
	}

	set selected(isSelected: boolean) {
		this.node.need("selected").active = isSelected;
		this.node.need("normal").active = !isSelected;
	}

	/** Selects this row alone and tells the dialog, as a tap does. */
	onItemClick(): void {
		for (const row of this.node.parentNode?.all(SoldierSkinBoxItemView) ?? [
			this,
		])
			row.selected = row === this;
		this.chooser.chooseGeneral(this);
	}
}
