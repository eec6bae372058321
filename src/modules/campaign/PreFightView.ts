/*
 * Shows one foe of a campaign with his facts, and turns each button into a request or another
 * view. `init` keeps the foe; `onLoad` draws him, binds the listeners and only then asks the
 * server about him. The answer is kept in `info`, and the count and the buttons are redrawn from
 * it. `drawButtons` leaves it to `offerOf` what is shown or disabled, and gives each button either
 * its action or the refusal. Attacks and sweeps are sent inside `fightOnce`, and the paid attack
 * goes through `spend` as well.
 */
import { isMainLine } from "#cache/Campaign";
import { CommonConfig } from "#core/config/CommonConfig";
import { isClosed } from "#core/config/closedScreens";
import { MavoConfig } from "#core/config/MavoConfig";
import {
	CampaignNpcStateEnum,
	CampaignTypeEnum,
	NpcTypeEnum as Npc,
	AttackLogicEnum as Step,
	SweepEndCauseEnum,
} from "#core/enum/CampaignEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { fixSureAndCancelPosInLayout } from "#core/manager/ui/ScreenFit";
import { moveIn } from "#core/view/Backdrop";
import { checkKnown } from "#core/view/checkKnown";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import {
	onNewDay,
	onRise,
	receive,
	tellOutcome,
} from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { forceAttackPrice, isHard, RESET_PRICE } from "#rules/campaignRules";
import type { MapObject, Troop } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import { tellRefusal } from "#utils/refusal";
import { ask, CHANGED, spend, whileOpen } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { AttackLogic } from "./AttackLogic";
import {
	attackFoe,
	attackHardFoe,
	attacksOn,
	engage,
	lookUp,
	offerRetry,
	sendAttack,
	sendSweep,
	strike,
	wantsReplay,
} from "./attacks";
import type { CampaignRecord, NpcInfo } from "./foes";
import { PreFightFacts } from "./PreFightFacts";
import {
	ACTIONS,
	type Action,
	GRID_LEVEL,
	hasNpcInfo,
	offerOf,
} from "./preFightButtons";

/** The screens that buttons only lead to. */
const LEADS_TO: Partial<Record<Action, string>> = {
	guide_btn: V.FIGHT_GUIDE_VIEW,
	repeat_attack_btn: V.REPEAT_FIGHT_VIEW,
};
const BUTTONS_UP = 60;
/**
 * Text keys for the causes that have words of their own; any other cause finds `undefined` here,
 * and that is what `tellRefusal` then gets.
 */
const SWEEP_ENDS: Readonly<Record<number, string>> = {
	[SweepEndCauseEnum.SOLDIER_CONSUMED]: "bug.other8",
	[SweepEndCauseEnum.MILITARY_CONSUMED]: "bug.other7",
};

/** Shows a foe of a campaign, and the ways to fight him. */
export class PreFightView extends PopView {
	private campaign!: CampaignRecord;
	private npc!: MapObject;
	private troop!: Troop;
	private state: CampaignNpcStateEnum = CampaignNpcStateEnum.PLAYING;
	/**
	 * Undefined until the server has answered for this foe, so the buttons are first drawn without
	 * it.
	 */
	private info?: NpcInfo;

	override init(
		id: number,
		npc: MapObject,
		troop: Troop,
		state: CampaignNpcStateEnum,
	): void {
		const isElite =
			app.role.campaign.curCampaignType === CampaignTypeEnum.ELITE;
		// An elite campaign is not looked up in the campaign table; its record is made from the id
		// and the type alone. An id without a row gets the type NONE, so that later tests of the
		// type still have a value.
		const row = isElite ? undefined : app.staticData.campaign.getById(id);
		this.campaign = row ?? {
			ident: id,
			type: isElite ? CampaignTypeEnum.ELITE : CampaignTypeEnum.NONE,
		};
		this.npc = npc;
		this.troop = troop;
		this.state = state;
	}

