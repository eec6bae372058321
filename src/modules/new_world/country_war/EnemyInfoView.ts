import type { FightRecord } from "#cache/new_world/warNews";
import { EventEnum } from "#core/enum/EventEnum";
import { CountryWarCdEnum } from "#core/enum/NewWorldEnum";
import { Countdown } from "#core/look/Countdown";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, receive } from "#core/view/subscriptions";
import { ProgressBar } from "#engine/ProgressBar";
import { RecyclingList } from "#engine/RecyclingList";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { FULL_LIFE } from "#rules/seasonRules";
import { toast } from "#utils/ui";
import { drawRefresh, restLeft } from "./attackChecks";
import { EnemyInfoItem } from "./EnemyInfoItem";

/** The enemies in the city where the role's army stands. */
export class EnemyInfoView extends PopView {
	/** Until the answer comes, the cache lists nobody. */
	private isKnown = false;

	override onLoad(): void {
		const refresh = this.node.part("bg/foot/refresh_btn", PushButton);
		const drawButton = () =>
			drawRefresh(refresh, CountryWarCdEnum.REFRESH_TEAM_CD);
		const ask = () => {
			this.isKnown = false;
			app.role.newWorld.reqAttackTeam();
			drawButton();
		};
		refresh.onClick(ask);
		this.node
			.part("bg/foot/own/rest", Countdown)
			.run(restLeft, { format: (left) => (left ? `攻击冷却 ${left}秒` : "") });
		listen(this, EventEnum.CD_TIME_UPDATE, drawButton);
		receive(this, P.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END, () => {
			this.isKnown = true;
			this.draw();
		});
		for (const event of [
			EventEnum.NEW_WORLD_ATTACK_RETURN,
			EventEnum.NEW_WORLD_DEFENSE_RETURN,
		] as const)
			listen(
				this,
				event,
				({
					data: {
						history: [fight],
					},
				}) => {
					if (fight && !app.role.newWorld.autoFight.isOn)
						toast(outcomeOf(fight));
					this.draw();
				},
			);
		listen(this, EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, () =>
			this.disposeSelf(),
		);
		this.draw();
		ask();
	}

	private draw(): void {
		const { battlePlayerAry, curlife } = app.role.newWorld;
		this.node.part("bg/foot/own/life", ProgressBar).show(curlife, FULL_LIFE);
		if (!this.isKnown) return;
		this.node
			.part("bg/list", RecyclingList)
			.of(EnemyInfoItem)
			.setData(battlePlayerAry);
		const isEmpty = !battlePlayerAry.length;
		this.node.need("bg/empty").active = isEmpty;
		// What the next attack depends on.
		this.node.need("bg/foot/own").active = !isEmpty;
	}
}

/** Attacks on the army come unasked, so their outcome names who has made them. */
function outcomeOf({ is_atk, is_win, name }: FightRecord): string {
	if (is_atk) return is_win ? "我军获胜" : "我军失利";
	return `${escapeMarkup(name)}来犯，我军防守${is_win ? "成功" : "失利"}`;
}
