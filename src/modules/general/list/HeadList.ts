import type { GeneralData } from "#cache/general/GeneralData";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { type Drag, Draggable } from "#engine/Draggable";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { GeneralHeadItem, type HeadData } from "./GeneralHeadItem";
import { onGeneralSelected } from "./onGeneralSelected";

/** After these a head may look different, or the list have room for more. */
const CHANGES = [
	EventEnum.OFFICER_UPDATE,
	EventEnum.GENERAL_UPDATE,
	EventEnum.GENERAL_UPDATE_SINGLE_GENERAL,
	EventEnum.GENERAL_UPDATE_SWORN_RED_POINT,
	EventEnum.GENERAL_ADD_GENERAL_POS_EVENT,
	EventEnum.GENERAL_FORMATION_GENERAL_CHANGE,
	EventEnum.GENERAL_TRANSFER_REDPOINT_STATUS,
	EventEnum.GENERAL_DRILL_STATUS_EVENT,
	EventEnum.GENERAL_DRILL_LVL_UP_EVENT,
	EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA,
	EventEnum.EQUIP_INSTALL_EQUIPMENT,
	EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
] as const;

/** After these the roster holds other generals. */
const COMINGS = [
	EventEnum.GENERAL_LOAD_FINISHED,
	EventEnum.GENERAL_RECRUIT_DISMISS,
	EventEnum.GENERAL_RECRUIT_CRUIT,
	EventEnum.GENERAL_INSIGHT_NET_BACK,
	EventEnum.ON_REBUILD_GENERAL_SUCCESS,
	EventEnum.ON_INHERIT_GENERAL_SUCCESS,
] as const;

/**
 * All generals of the role, of whom one is selected. The host hears of him by
 * `GENERAL_LIST_SELECT_HEAD`, tagged with `moduleType`; first when the list starts.
 */
export abstract class HeadList extends Component {
	moduleType: HEAD_MODULE_TYPE = HEAD_MODULE_TYPE.NONE;
	/** The list ends with a row that sells room for more generals. */
	sellsSlots = false;
	/** Lets generals be dragged out of the list. */
	dragOf: ((general: GeneralData) => Drag) | null = null;

	private chosen?: GeneralData;
	/** Who was brought into sight; from then on only the player scrolls. */
	private sought?: GeneralData;
	private isMarked = true;
	private hasStarted = false;

	/** Whom to select, if anybody; a change of the roster may name a newcomer. */
	protected abstract pick(newcomer?: number): GeneralData | undefined;

	get selected(): GeneralData | undefined {
		return this.chosen;
	}

	/** Without its mark, the selected general doesn't seem to be whom the host shows. */
	set marksSelected(marks: boolean) {
		if (marks === this.isMarked) return;
		this.isMarked = marks;
		this.svGeneralList.redraw();
	}

	get svGeneralList(): RecyclingList<HeadData> {
		return this.node.part("svList", RecyclingList).of(GeneralHeadItem);
	}

	override onLoad(): void {
		this.svGeneralList.onRow((row, data) => this.drawRow(row, data));
		onGeneralSelected(this, this.moduleType, (general) => this.take(general));
		for (const event of CHANGES) listen(this, event, () => this.draw());
		// Some marks tell what the role can pay.
		onGoodsChange(this, () => this.svGeneralList.redraw());
		for (const event of COMINGS)
			listen(this, event, (id) =>
				this.build(typeof id === "number" ? id : undefined),
			);
		listen(this, EventEnum.ACTIVITY_REBUILD_GENERAL, ({ info }) => {
			this.draw();
			const general = app.role.general.getGeneralById(info.id);
			if (this.isActive) this.select(general ?? this.pick());
		});
	}

	override start(): void {
		this.hasStarted = true;
		this.build();
	}

	override onEnable(): void {
		this.sought = undefined;
		if (this.hasStarted) this.build();
	}

	/** Selects him as a tap would, and scrolls to a newly selected one. */
	select(general: GeneralData | undefined): void {
		if (!general || this.moduleType === HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION)
			return;
		const index = app.role.general.allGenerals.indexOf(general);
		if (general !== this.sought) this.svGeneralList.scrollToShowItem(index);
		this.sought = general;
		if (general === this.chosen) return;
		events.emit(
			EventEnum.GENERAL_LIST_SELECT_HEAD,
			{ select_node: { general_data: general }, is_touch: false },
			this.moduleType,
		);
	}

	protected take(general: GeneralData): void {
		this.chosen = general;
		this.sought = general;
		this.svGeneralList.redraw();
	}

	/** A hidden list catches up when it is shown again. */
	private build(newcomer?: number): void {
		if (!this.isActive) return;
		// A child's record comes like a newcomer's also when he has only changed.
		const isNew = !this.svGeneralList.data.some(
			({ data }) => data?.id === newcomer,
		);
		this.draw();
		this.select(this.pick(isNew ? newcomer : undefined));
	}

	private draw(): void {
		if (!this.isActive) return;
		const { moduleType } = this;
		const { allGenerals } = app.role.general;
		const most = app.role.general.getGenralMaxNum();
		const rows: HeadData[] = allGenerals.map((data) => ({ moduleType, data }));
		if (this.sellsSlots && most < CommonConfig.MAX_GENERAL_POS_COUNT)
			rows.push({ moduleType });
		this.svGeneralList.setData(rows);
		const count = this.node.find("lbCount")?.get(Label);
		if (count) count.text = `${allGenerals.length}/${most}`;
	}

	private drawRow(row: SceneNode, element: HeadData): void {
		const head = row.ensure(GeneralHeadItem);
		const { data } = element;
		head.setData(element);
		head.selectStatus(this.isMarked && data === this.chosen);
		if (!data || !this.dragOf) return;
		const draggable = head.body.ensure(Draggable);
		const { vertical, node } = this.svGeneralList;
		draggable.axis = vertical ? "x" : "y";
		draggable.liftOutOf(node);
		draggable.offer(this.dragOf(data));
	}
}