	override onLoad(): void {
		const { campaign, npc, troop } = this;
		this.node.part("bg/title", Label).text = npc.name;
		this.facts.show(campaign, npc, troop);
		this.placeButtons();
		this.bindFilter();
		this.listen();
		this.drawButtons();
		this.lookUp();
		app.guide.doNextGuide(2);
	}

	private get facts(): PreFightFacts {
		return this.node.ensure(PreFightFacts);
	}

	private button(action: Action): PushButton {
		return this.node.part(`btn_layout/${action}`, PushButton);
	}

	/** They stand beside the frame, where the tutorial looks for them, and follow its lower edge. */
	private placeButtons(): void {
		const [frame, buttons] = [
			this.node.need("bg"),
			this.node.need("btn_layout"),
		];
		// A frame 500 high puts the buttons at y = 60 - 250 = -190; if it grows to 700, they move
		// down to -290.
		const place = () => {
			buttons.y = BUTTONS_UP - frame.height / 2;
		};
		frame.on(SceneNode.SIZE_CHANGED, place);
		place();
		moveIn(buttons);
	}

	private bindFilter(): void {
		const { type } = this.campaign;
		const filter = partOf(this.node, "filter_report", Toggle);
		filter.node.active =
			this.state === CampaignNpcStateEnum.PASS &&
			this.npc.type !== Npc.CROPS &&
			(type === CampaignTypeEnum.NORMAL || type === CampaignTypeEnum.ACTIVITY);
		// Without the switch the buttons go to x 0; otherwise they keep the x they already have.
		if (!filter.node.active) this.node.need("btn_layout").x = 0;
		filter.isOn = MavoConfig.IS_FILTER_REPORT;
		// The choice is kept in `MavoConfig` and not in this view, so it holds for other foes too;
		// `wantsReplay` and `sellAttack` read it when an attack is prepared.
		filter.onToggle(() => {
			MavoConfig.IS_FILTER_REPORT = filter.isOn;
		});
	}

	private listen(): void {
		receive(this, P.S_2_C_INSTANCE_NPCINFO, (info) => {
			const { campaign, npc } = this;
			// The message can also answer a question about another foe. Both ids have to match, or
			// this view would show his count and offer the wrong buttons.
			if (info.instance_id !== campaign.ident || info.npc_id !== npc.ident)
				return;
			this.info = info;
			this.facts.showCount(npc, info);
			this.drawButtons();
		});
		tellOutcome(P.S_2_C_INSTANCE_SWEEP_RES, ({ end_cause, drop_items }) => {
			if (end_cause > SweepEndCauseEnum.CUR_COUNT_FINISH)
				tellRefusal(SWEEP_ENDS[end_cause]);
			// The drops are handed on whatever the cause, so those of a sweep that broke off still
			// count.
			for (const drops of drop_items) app.role.campaign.parseReward(drops);
		});
		// A sweep uses up attacks and a new day can bring them back, so both ask again; the answer
		// comes to the first handler above and redraws the buttons.
		receive(this, P.S_2_C_INSTANCE_SWEEP_RES, () => this.lookUp());
		onNewDay(this, () => this.lookUp());
		onRise(this, () => this.drawButtons());
	}

	private lookUp(): void {
		const { ident: instance_id, type } = this.campaign;
		// The comparison relies on the numeric order of the states: one added to the enum has to
		// stand on the right side of PLAYING.
		if (hasNpcInfo(type) && this.state <= CampaignNpcStateEnum.PLAYING)
			lookUp({ instance_id, npc_id: this.npc.ident });
	}

