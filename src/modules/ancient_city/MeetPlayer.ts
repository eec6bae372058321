/*
 * Shows the challenging lord's figures and the role's own power, then sends the answer: 1 accepts
 * and 0 refuses. A refusal closes the window at once, while acceptance leaves it open until
 * `afterFight` reports the battle, after which it closes whoever has won.
 */
import { AncientBattleType } from "#core/enum/AncientCityEnum";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { StringUtil } from "#utils/StringUtil";
import { Encounter } from "./Encounter";
import { afterFight } from "./steps";

/** Another lord challenges the role. */
export class MeetPlayer extends Encounter {
	override onLoad(): void {
		super.onLoad();
		const { msg, player } = this.state;
		const facts = {
			name: player?.name ?? "",
			level: player?.level ?? 0,
			power: StringUtil.toLocalNumeric(player?.power ?? 0, 1),
			own: StringUtil.toLocalNumeric(app.role.fightForce, 1),
		};
		// The keys of `facts` are also node names under `bg/facts`, so renaming one calls for the
		// same change in the layout.
		for (const [row, text] of Object.entries(facts))
			this.node.part(`bg/facts/${row}/value`, Label).text = text;
		this.onTap("btn_accept", () => {
			if (!app.role.battle.isReplayDue) msg.once(() => msg.challengeReq(1));
		});
		this.onStep("btn_refuse", () => {
			msg.challengeReq(0);
			this.disposeSelf();
		});
		afterFight(this, AncientBattleType.PLAYER, () => this.disposeSelf());
		this.moveOnAfterwards();
	}
}
