/*
 * Shows the open teams of the chosen boss beside either the options for a new team or the members
 * of the own one, and turns taps into requests. What is shown comes from app.role.knightTower:
 * draw() reads it afresh, and KnightTowerView calls that when team or player news arrives. A tap
 * does not change the lists itself; it sends a message and leaves the redrawing to the answer.
 * Joining and founding share one SingleRequest, while joining remembers the wanted team so that a
 * list without it can be told to the player as a failure.
 */
import { sayInChat } from "#cache/chat/sayInChat";
import type { KnightMember, KnightTeam } from "#cache/KnightTower";
import { GoodsRow } from "#core/common/GoodsRow";
import { MavoConfig } from "#core/config/MavoConfig";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { CropsStateEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import {
	KnightTowerTeamCountryLimitEnum as Limit,
	KnightTowerTeamEnum as TeamState,
} from "#core/enum/KnightTowerEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { keepAsking } from "#core/view/keepAsking";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, onRise } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { sound } from "#engine/Sound";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { countTap } from "#engine/wishes";
import { app } from "#framework/app";
import { callOf } from "#modules/troop_team/teamRules";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { knightTeamLink } from "#rules/knightTowerRules";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";
import { bossDrops, bossPicture } from "./bossLook";
import { KnightTowerMemberItem, KnightTowerTeamListItem } from "./teamRows";

/** Milliseconds between two invitations. */
const INVITATION_REST = 3000;

/** The open teams of a boss, and the founding or the members of the own one. */
export class KnightTowerTeamView extends Component {
	/** Leads back to the choice of the boss. */
	onBack = () => {};

	/**
	 * Rows compare it by identity, so drawMembers() first looks it up again in the current list.
	 */
	private selected: KnightMember | undefined;
	/** The team that the player has asked to join. */
	private joining: number | undefined;
	/**
	 * The first invitation passes because now minus negative infinity is infinity, which is never
	 * below INVITATION_REST.
	 */
	private invitedAt = Number.NEGATIVE_INFINITY;

	/**
	 * The callback drops the wish to join before it loads the list. With the wish still set, a
	 * later list without that team would bring a warning about a join long given up.
	 */
	private readonly request = new SingleRequest(this, () => {
		this.joining = undefined;
		app.role.knightTower.loadTeams();
	});

	override onLoad(): void {
		const { node } = this;
		node.part("btn_group/sign_out_btn", Button).onClick(() => this.signOut());
		node.part("btn_group/create_btn", Button).onClick(() => this.create());
		node.part("btn_group/fire_btn", Button).onClick(() => this.fire());
		node.part("btn_group/invitation_btn", Button).onClick(() => this.invite());
		node
			.part("btn_group/dissolution_btn", Button)
			.onClick(() => app.role.knightTower.leave());
		node.part("btn_group/kick_btn", Button).onClick(() => this.kick());
		// News of the own team settles the wish. If it stayed set, the joined team's later absence
		// from the list would look like a failed join.
		listen(this, EventEnum.KNIGHT_TOWER_PLAYER_INFO, () => {
			this.joining = undefined;
		});
		// Detects a join that can no longer succeed. With joining at 7 and a list holding only
		// teams 5 and 9, the wish is dropped and the player is warned; while 7 is still listed,
		// the wait goes on.
		listen(this, EventEnum.KNIGHT_TOWER_TEAM_INFO, () => {
			const { joining } = this;
			if (joining === undefined) return;
			if (app.role.knightTower.teamInfoMap.has(joining)) return;
			// It has set out or broken up; no answer tells so.
			this.joining = undefined;
			// The request is given up together with the wish, so that the player can try another
			// team.
			this.request.forget();
			warn(lang("battle.failed.text2"));
		});
		// The listener above depends on fresh lists to notice that a wanted team is gone.
		keepAsking(this, () => app.role.knightTower.loadTeams(true));
		onRise(this, () => this.draw());
	}

	/**
	 * Rebuilds the whole panel from the role's state, so it can be called after any change.
	 * Without a chosen boss it leaves everything as it was.
	 */
	draw(): void {
		const { node } = this;
		const { boss, teamState, teamInfoMap, selfTeamMemberInfo } =
			app.role.knightTower;
		if (!boss) return;
		node.part("boss", Sprite).path = bossPicture(boss);
		node.part("drops", GoodsRow).show(bossDrops());
		node.part("team_list/head/title", Label).text =
			`${boss.name} ${lang("kingtower.team.recruit")}`;
		node.need("team_list/no_team").active = !teamInfoMap.size;
		node
			.part("team_list/list", RecyclingList)
			.of(KnightTowerTeamListItem)
			.setData(
				[...teamInfoMap.values()].map((team) => ({
					team,
					join: () => this.join(team),
				})),
			);

		node.part("team_info/head/title", Label).text = selfTeamMemberInfo
			? lang("kingtower.team.myteam")
			: lang("kingtower.team.careate");
		node.need("team_info/team_limit").active = !selfTeamMemberInfo;
		node.need("team_info/team_member").active = Boolean(selfTeamMemberInfo);
		this.drawMembers();

		// The order matters: the whole group is first switched by leadership, then two buttons are
		// corrected. A leader sees all but create and sign-out, a member sees only sign-out, and a
		// role without a team sees create and sign-out, the latter labelled as the way back.
		const isLeader = teamState === TeamState.TEAM_LEADER;
		for (const button of node.need("btn_group").nodes) button.active = isLeader;
		node.need("btn_group/create_btn").active = teamState === TeamState.NONE;
		const signOut = node.part("btn_group/sign_out_btn", PushButton);
		signOut.node.active = !isLeader;
		signOut.text = teamState === TeamState.NONE ? "返回" : "离队";
	}

	/** A refusal gets no answer, so what can be known is checked here. */
	join(team: KnightTeam): void {
		// The first failed check gives the message, and nothing is sent. Without a boss the
		// maximum counts as 0, so any team passes for full. A corps or country of 0 sets no limit:
		// crops_id 12 admits only members of corps 12, while 0 admits everybody.
		const { knightTower, level, countryId, crops } = app.role;
		if (team.player_count >= (knightTower.boss?.maxCount ?? 0))
			warn(lang("battle.failed.text2"));
		else if (level < team.limit_level) warn(lang("lk.campass.text7"));
		else if (team.crops_id > 0 && team.crops_id !== crops.cropsId)
			warn(lang("milleniumprison.corpserrorlimit"));
		else if (team.country_limit > 0 && team.country_limit !== countryId)
			warn(lang("milleniumprison.countrylimit"));
		else
			this.request.run(() => {
				// Noted before the message goes out, so that the next list can be checked against
				// it. create_id is also the key of teamInfoMap.
				this.joining = team.create_id;
				knightTower.join(team);
			});
	}

	private drawMembers(): void {
		const members =
			app.role.knightTower.selfTeamMemberInfo?.player_info_ary ?? [];
		// Carries the choice over to the new list by name and server, as two servers may have
		// members of the same name. The callback still reads the old choice, because the
		// assignment follows the search. A member who has gone, or an empty list, leaves nobody
		// selected.
		this.selected = members.find(
			({ name, server_id }) =>
				name === this.selected?.name && server_id === this.selected.server_id,
		);
		this.node
			.part("team_info/team_member", RecyclingList)
			.of(KnightTowerMemberItem)
			.setData(
				members.map((member) => ({
					member,
					isSelected: member === this.selected,
					select: () => {
						this.selected = member;
						// isSelected is worked out when the row data is made, so the mark moves
						// only with a redraw.
						this.drawMembers();
					},
				})),
			);
	}

	private create(): void {
		const { knightTower, crops } = app.role;
		const { ident, chaos_level } = knightTower.teamNumInfo;
		// The toggle's index is sent as limit_level and compared with Limit, so the order of the
		// toggles in the prefab has to match the enum's values.
		const limit_level = this.node.part(
			"team_info/team_limit/country",
			ToggleGroup,
		).index;
		const server_limit = this.node.part(
			"team_info/team_limit/server",
			Toggle,
		).isOn;
		// A team for the own corps needs a corps, so a role without one is stopped before anything
		// is sent.
		if (
			limit_level === Limit.CORP_LIMIT &&
			crops.cropsState !== CropsStateEnum.CROPS
		) {
			warn(lang("milleniumprison.error1"));
			return;
		}
		this.request.run(() => {
			// Founding replaces an earlier wish to join; otherwise the next list without that team
			// would warn about it.
			this.joining = undefined;
			sound.playEffect("33-Attack1");
			MavoConfig.KNIGHT_SELECT_BOSS_ID = ident;
			MavoConfig.KNIGHT_SELECT_DIFFICULTY_LEVEL = chaos_level;
			send(P.C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID, { boss_level: chaos_level });
			send(P.C_2_S_KNIGHT_TOWER_TEAM_CREATE, {
				ident,
				limit_level,
				server_limit,
				chaos_level,
			});
		});
	}

	/**
	 * Only opens the fight's view and sends nothing itself. With a minimum of 3, a team of two
	 * gets the warning and a team of three goes on.
	 */
	private fire(): void {
		const { boss, selfTeamMemberInfo } = app.role.knightTower;
		if (!boss || !selfTeamMemberInfo) return;
		if (selfTeamMemberInfo.count < boss.minCount)
			warn(lang("milleniumprison.lackplayer"));
		else openView(V.KNIGHT_FIGHT_VIEW);
	}

	private invite(): void {
		const { boss, selfTeamInfo: team } = app.role.knightTower;
		// A tap 2000 ms after the last invitation is refused, one after 3000 ms passes. The time
		// is noted only once boss and team are known, so a tap that invites nobody costs no
		// waiting.
		if (clock.now - this.invitedAt < INVITATION_REST) {
			warn(lang("lk.tech.error4"));
			return;
		}
		if (!boss || !team) return;
		this.invitedAt = clock.now;
		// The corps limit outweighs the country limit: a team with both is announced in the corps
		// chat, since others could not join it anyway.
		const open =
			team.country_limit > 0 ? Channel.CHAT_COUNTRY : Channel.CHAT_ALL;
		sayInChat(
			team.crops_id > 0 ? Channel.CHAT_CROPS : open,
			`${boss.name}Boss${lang("dialog.af.info17", team.limit_level)}${callOf(team.is_first, team.player_count)}${knightTeamLink(team)}`,
		);
	}

	/**
	 * One button with two meanings, matching the label set in draw(). In a team it leaves and
	 * stays on this panel; without one it returns to the bosses.
	 */
	private signOut(): void {
		const { knightTower } = app.role;
		if (knightTower.teamState !== TeamState.NONE) {
			knightTower.leave();
			return;
		}
		if (!countTap()) return;
		this.onBack();
		// draw() lists whatever the map holds under whichever boss is chosen, so the teams of this
		// boss must not stay for the next.
		knightTower.clearTeamMap();
	}

	/**
	 * The member stays in the list until new team data arrives. The button is shown to leaders
	 * only, which is why choosing oneself is answered with the message about the leader.
	 */
	private kick(): void {
		const { selected } = this;
		if (!selected) warn(lang("knight.text4"));
		else if (app.role.knightTower.isSelf(selected.server_id, selected.name))
			warn("队长不能踢出");
		else
			send(P.C_2_S_KNIGHT_TOWER_TEAM_KICK, {
				player_name: selected.name,
				server_id: selected.server_id,
			});
	}
}
