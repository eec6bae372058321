/*
 * Switches one window between two panels, the bosses and the teams of the chosen one, with one of
 * them active at a time. The panels do not know each other: going back runs through the onBack
 * callback set here, and going forward follows from news about teams or the player. On opening,
 * the role's own team decides the first panel, and a pending invitation from the chat is then
 * followed.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { KnightTowerShowEnum as Show } from "#core/enum/KnightTowerEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { resources } from "#engine/Resources";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { FIGURE } from "./KnightTowerPlayer";
import { KnightTowerTeamView } from "./KnightTowerTeamView";
import { MasterShowView } from "./MasterShowView";

/** The knights' tower: first the choice of a boss, then his teams. */
export class KnightTowerView extends ViewBase {
	override onLoad(): void {
		// The fight shows it at once.
		resources.preload(FIGURE, "atlas");
		// Pairs with the preload above; both must name the same path and type.
		this.atEnd(() => resources.release(FIGURE, "atlas"));
		this.teamPanel.onBack = () => this.show(Show.SHOW_MASTER);
		// A list is followed when the teams are already open or when it answers the attack button.
		// If the player has returned to the bosses, a repeated list changes nothing.
		listen(this, EventEnum.KNIGHT_TOWER_TEAM_INFO, () => {
			// The list also comes again and again, and the player may have gone back.
			if (this.teamPanel.node.active || this.bossPanel.isAnswered)
				this.show(Show.SHOW_TEAM);
		});
		listen(this, EventEnum.KNIGHT_TOWER_PLAYER_INFO, () =>
			this.show(Show.SHOW_TEAM),
		);
		// A negative selfTeamId means that the role has no team.
		this.show(
			app.role.knightTower.selfTeamId < 0 ? Show.SHOW_MASTER : Show.SHOW_TEAM,
		);
		this.autoJoinTeam();
	}

	private get teamPanel(): KnightTowerTeamView {
		return this.node.part("screen/body/team_ui", KnightTowerTeamView);
	}

	private get bossPanel(): MasterShowView {
		return this.node.part("screen/body/master_show_ui", MasterShowView);
	}

	/**
	 * Drawing comes after the switch and only for the teams. Called again while they are open, it
	 * serves as a plain redraw.
	 */
	private show(panel: Show): void {
		const isMaster = panel === Show.SHOW_MASTER;
		this.bossPanel.node.active = isMaster;
		this.teamPanel.node.active = !isMaster;
		if (!isMaster) this.teamPanel.draw();
	}

	/** Follows an invitation from the chat. */
	private autoJoinTeam(): void {
		const { knightTower } = app.role;
		// A negative id means that no invitation waits.
		if (knightTower.chatAutoJoinTeamId < 0) return;
		const team = knightTower.teamInfoMap.get(
			Number(knightTower.chatAutoJoinTeamId),
		);
		// Reset before the outcome is known, so that the next opening does not follow the same
		// invitation again. The team must already be in teamInfoMap; a missing one brings the same
		// message as a full one.
		knightTower.chatAutoJoinTeamId = -1;
		app.ui.hide(V.CHAT_VIEW);
		if (team) {
			this.show(Show.SHOW_TEAM);
			this.teamPanel.join(team);
		} else warn(lang("battle.failed.text2"));
	}
}
