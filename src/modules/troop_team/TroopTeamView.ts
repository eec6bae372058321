/*
 * Shows a foe, lets the player create or join a team against him, and swaps the creation form for
 * the own team once there is one. `init` stores the foe, `onLoad` draws, subscribes and then asks
 * the server for the teams and the attacks left. Each answer ends in `answered`, which redraws
 * from `app.role.troopTeam`, the state shared with the two child components. Creating and joining
 * merely send requests. Closing the view leaves the team and clears that state.
 */
import type { TeamInfo } from "#cache/TroopTeam";
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { TroopTeamLimitEnum } from "#core/enum/TroopTeamEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { PopupFrame } from "#core/look/PopupFrame";
import { PortraitCell } from "#core/look/PortraitCell";
import { PopView } from "#core/view/PopView";
import { followLevels, listen, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { meritOf } from "#rules/campaignRules";
import type { MapObject } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";
import { warn } from "#utils/ui";
import { SelfTeamComp } from "./SelfTeamComp";
import { TeamListComp } from "./TeamListComp";
import { TroopTeamItem } from "./TroopTeamItem";
import {
	dropsOf,
	limitName,
	limitsFor,
	mayAttack,
	rewardsOf,
} from "./teamRules";

/**
 * The number of attacks used by `init` is all that a caller has to supply.
 */
type NpcRecord = Pick<
	ReceivedRecord<typeof P.S_2_C_INSTANCE_NPCINFO>,
	"counts"
>;

/** A foe who is fought in teams: his rules and rewards, the teams that wait, and the role's own. */
export class TroopTeamView extends PopView {
	private instanceId = 0;
	private npc!: MapObject;
	/**
	 * Undefined until a record or the server tells it, which is not the same as 0, when no attack
	 * is left.
	 */
	private attacksLeft?: number;

	/**
	 * Must run before `onLoad`, which reads the foe's `ident` right away.
	 */
	override init(
		instanceId: number,
		npc: MapObject,
		record?: NpcRecord | null,
	): void {
		this.instanceId = instanceId;
		this.npc = npc;
		this.attacksLeft = record?.counts;
		app.role.troopTeam.standBefore(instanceId, npc);
	}

	override onLoad(): void {
		const foe = { instance_id: this.instanceId, npc_id: this.npc.ident };
		const lookUp = () => send(P.C_2_S_LOOKUP_INSTANCE_NPC_INFO, foe);
		app.ui.hide(V.PRE_FIGHT_VIEW);
		// The merit shown for the foe depends on the role's level, so the facts are drawn again
		// when that changes.
		followLevels(this, () => this.drawFoe());
		this.drawCreation();
		this.draw();
		this.teams.onJoin = (team) => this.join(team);
		listen(this, EventEnum.TROOP_TEAM_UPDATE, () => this.answered());
		// A group battle may have used up an attack, so the count is asked for again.
		listen(this, EventEnum.BATTLE_GROUP_EXIT, lookUp);
		receive(this, P.S_2_C_INSTANCE_NPCINFO, (info) => {
			// Answers about other foes come as the same message and must not overwrite this foe's
			// count.
			if (info.instance_id !== foe.instance_id || info.npc_id !== foe.npc_id)
				return;
			this.attacksLeft = info.counts;
			this.answered();
		});
		// Both requests go out after the subscriptions above, so no answer can be missed, and the
		// teams are asked for before the foe.
		app.role.troopTeam.askForTeams();
		lookUp();
	}

	override onDestroy(): void {
		const { troopTeam } = app.role;
		// Leaving comes before `clear`, as the state to be cleared holds the very id that is
		// tested here.
		if (troopTeam.selfCreateId) troopTeam.leave();
		send(P.C_2_S_MUTI_NPC_BATTLE_CLOSE, { npc_id: this.npc.ident });
		troopTeam.clear();
	}

	private get teams(): TeamListComp {
		return this.node.part("bg/teams", TeamListComp);
	}

	private drawFoe(): void {
		const { node, npc } = this;
		const [rules] = npc.Legion ?? [];
		// The order is that of the labels `item_0` to `item_6`, so a new fact in between would
		// shift those after it. Troops are a list joined by commas: "a,b,c" counts as 3. A foe
		// without team rules leaves its facts blank.
		const facts = [
			`${npc.name}  Lv${npc.level}`,
			limitName(rules?.teamType ?? TroopTeamLimitEnum.NONE),
			npc.level,
			rules?.maxVictory ?? "",
			meritOf(npc, app.role.level),
			String(npc.troops).split(",").length,
			rules ? `${rules.minPlayer}-${rules.maxPlayer}` : "",
		];
		for (const [i, fact] of facts.entries())
			node.part(`bg/legion_info_ui/item_${i}/value`, Label).text = fact;
		node.part("bg", PopupFrame).title =
			`${npc.name}   ${lang("troop.title.2")}`;
		node.part("bg/legion_info_ui/head", PortraitCell).picture = picturePath(
			npc.headIcon,
		);
		// At most one of the possible drops is shown, ahead of the fixed rewards.
		node
			.part("bg/legion_info_ui/rewards", DataScrollList)
			.of(GoodsItem)
			.setData([...dropsOf(npc).slice(0, 1), ...rewardsOf(npc)]);
	}

	/**
	 * Kept apart from `draw` because `setData` ticks the first choice again; run on each update,
	 * it would undo what the player has just picked.
	 */
	private drawCreation(): void {
		const { node } = this;
		const limits = limitsFor(this.npc);
		node
			.part("bg/team_ui/team_limit_item", TroopTeamItem)
			.setData(limits, limits.map(limitName));
		// The keys are sent as they are for `server_limit`: 0 for the first choice, 1 for the
		// second.
		node
			.part("bg/team_ui/server_limit_item", TroopTeamItem)
			.setData([0, 1], [lang("dialog.af.text6"), lang("dialog.af.text5")]);
		node.part("bg/team_ui/level_limit_item", NumberPicker).max = app.role.level;
		node
			.part("bg/team_ui/create_team_btn", Button)
			.onClick(() => this.create());
	}

	/** The server tells of the teams first, so that there are none if it only tells of the foe. */
	private answered(): void {
		this.draw();
		this.node.need("bg/teams/no_team").active =
			!app.role.troopTeam.teamInfoAry.length;
	}

	private draw(): void {
		const { node } = this;
		const { selfCreateId } = app.role.troopTeam;
		const own = node.part("bg/self_team_ui", SelfTeamComp);
		// Until the server has told the count, 1 attack is shown, such as 1/5 for a limit of 5.
		node.part("bg/legion_info_ui/leftNum", Label).text =
			`${lang("troop.title.1")}${this.attacksLeft ?? 1}/${this.npc.qtyLimit}`;
		// The form and the own team exclude each other; a `selfCreateId` of 0 or none means that
		// the role is in no team.
		node.need("bg/team_ui").active = !selfCreateId;
		own.node.active = !!selfCreateId;
		own.updateSelfTeam();
		this.teams.reset();
	}

	private create(): void {
		const { node, npc } = this;
		const limit = node
			.part("bg/team_ui/team_limit_item", TroopTeamItem)
			.getCurKey();
		// `mayAttack` warns the player itself, so nothing more is said here.
		if (!mayAttack(npc, this.attacksLeft)) return;
		// A team limited to one country needs a role that belongs to a country.
		if (limit === TroopTeamLimitEnum.COUNTRY && !app.role.countryId) {
			warn(lang("milleniumprison.countrylimit"));
			return;
		}
		sound.playEffect("33-Attack1");
		app.role.troopTeam.create({
			npc_id: npc.ident,
			instance_id: this.instanceId,
			limit,
			level_limit: node.part("bg/team_ui/level_limit_item", NumberPicker).value,
			server_limit: node
				.part("bg/team_ui/server_limit_item", TroopTeamItem)
				.getCurKey(),
		});
	}

	/**
	 * The team is named by its id together with its server.
	 */
	private join({ create_id, server_id }: TeamInfo): void {
		app.role.troopTeam.join({
			npc_id: this.npc.ident,
			instance_id: this.instanceId,
			create_id,
			server_id,
		});
	}
}

/**
 * Ties the view's key to this class for the type checker, and has no effect at run time.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.TROOP_TEAM_VIEW]: TroopTeamView;
	}
}
