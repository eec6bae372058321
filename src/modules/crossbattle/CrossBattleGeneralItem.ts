/*
 * Shows one place of the raid team: its member, the general he sends and how far he is. init ties
 * the component to a position, and from then on the member is looked up in the cache at each use,
 * so a place follows whoever holds it now. Member and general events lead to a refresh. A tap
 * opens the selection for the player's own place and the details for someone else's general.
 */
import type { RaidMember } from "#cache/CrossBattle";
import { GeneralHead } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { showNodes } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { openView } from "#utils/ui";
import { ListGeneralDrag } from "./generalDrags";

/** The general whom a member sends. */
export class CrossBattleGeneralItem extends Component {
	private position = 0;

	private get member(): RaidMember | undefined {
		// Undefined when the team has fewer members than places; refresh then draws an empty
		// place.
		return app.role.crossBattle.members[this.position];
	}

	init(position: number): void {
		this.position = position;
		for (const event of [
			EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST,
			EventEnum.CROSSBATTLE_UPDATE_GENERAL,
		])
			listen(this, event, () => this.refresh());
		this.node.part("general", Button).onClick(() => this.onLookGeneral());
		this.node.part("add", Button).onClick(() => this.onSelectGeneral());
		this.refresh();
	}

	private refresh(): void {
		const { node, member } = this;
		const { crossBattle } = app.role;
		const isSent = Boolean(member?.general.generalId);
		const isOwn = member && crossBattle.isSelfMember(member);
		node.part("member_name", Label).setFields({
			text: member ? `${member.name} Lv${member.level}` : "",
			color: member?.offline ? colors.quiet : colors.title,
		});
		// Exactly one of general, add and waiting is visible: a sent general comes first, then the
		// button to add one on the player's own place, then the waiting text for everybody else
		// and for empty places.
		showNodes(node, {
			leader: Boolean(member && crossBattle.isTeamLeader(member)),
			general: isSent,
			add: Boolean(isOwn) && !isSent,
			waiting: !isSent && !isOwn,
		});
		node.part("waiting", Label).text = member ? "选将中" : "虚位以待";
		if (member && isSent) this.showGeneral(member);
	}

	private showGeneral(member: RaidMember): void {
		const { general, offline } = member;
		const button = this.node.need("general");
		const head = button.part("icon", GeneralHead);
		head.show(general.generalId);
		head.node.part("name", Label).text = general.name;
		// The record is handed over at each refresh, since another member may have moved to this
		// place and the drag would otherwise keep the former one.
		button.ensure(ListGeneralDrag).data = member;
		// Being offline outweighs the formation. Otherwise a formationPos of 0 means that the
		// general hasn't been placed yet.
		button
			.part("state", Label)
			.setFields(
				offline
					? { text: lang("crossBattle.text83"), color: colors.quiet }
					: general.formationPos
						? { text: lang("crossBattle.text85"), color: colors.gain }
						: { text: lang("crossBattle.text84"), color: colors.body },
			);
	}

	private onLookGeneral(): void {
		const { member } = this;
		// The member is read afresh at the tap, so his general is checked again before his details
		// are opened.
		if (!member?.general.generalId) return;
		if (app.role.crossBattle.isSelfMember(member)) this.onSelectGeneral();
		else openView(V.CROSSBATTLE_GENERAL_DETAIL_VIEW, member.general);
	}

	private onSelectGeneral(): void {
		openView(V.CROSSBATTLE_SELECT_GENERAL_VIEW);
	}
}
