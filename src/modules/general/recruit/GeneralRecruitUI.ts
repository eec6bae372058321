/*
 * Runs a tab with two lists: generals waiting to be recruited, and the role's own. Tapping a
 * waiting one marks him, asks the server for his details and offers the recruit button; selecting
 * one of the role's swaps it for the button that dismisses. Two fields carry this state, and the
 * owned general decides which button shows. Events and filter changes both end in build, which
 * filters the waiting generals anew and looks the marked one up again.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import type { RecruitGeneralData } from "#cache/general/RecruitGeneralData";
import { PayButton } from "#core/common/PayButton";
import { ColorConfig } from "#core/config/ColorConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { DAMAGE_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { textOf } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { BoundList } from "#engine/BoundList";
import { Button } from "#engine/Button";
import { escapeMarkup } from "#engine/richMarkup";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { GeneralInfoUI } from "#modules/general/info/GeneralInfoUI";
import { GeneralListPanel } from "#modules/general/list/GeneralListPanel";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { FIRST_RECRUIT } from "#rules/generalRules";
import { lang } from "#static_data/lang";
import { ask, type FreeAction, type PaidAction, spend } from "#utils/spend";
import { GeneralRecruitIdItem } from "./GeneralRecruitIdItem";
import { passes } from "./recruitFilter";

/** What the toggles of the filter choose, in their order. */
const QUALITIES = [1, 2, 3, 5, 6];
const SKILL_KINDS = Object.values(DAMAGE_TYPE);

const LIST_CHANGES = [
	EventEnum.GENERAL_RECRUIT_INFOS,
	EventEnum.GENERAL_RECRUIT_CRUIT,
	EventEnum.GENERAL_RECRUIT_DISMISS,
	EventEnum.GENERAL_GOT_NEW,
] as const;

/** The tab that recruits a waiting general or dismisses one of the role's, whoever was selected last. */
export class GeneralRecruitUI extends ViewBase {
	/** The marked row's general; he stays marked while one of the role's is selected. */
	private marked?: RecruitGeneralData;
	/**
	 * Set while one of the role's generals is the latest selection; undefined while a waiting one
	 * is previewed.
	 */
	private owned?: GeneralData;

	private get panel() {
		return this.node.need("body/nodeRecruit");
	}

	private get list() {
		return this.panel.part("list", BoundList).of(GeneralRecruitIdItem);
	}

	override onLoad(): void {
		const { panel, list } = this;
		list.onRow((node, recruit) => {
			const row = node.ensure(GeneralRecruitIdItem);
			row.setData(recruit);
			// Compared by identity, so the marked general must be an object out of the list's
			// current data; build sees to that.
			row.selectNode(recruit === this.marked);
		});
		list.onSelect((_index, _row, recruit) => this.preview(recruit));
		const button = panel.part("btnRecruit", PayButton);
		button.offer(() => (this.marked ? recruitingOf(this.marked) : null));
		button.onClick(() => {
			const { marked } = this;
			// The objection comes first. It also covers the case that nobody is marked, so an
			// action is built for a real general only.
			spend(() => whyNoRecruit(marked) ?? recruitingOf(marked));
		});
		panel.part("btnDismiss", Button).onClick(() => this.dismiss());
		this.bindFilter();

		for (const event of LIST_CHANGES) listen(this, event, () => this.build());
		onGeneralSelected(this, HEAD_MODULE_TYPE.GENERAL_RECRUIT, (general) => {
			// A tap on the marked row must select it again.
			list.selectedIndex = -1;
			this.offer(general);
		});
		listen(
			this,
			EventEnum.GENERAL_RECRUIT_INFO_UPDATE,
			(general) => {
				// A late preview must not stand beside the button that dismisses another.
				if (!this.owned && general.id === this.marked?.id)
					this.node.part("body/nodeGeneralInfo", GeneralInfoUI).show(general);
			},
			HEAD_MODULE_TYPE.GENERAL_RECRUIT,
		);
	}

	override start(): void {
		// With recruits in the cache the list is drawn at once; otherwise drawing waits for one of
		// the events in LIST_CHANGES.
		if (app.role.general.recruitList.size) this.build();
		else send(P.C_2_S_GETRECRUIT_GENERAL_IDS, {});
		app.guide.doNextGuide(2);
	}

	private bindFilter(): void {
		const { panel } = this;
		const filter = panel.need("filter");
		const show = (isShown: boolean) => {
			filter.active = isShown;
		};
		// A new search or filter drops the mark, even when the marked general would still pass.
		const narrow = () => {
			this.marked = undefined;
			this.build();
		};
		panel.part("btnSearch", Button).onClick(narrow);
		panel.part("btnFilter", Button).onClick(() => show(!filter.active));
		filter.part("outside", Button).onClick(() => show(false));
		for (const group of filter.all(ToggleGroup)) group.onChange(narrow);
	}