	private drawButtons(): void {
		const { campaign, npc, state, info } = this;
		const { shown, disabled = {} } = offerOf({
			kind: campaign.type,
			npc,
			state,
			info,
			level: app.role.level,
			isGuided: app.guide.isGuideStart,
		});
		// The first action in the order of `ACTIONS` that is shown and not disabled gets the gilt
		// look. If the first two are shown but the first is disabled, the second is gilt; if none
		// qualifies, all stay patina.
		const best = ACTIONS.find((action) => shown[action] && !disabled[action]);
		for (const action of ACTIONS) {
			const button = this.button(action);
			// A button that only leads to another screen is hidden while that screen is closed,
			// even if `offerOf` would show it.
			button.node.active = !!shown[action] && !isClosed(LEADS_TO[action] ?? "");
			button.kind = action === best ? "gilt" : "patina";
			button.isReady = !disabled[action];
			// The handler is chosen anew on each redraw, since a new answer can turn a refusal
			// into an action or the reverse. A disabled button gets a handler too, so that it can
			// say why.
			button.onClick(disabled[action] ? this.refuse : this.actions[action]);
		}
		// Runs after the loop, because it reads whether the guide button has been made active.
		for (const first of ["formation_btn", "attack_btn"] as const)
			if (this.button("guide_btn").node.active && shown[first])
				fixSureAndCancelPosInLayout(
					this.button(first).node,
					this.button("guide_btn").node,
				);
	}

	/**
	 * An arrow property keeps `this` when the function is passed to `onClick` on its own. The
	 * warning about used-up attacks appears only if `checkPremise` returns true.
	 */
	private readonly refuse = () => {
		if (app.role.campaign.checkPremise(this.npc))
			warn(lang("resource.occupyNoTimes"));
	};

	/**
	 * The type asks for an entry for each `Action`, so adding an action without a handler does not
	 * compile.
	 */
	private readonly actions: Readonly<Record<Action, () => void>> = {
		attack_btn: () => this.attack(),
		formation_btn: () => this.openGrid(),
		mop_up_btn: () => this.sweep(),
		reset_btn: () => this.reset(),
		force_attack_btn: () => this.check(() => this.sellAttack()),
		guide_btn: () =>
			openView<string>(V.FIGHT_GUIDE_VIEW, this.campaign.ident, this.npc),
		repeat_attack_btn: () => {
			const { type, ident } = this.campaign;
			openView<string>(V.REPEAT_FIGHT_VIEW, type, ident, this.npc.ident);
		},
	};

	private openGrid(): void {
		const { campaign, npc, troop, info } = this;
		openView(V.PRE_FIGHT_FORMATION_VIEW, campaign, npc, troop, info);
	}

	private check(attack: () => void): void {
		AttackLogic.instance.attacklogic(
			Step.CD,
			false,
			this.campaign.type,
			attack,
		);
	}

	private fight(job: () => void): void {
		app.role.battle.fightOnce(job);
	}

	private attack(): void {
		const { campaign, npc, info } = this;
		// Campaigns of skill books are entered as those of an activity.
		const { curCampaignType: entered } = app.role.campaign;
		const isFirst = this.state !== CampaignNpcStateEnum.PASS;
		// The level has to be above `GRID_LEVEL`; at exactly that level even a first attack skips
		// the grid.
		const needsGrid = app.role.level > GRID_LEVEL && isFirst;
		// The order of the branches matters. A corps foe of the main line goes to the team view
		// even with no attacks left, and used-up attacks are refused before the grid can open.
		// While `info` is missing, the count refuses nothing.
		if (isMainLine(entered) && npc.type === Npc.CROPS) {
			openView(V.TROOP_TEAM_VIEW, campaign.ident, npc, info);
			this.disposeSelf();
		} else if (info?.is_can_atk && info.counts === 0 && npc.qtyLimit)
			warn(lang("resource.occupyNoTimes"));
		else if (
			needsGrid &&
			(entered === CampaignTypeEnum.NORMAL || isHard(entered))
		)
			this.openGrid();
		else {
			const isShown =
				campaign.type === CampaignTypeEnum.ELITE || wantsReplay(npc);
			this.check(() =>
				strike(this, npc.ident, () =>
					this.fight(() => sendAttack(campaign, npc, isShown)),
				),
			);
		}
	}

