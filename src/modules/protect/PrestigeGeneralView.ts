/*
 * Lists generals, shows one of them in detail and lets the player recruit him. If the role has no
 * prestige record yet, the view asks for it, and OFFICER_UPDATE refills the list. A tap on an
 * entry goes up the node tree to the view, which stores the choice and then has the entries redraw
 * themselves. Recruiting is a request whose answer brings a toast and a redraw; who is recruited
 * is read from the role each time.
 */
import { generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { turnPages } from "#core/common/turnPages";
import { EventEnum } from "#core/enum/EventEnum";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { setGrey } from "#engine/grey";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { TowerGeneralRightInfo } from "#modules/tower/TowerGeneralRightInfo";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { PrestigeGeneral } from "#static_data/PrestigeConfig";
import { toastGain, warn } from "#utils/ui";
import { withoutExtension } from "#utils/withoutExtension";

/**
 * Without a prestige record nobody counts as recruited.
 */
const isRecruited = ({ ident }: PrestigeGeneral) =>
	app.role.prestigeInfo?.recruits.includes(ident) ?? false;

/** The generals who come with officer ranks. */
export class PrestigeGeneralView extends ViewBase {
	current?: PrestigeGeneral;

	override onLoad(): void {
		const { node, list } = this;
		// The request names the general by `ident`, not by `generalId`. If his rank is not
		// reached, a warning names that rank instead; with nobody selected the tap does nothing.
		node.part("body/left/get", Button).onClick(() => {
			const { current } = this;
			if (current?.isReach)
				send(P.C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL, { index: current.ident });
			else if (current) warn(`官职达到${current.officerName}后可招募`);
		});
		turnPages(node.need("body/left"), list);
		receive(this, P.S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL, ({ index }) =>
			this.takeRecruit(index),
		);
		listen(this, EventEnum.OFFICER_UPDATE, () => this.fill());
		// Asks last, when the subscriptions above are already in place for what comes back.
		if (app.role.prestigeInfo) this.fill();
		else send(P.C_2_S_BATTLE_PROTECT_INFO, {});
	}

	onGeneralSelected(general?: PrestigeGeneral): void {
		// Must come before the redraw, because the entries compare themselves with it. Without a
		// general the frames are cleared and the details stay as they were.
		this.current = general;
		for (const entry of this.list.node.all(PrestigeGeneralItemView))
			entry.draw();
		if (!general) return;
		const { node } = this;
		const button = node.part("body/left/get", PushButton);
		button.node.active = !isRecruited(general);
		button.isReady = general.isReach;
		node.need("body/left/is_get").active = isRecruited(general);
		node
			.part("body/right_info", TowerGeneralRightInfo)
			.initInfo({ eqId: 0, generalId: general.generalId });
	}

	private get list(): DataScrollList<PrestigeGeneral> {
		return this.node
			.part("body/left/list", DataScrollList)
			.of(PrestigeGeneralItemView);
	}

	private fill(): void {
		const { prestigeConfig } = app.staticData;
		const exp = app.role.prestigeInfo?.exp ?? 0;
		const generals = prestigeConfig.getAvailableGeneralByExp(exp);
		const officer = prestigeConfig.getOfficerByExp(exp);
		this.list.setData(generals);
		// Keeps the player's choice across a refill by looking for the same `generalId`; otherwise
		// the first general is selected, or none if the list is empty.
		const { current } = this;
		this.onGeneralSelected(
			generals.find(({ generalId }) => generalId === current?.generalId) ??
				generals[0],
		);
		if (officer)
			this.node.part("body/left/position", Label).text = lang(
				"prestige.general.text3",
				officer.name,
			);
	}

	/**
	 * The answer names its general, so the toast is right even if another one was selected
	 * meanwhile. The selection is redrawn, not changed, and `isRecruited` needs the role's
	 * recruits to be up to date by then.
	 */
	private takeRecruit(index: number): void {
		const general = this.list.data.find(({ ident }) => ident === index);
		if (!general) return;
		toastGain(`${general.generalInfo?.name}已加入招募名单`);
		this.onGeneralSelected(this.current);
	}
}

/** A general of the list; grey while his rank is not reached. */
export class PrestigeGeneralItemView extends ListItem<PrestigeGeneral> {
	/**
	 * Set by `setData` before its own call of `draw`, and kept for the redraws that the view
	 * starts later.
	 */
	private general!: PrestigeGeneral;

	override setData(general: PrestigeGeneral): void {
		const { node } = this;
		this.general = general;
		node.part("card/icon", GeneralPortrait).head = withoutExtension(
			general.generalInfo?.icon ?? "",
		);
		node.part("card/name", Label).setFields({
			text: general.generalInfo?.name ?? "",
			color: generalColor(general.generalInfo?.qualityType ?? 0),
		});
		node.part("card/officer", Label).text = general.officerName;
		setGrey(node.need("card"), !general.isReach);
		node
			.ensure(Button)
			.onClick(() =>
				node.getAbove(PrestigeGeneralView)?.onGeneralSelected(general),
			);
		this.draw();
	}

	/**
	 * The frame depends on object identity, so the view's choice has to be an object out of the
	 * list's own data.
	 */
	draw(): void {
		const { node, general } = this;
		node.ensure(RowFrame).isChosen =
			node.getAbove(PrestigeGeneralView)?.current === general;
		// Whatever the node's name says, it is shown for a general who is already recruited.
		node.need("not_achieve_bg").active = isRecruited(general);
	}
}
