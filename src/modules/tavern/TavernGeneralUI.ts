/*
 * Hands out pooled attribute points to a general picked from a list, one kind of points per
 * toggle. While the button is held, `gather` raises `gathered` and the selected row previews the
 * sum; `allot` then sends it in one go and starts again from zero. Changing the toggle, selecting
 * another general or cancelling the touch drops what was gathered. The role's tavern data owns the
 * pools and limits, and its events redraw the window.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { EventEnum } from "#core/enum/EventEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { repeatWhileHeld } from "#core/view/repeatWhileHeld";
import { listen, receive } from "#core/view/subscriptions";
import { BoundList } from "#engine/BoundList";
import { Label } from "#engine/Label";
import { ToggleGroup } from "#engine/ToggleGroup";
import { countTap } from "#engine/wishes";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { ATTRIBUTES, TavernGeneralItem } from "./TavernGeneralItem";

/** Gives the tavern's points to generals: one step for a tap, more while the button is held. */
export class TavernGeneralUI extends PopView {
	/**
	 * Zero until the list has reported a selection.
	 */
	private selectedId = 0;
	/** The points of the press that is going on. */
	private gathered = 0;

	override onLoad(): void {
		const sure = this.node.need("bg/btnSure");
		repeatWhileHeld(
			sure,
			() => this.gather(),
			() => this.allot(),
		);
		// A cancelled touch sends nothing; the preview just returns to the general's present
		// values.
		sure.onTouch("cancel", () => this.reset());
		this.kinds.onChange(() => this.reset());
		// Starts on the first kind that has points: pools of 0, 0, 5 and 0 give index 2. With all
		// pools empty `findIndex` gives -1, which becomes 0.
		this.kinds.index = Math.max(
			0,
			ATTRIBUTES.findIndex(({ kind }) => app.role.tavern.poolOf(kind)),
		);
		// Must follow the choice of the toggle, because the list is sorted by that attribute. A
		// later change of toggle redraws the rows but keeps their order.
		this.fillList();
		listen(this, EventEnum.TAVERN_UPDATE_ATTR_PANEL, () => this.draw());
		listen(this, EventEnum.TAVERN_ATTRI_ADD, () => this.celebrate());
		listen(this, EventEnum.TAVERN_GENERAL_ADD_ATTR, () => this.celebrate());
		receive(this, P.S_2_C_GENERALINFOS, () => this.draw());
		this.draw();
	}

	private get kinds(): ToggleGroup {
		return this.node.part("bg/chooseAttrHead", ToggleGroup);
	}

	private get list(): BoundList<number> {
		return this.node.part("bg/generalScroll", BoundList<number>);
	}

	private get attribute() {
		return ATTRIBUTES[this.kinds.index] ?? ATTRIBUTES[0];
	}

	private get selected(): GeneralData | undefined {
		return app.role.general.getGeneralById(this.selectedId);
	}

	/** The points that the selected general could still get. */
	private get room(): number {
		// Without a selection, or for a general with a `mirror_id`, the room is zero. That also
		// keeps the button unready and `gathered` at zero.
		const { selected } = this;
		if (!selected || selected.mirror_id > 0) return 0;
		return app.role.tavern.roomFor(selected, this.attribute.kind);
	}

	private fillList(): void {
		const { list } = this;
		const { base } = this.attribute;
		// The handler reads the kind, the gathered points and the selection each time a row is
		// drawn, so `redraw` is enough to update the preview.
		list.onRow((row, id) => {
			const general = app.role.general.getGeneralById(id);
			const press = { kind: this.attribute.kind, points: this.gathered };
			if (general)
				row
					.ensure(TavernGeneralItem)
					.show(general, id === this.selectedId ? press : undefined);
		});
		list.onSelect((_index, _row, id) => {
			this.selectedId = id;
			this.reset();
		});
		list.setData(
			[...app.role.general.generalList.values()]
				.sort((a, b) => b[base] - a[base])
				.map(({ id }) => id),
		);
	}

	private draw(): void {
		for (const [i, { kind, title }] of ATTRIBUTES.entries())
			this.kinds.node.part(`toggle${i + 1}/text`, Label).text =
				lang(title) + app.role.tavern.poolOf(kind);
		this.node.part("bg/btnSure", PushButton).isReady = this.room > 0;
		this.list.redraw();
	}

	private reset(): void {
		this.gathered = 0;
		this.draw();
	}

	private gather(): void {
		// The last step may be a partial one: with a step of 100 and room for 250, the sum goes
		// 100, 200, 250 and stays there.
		this.gathered = Math.min(this.gathered + this.attribute.step, this.room);
		this.draw();
	}

	private allot(): void {
		if (!countTap()) return;
		const { selected } = this;
		const { tavern, supremacy } = app.role;
		const { kind } = this.attribute;
		// Adds the step that a plain tap would otherwise lack. The sum is copied before `reset`
		// clears it, and `reset` runs whatever the outcome, so a refused press leaves no preview
		// behind.
		this.gather();
		const points = this.gathered;
		this.reset();
		// The order matters: `points` is also zero without a selection or for a general with a
		// `mirror_id`, so those cases must be ruled out before the message about the limit.
		if (!selected) warn(lang("createAccount.notice.select"));
		else if (selected.mirror_id > 0) warn(lang("generalAppoint.error.att"));
		else if (!tavern.poolOf(kind)) warn("没有可分配的属性点");
		else if (!points) warn("该属性已达上限，转生后可继续提升");
		else if (supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.TAVERN_GOD))
			tavern.allot(selected, kind, points);
	}

	private celebrate(): void {
		this.draw();
		this.node.part("bg/sucAni", Flash).play();
	}
}