	private build(): void {
		const { panel, list } = this;
		// The toggles give an index, not a value: index 3 of the qualities means quality 5, as the
		// list skips 4. An index outside the list gives undefined, which doesn't light the red
		// point.
		const filter = {
			search: textOf(panel, "search"),
			skillKind:
				SKILL_KINDS[panel.part("filter/box/skills", ToggleGroup).index],
			quality: QUALITIES[panel.part("filter/box/qualities", ToggleGroup).index],
		};
		const shown = [...app.role.general.recruitList.values()].filter((one) =>
			passes(one, filter),
		);
		// Found again by id, as the cache may hold a new object for him. If he has left or is
		// filtered out, nobody is marked.
		this.marked = shown.find(({ id }) => id === this.marked?.id);
		// Row numbers may now stand for other generals, so the old index is dropped before the
		// data changes.
		list.selectedIndex = -1;
		list.setData(shown);
		panel.need("empty").active = !shown.length;
		panel.need("btnFilter/red_point").active = !!(
			filter.skillKind || filter.quality
		);
		// The marked general may have changed or gone, and with him the price.
		panel.part("btnRecruit", PayButton).refresh();
	}

	private preview(recruit: RecruitGeneralData): void {
		this.marked = recruit;
		this.list.redraw();
		// Has to clear the owned general before the details arrive, because the listener ignores
		// them while one is selected.
		this.offer(undefined);
		send(P.C_2_S_GENERAL_INFOS, { general_id: recruit.id });
		app.guide.doNextGuide(1);
	}

	/** Offers to dismiss this general; without one, to recruit the marked one. */
	private offer(owned: GeneralData | undefined): void {
		this.owned = owned;
		const button = this.panel.part("btnRecruit", PayButton);
		button.node.active = !owned;
		button.refresh();
		this.panel.need("btnDismiss").active = !!owned;
		// The role's list keeps its selection during a preview but hides the mark, so that its
		// general doesn't seem to be the one shown.
		this.node.part("body/nodeGeneralList", GeneralListPanel).marksSelected =
			!!owned;
	}

	private dismiss(): void {
		const { owned } = this;
		if (owned) ask(() => dismissalOf(owned));
	}
}

/**
 * A full roster is reported first, even when nobody is marked. Undefined means that nothing stands
 * in the way.
 */
function whyNoRecruit(marked?: RecruitGeneralData): string | undefined {
	if (app.role.general.isFull) return lang("general.recruit.tip.1");
	return marked ? undefined : lang("createAccount.notice.select");
}

/**
 * The defaults let it accept a missing general or one without a config row; the price is then 0.
 */
const recruitingOf = ({
	id: general_id = 0,
	general_json: row,
}: Partial<RecruitGeneralData> = {}): PaidAction => ({
	price: { kind: Kind.COIN, amount: row?.cost ?? 0 },
	refusal: lang("market.error.tips2"),
	target: general_id,
	run: () => {
		if (general_id === FIRST_RECRUIT) app.guide.doNextGuide(1);
		send(P.C_2_S_RECRUIT_GENRAL, { general_id });
	},
});

/**
 * Gives the question to ask, a text that tells why he can't go, or null when there is nothing to
 * do. The order of the checks settles which reason is told when several apply.
 */
function dismissalOf(owned: GeneralData): FreeAction | string | null {
	const { general, equipment, child } = app.role;
	const { id: general_id, general_json: row, quality_type } = owned;
	// The selected general is held by this tab and may have left the role since.
	if (!general.generalList.has(general_id)) return null;
	const name = escapeMarkup(
		child.getChildDataByGeneralId(general_id)?.name ?? row?.name ?? "",
	);
	// The colours start at index 0 and the qualities at 1, so quality 3 takes entry 2.
	const color = ColorConfig.GENERAL_RICH_TEXT_COLOR[quality_type - 1];
	if (general.inheritCellGenerals.has(general_id))
		return lang("generalAppoint.error.dismiss");
	// The last general can't be dismissed, so the role never gives up its whole roster here.
	if (general.generalList.size === 1) return lang("child.hint.text4");
	// He must take off his equipment first; an absent or empty record lets him go.
	if (equipment.getEquipsByGeneralID(general_id)?.size)
		return lang("child.hint.text5", name);
	return {
		question: lang("dialog.recruit.dismiss.text1", `${color}[${name}]</c>`),
		target: general_id,
		run: () => send(P.C_2_S_DISMISSGENERAL, { general_id }),
	};
}