	private sweep(): void {
		const { campaign, npc, info } = this;
		const { ident, type } = campaign;
		if (!AttackLogic.instance.checkMilitaryOrder(type)) return;
		// In a hard campaign the sweep is the same request as the attack, with a flag set, and
		// goes out without a question. The other kinds need `info` first, because the question
		// depends on the grade.
		if (isHard(type))
			strike(this, npc.ident, () =>
				this.fight(() => engage(ident, npc, (foe) => attackHardFoe(foe, true))),
			);
		else if (checkKnown(info)) this.askToSweep(info);
	}

	private askToSweep({ evaluate }: NpcInfo): void {
		const grades = CommonConfig.EVALUATE_ARY;
		// Grades count from 1. With five of them, 5 offers a real attack instead of a sweep, 3
		// names `grades[2]` in the question, and 0 finds no grade and gets the plain question.
		if (evaluate >= grades.length) {
			const question = lang("bug.other6");
			ask(whileOpen(this, () => ({ question, run: () => this.attack() })));
			return;
		}
		const grade = grades[evaluate - 1];
		const question = grade ? lang("bug.other5", grade) : "确定扫荡吗？";
		const run = () => {
			// The count is read again once the player has agreed, as it may have changed
			// meanwhile; if it is 0 or unknown, nothing is sent.
			if ((this.info?.counts ?? 0) > 0)
				this.fight(() => sendSweep(this.campaign.ident, this.npc));
		};
		const consumeTip = ConsumeTipEnum.CAMPAIGN_MOP_UP;
		ask(whileOpen(this, () => ({ question, consumeTip, run })));
	}

	private reset(): void {
		const request = {
			instance_id: this.campaign.ident,
			npc_id: this.npc.ident,
		};
		spend(() => ({
			price: RESET_PRICE,
			askFirst: true,
			refusal: lang("playerinfo.buyorder.error3"),
			question: lang("lk.armydialog.text3") + RESET_PRICE + lang("gold"),
			consumeTip: ConsumeTipEnum.HARD_INSTANCE_RESET,
			target: request.npc_id,
			run: () => {
				const vip = app.role.vipLevel;
				// At VIP level 3 a `force_couts` of 3 still sends the request, while 4 is refused
				// with a text that names level 4.
				if ((this.info?.force_couts ?? 0) > vip)
					warn(lang("lk.attack.error7", vip + 1));
				else send(P.C_2_S_LOOKUP_INSTANCE_NPC_RESET, request);
			},
		}));
	}

	private sellAttack(): void {
		// A foe still to be beaten is shown in any case; otherwise the filter decides.
		const isShown =
			this.state === CampaignNpcStateEnum.PLAYING ||
			!MavoConfig.IS_FILTER_REPORT;
		const id = this.campaign.ident || app.role.currentInstanceId;
		// A function, so that the count and the price are read afresh on each call and not fixed
		// at the tap.
		const offer = () => {
			// At midnight he may attack without paying again.
			if ((this.info?.counts ?? 0) > 0) return CHANGED;
			const price = forceAttackPrice(this.info?.force_couts ?? 0);
			return {
				price,
				refusal: lang("lk.attack.error3"),
				question: lang("lk.armydialog.text2") + price + lang("gold"),
				consumeTip: ConsumeTipEnum.STORM_NPC,
				family: attacksOn(this.npc.ident),
				run: () =>
					this.fight(() => {
						const request = engage(id, this.npc, (foe) =>
							attackFoe(foe, { isShown, isPaid: true }),
						);
						// `sendAttack` would register the retry itself, but this path does not use
						// it. The retry offered after a defeat is an ordinary attack, not another
						// paid one.
						offerRetry(this.campaign, this.npc, request);
					}),
			};
		};
		spend(whileOpen(this, offer));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.PRE_FIGHT_VIEW]: PreFightView;
	}
}
